using System.Numerics;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>Shows a new player the first move: a hand carries the shadow of a piece to its slot, again and again.</summary>
static class JigsawGuide
{
    const double RoundSeconds = 2.4;
    const float ShadowAlpha = 0.6f;

    /// <summary>It ends when the player picks up any piece.</summary>
    public static Node Show(JigsawTray tray, JigsawBoardUI board, JigsawPieceUI piece)
    {
        var guide = tray.Node.Part("Guide", Middle());
        var (from, to) = (piece.Node.Parent!, board.Slots[piece.PieceIndex].Node);
        var shadow = (board.GetPieceSprite(piece.PieceIndex) with { IsLoose = true }).ShowIn(guide, "Shadow", board.CellSize);
        var hand = guide.Hand(170).Get<Image>()!;

        // Below 0 and above 1 it rests at the ends of its way, and fades in and out there.
        guide.Drive(-0.35f, 1.55f, RoundSeconds, time =>
        {
            var along = Ease.InOutQuad.At(Math.Clamp(time, 0, 1));
            var alpha = Math.Clamp(Math.Min(time + 0.35f, 1.55f - time) * 6, 0, 1);
            guide.WorldPosition = Vector2.Lerp(from.WorldPosition, to.WorldPosition, along);
            shadow.Node.Scale = new(float.Lerp(JigsawPieceUI.TraySide / board.CellSize, 1, along));
            (hand.Color, shadow.Color) = (Palette.White.Fade(alpha), Palette.White.Fade(alpha * ShadowAlpha));
        }).Ease(Ease.Linear).Loop();
        foreach (var each in tray.Pieces)
            each.OnDragMoved.Add(_ => guide.Destroy());

        return guide;
    }
}
