namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Disables the button on its node for half a second. The game uses <c>Guard()</c>.</summary>
public sealed class ButtonCoolDown : Component
{
    public void CoolDown()
    {
        var button = Node.Get<Button>()!;
        button.Interactable = false;
        Node.After(0.5, () => button.Interactable = true);
    }
}
