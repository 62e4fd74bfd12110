using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>One place of the board, which is empty, lit or holds its piece.</summary>
public sealed class JigsawSlotUI(PiecePainting piece) : Component
{
    const double RevealSeconds = 0.3;
    const double FlashSeconds = 0.3;
    const float HighlightAlpha = 0.3f;

    static readonly SKColor red = new(255, 77, 77, 200);

    Image? highlight;

    public int SlotIndex => piece.Index;

    public bool IsPlaced { get; private set; }

    /// <summary>The column and the row.</summary>
    public Vector2 Cell => new(SlotIndex % piece.GridSize, SlotIndex / piece.GridSize);

    public void SetHighlight(bool isHighlighted)
    {
        if (isHighlighted && !IsPlaced)
        {
            highlight ??= Silhouette("Highlight", Palette.White.Fade(HighlightAlpha));
            return;
        }

        highlight?.Node.Destroy();
        highlight = null;
    }

    /// <summary>Shows a piece that was placed earlier. With a delay for each slot, no frame has to paint them all.</summary>
    public void Restore(double delay)
    {
        IsPlaced = true;
        Node.After(delay, () =>
        {
            var image = piece.ShowIn(Node, "Piece", Node.Width);
            image.Color = Palette.White.Fade(0);
            image.FadeTo(1, 0.15);
        });
    }

    /// <summary>Takes the piece that was dropped, with a flash and a little jump.</summary>
    public void RevealPiece(Action onComplete)
    {
        IsPlaced = true;
        SetHighlight(false);
        piece.ShowIn(Node, "Piece", Node.Width);
        Node.BringToFront();
        Flash(Palette.White.Fade(0.75f));
        Node.Burst(0xFFFFE08A, Node.Width * 1.8f);
        Node.Scale = new(1.1f);
        Node.ScaleTo(1, RevealSeconds).Ease(Ease.OutBack).Then(onComplete);
    }

    /// <summary>Lights up briefly, as a wave passes through the placed pieces.</summary>
    public void Shimmer(double delay, float strength) => Node.After(delay, () => Flash(Palette.White.Fade(strength)));

    public void FlashRed() => Flash(red);

    void Flash(SKColor color)
    {
        var flash = Silhouette("Flash", color);
        flash.FadeTo(0, FlashSeconds).Ease(Ease.InQuad).Then(flash.Node.Destroy);
    }

    Image Silhouette(string name, SKColor color)
    {
        var image = new PieceShape(piece.Edges).ShowIn(Node, name, Node.Width);
        image.Color = color;
        return image;
    }
}
