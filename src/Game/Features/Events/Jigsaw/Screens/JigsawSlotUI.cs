using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>One place of the board, which is empty, lit or holds its piece.</summary>
public sealed class JigsawSlotUI(PiecePainting piece) : Component
{
    const double RevealSeconds = 0.3;
    const double FlashSeconds = 0.3;

    static readonly SKColor red = new(255, 77, 77, 200);

    Image highlight = null!;

    public int SlotIndex => piece.Index;

    public bool IsPlaced { get; private set; }

    public void SetHighlight(bool isHighlighted) => highlight.Color = Palette.White.Fade(isHighlighted && !IsPlaced ? 0.3f : 0);

    public void Place()
    {
        IsPlaced = true;
        SetHighlight(false);
        Node.Part("Piece", Fill()).Add(new Image { Painting = piece, CatchesTouches = false });
    }

    /// <summary>Takes its piece with a little jump.</summary>
    public void RevealPiece(Action onComplete)
    {
        Place();
        Node.BringToFront();
        Node.Glitter();
        Node.Scale = new(1.14f);
        Node.ScaleTo(1, RevealSeconds).Ease(Ease.OutBack).Then(onComplete);
    }

    public void FlashRed()
    {
        var flash = Silhouette("Flash", red);
        flash.FadeTo(0, FlashSeconds).Ease(Ease.InQuad).Then(flash.Node.Destroy);
    }

    protected override void OnCreated() => highlight = Silhouette("Highlight", SKColors.Transparent);

    Image Silhouette(string name, SKColor color) =>
        Node.Part(name, Fill())
            .Add(new Image { Painting = new SilhouettePainting(piece.Edges), Color = color, CatchesTouches = false });
}
