/*
 * Moves one vial between its tray place and a slot by changing its node's parent and tweening it.
 * IsPlaced changes as soon as a move is asked for, while IsAnimating lasts until the flight lands,
 * so a vial in the air already counts as placed. Both the instant and the animated moves end in
 * StandIn, which hangs the node under its target with no offset.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>A vial that waits in the tray or stands in a slot. Its place in the tray stays free while it is away.</summary>
sealed class VialSortVialUI(int vialIndex, Node home, Image image) : Component
{
    public const float Size = 190;

    const float Gap = 6;
    const float Lean = 16;
    const double MoveSeconds = 0.25;

    public int VialIndex => vialIndex;

    public bool IsPlaced { get; private set; }

    public bool IsAnimating { get; private set; }

    public static VialSortVialUI Build(Node home, int vialIndex, Action<VialSortVialUI> tapped)
    {
        // The node is as wide as its home less the gap, up to 154: a home of 120 gives 114, one of
        // 200 gives 154. The picture keeps its full size.
        var node = home.Part($"Vial {vialIndex}", Middle(), (Math.Min(home.Width, 160) - Gap, Size));
        var image = node.Picture(VialSortVisuals.Bottle(vialIndex), Middle(), Size);
        var vial = node.Add(new VialSortVialUI(vialIndex, home, image));
        Buttons.Pressable(node, image.Node, () => tapped(vial)).PlayAudioOnClick = false;
        return vial;
    }

    /// <summary>Dims it while the player cannot pay for it.</summary>
    public void SetAvailable(bool available) => image.Color = Palette.White.Fade(available ? 1 : 0.55f);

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

    /// <summary>Wobbles, when it may not be placed.</summary>
    public void Refuse()
    {
        Node.Rotation = -9;
        Node.TurnTo(9, 0.06).Yoyo(5).Named("turn").Then(() => Node.Rotation = 0);
    }

    void Fly(Node target, Node animationParent, Action onComplete)
    {
        IsAnimating = true;
        Node.CompleteTweens();
        // Keeping the place on screen lets the flight start where the vial was, though its parent
        // changes.
        Node.SetParent(animationParent, keepPlace: true);
        // It leans into its flight.
        Node.TurnTo(target.WorldPosition.X > Node.WorldPosition.X ? -Lean : Lean, MoveSeconds / 2).Yoyo(2).Named("turn");
        Node.FlyTo(target, MoveSeconds, bend: 0.12f).Ease(Ease.OutCubic).Then(() =>
        {
            // The flag falls and the vial is in its target before onComplete runs; only the
            // landing bounce is still to play then.
            IsAnimating = false;
            StandIn(target);
            Node.Scale = new(1.16f, 0.86f);
            Node.ScaleTo(1, 0.3).Ease(Ease.OutBack).Named("landing");
            onComplete();
        });
    }

    void StandIn(Node target)
    {
        Node.SetParent(target);
        (Node.Position, Node.Scale, Node.Rotation) = (Vector2.Zero, Vector2.One, 0);
    }
}
