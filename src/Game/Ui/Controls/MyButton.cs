namespace Kestrane.Game.Ui.Controls;

/// <summary>Base of reusable button actions; add it to the button's node.</summary>
public abstract class MyButton : Component
{
    protected override void OnStart() => Node.Get<Button>()?.OnClick.Add(OnButtonClick, this);

    protected abstract void OnButtonClick();
}
