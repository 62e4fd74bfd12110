using System.Numerics;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>A vial that waits in the tray or stands in a slot. Its place in the tray stays free while it is away.</summary>
sealed class VialSortVialUI(int vialIndex, Node home, Image image, QVButton button) : Component
{
    public const float Size = 190;

    const float Gap = 6;
    const double MoveSeconds = 0.25;

    public int VialIndex => vialIndex;

    public bool IsPlaced { get; private set; }

    public bool IsAnimating { get; private set; }

    public static VialSortVialUI Build(Node home, int vialIndex, Action<VialSortVialUI> tapped)
    {
        var node = home.Part($"Vial {vialIndex}", Middle(), (home.Width - Gap, Size));
        var image = node.Picture(VialSortVisuals.Bottle(vialIndex), Middle(), Size);
        var button = Buttons.Pressable(node, image.Node, () => tapped(node.Get<VialSortVialUI>()!));
        button.PlayAudioOnClick = false;
        return node.Add(new VialSortVialUI(vialIndex, home, image, button));
    }

    public void SetAvailable(bool available)
    {
        button.Interactable = available;
        image.Color = Palette.White.Fade(available ? 1 : 0.55f);
    }

    public void MoveToSlotInstant(Node slotTarget)
    {
        IsPlaced = true;
        StandIn(slotTarget);
    }

    public void AnimateToSlot(Node slotTarget, Node animationParent, Action onComplete)
    {
        IsPlaced = true;
        Fly(slotTarget, animationParent, onComplete);
    }

    public void AnimateHome(Node animationParent, Action onComplete)
    {
        IsPlaced = false;
        Fly(home, animationParent, onComplete);
    }

    /// <summary>Shakes its head.</summary>
    public void Refuse()
    {
        Node.Rotation = -9;
        Node.TurnTo(9, 0.06).Yoyo(5).Named("refuse").Then(() => Node.Rotation = 0);
    }

    void Fly(Node target, Node animationParent, Action onComplete)
    {
        IsAnimating = true;
        Node.SetParent(animationParent, keepPlace: true);
        Node.FlyTo(target, MoveSeconds, bend: 0.12f).Ease(Ease.OutCubic).Then(() =>
        {
            IsAnimating = false;
            StandIn(target);
            Node.PunchScale(0.1f, 0.2);
            onComplete();
        });
    }

    void StandIn(Node target)
    {
        Node.SetParent(target);
        (Node.Position, Node.Scale, Node.Rotation) = (Vector2.Zero, Vector2.One, 0);
    }
}
