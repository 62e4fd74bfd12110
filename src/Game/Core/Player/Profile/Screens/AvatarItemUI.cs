/*
 * Shows one avatar as a cell that can be pressed. A press only hands the avatar's name to the
 * owner's callback; the mark changes when the owner calls SetSelected.
 */
namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>One avatar to choose; the chosen one has a golden ring and a tick.</summary>
sealed class AvatarItemUI(Picture avatar, Action<string> onSelected) : Component
{
    static readonly Plate goldRing = Plate.Round(Skin.Gold);

    Node ring = null!;
    Node tick = null!;

    public string AvatarId => avatar.Name;

    /// <summary>
    /// Needs OnCreated to have run, since the ring and the tick are null until then.
    /// </summary>
    public void SetSelected(bool isSelected)
    {
        ring.ActiveSelf = isSelected;
        tick.SetShown(isSelected);
    }

    protected override void OnCreated()
    {
        var look = Node.Part("Look", Fill());
        ring = look.Plate(goldRing, Fill()).Node;
        look.Portrait(avatar, Middle(), Node.Width - 18);
        tick = look.Tick(BottomRight(-4, -4), 56);
        Buttons.Pressable(Node, look, () => onSelected(AvatarId));
    }
}
