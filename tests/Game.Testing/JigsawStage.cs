using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Host;
using Kestrane.Game.Features.Events.Jigsaw.Screens;

namespace Kestrane.Game.Testing;

/// <summary>The game on a Friday, for a player who may lay the jigsaw.</summary>
public static class JigsawStage
{
    public static readonly DateTimeOffset Friday = new(2026, 4, 17, 19, 0, 0, TimeSpan.Zero);

    public static Stage Start(int level = 21, int points = 0, int puzzle = 1)
    {
        var stage = WordStage.Start(level);
        stage.Clock.SetDate(Friday);
        KestraneJigsawEvent.GrantPoints(points);
        JigsawOptions.Stage = puzzle;
        return stage;
    }

    public static Stage OpenJigsaw(this Stage stage)
    {
        KestraneJigsawEvent.Open();
        return stage.Until(() => Find.First<JigsawBoardUI>()?.Slots.Count > 0).Seconds(0.5);
    }

    /// <summary>Drags the tray's first piece to its own slot, or to another.</summary>
    public static Stage Lay(this Stage stage, int? slot = null)
    {
        var piece = JigsawPuzzleManager.GetTrayPieces()[0];
        var to = Find.First<JigsawBoardUI>()!.Slots[slot ?? piece].Node.ToScreen();
        return stage.DragPiece(piece, to).Seconds(0.6);
    }

    /// <summary>Drags a piece with the mouse, which holds it by its middle.</summary>
    public static Stage DragPiece(this Stage stage, int piece, System.Numerics.Vector2 to)
    {
        const int mouse = -1;
        var from = Find.First<JigsawTray>()!.Pieces.Single(each => each.PieceIndex == piece).Node.ToScreen();
        return stage.Press(from, mouse).Move((from + to) / 2, mouse).Move(to, mouse).Release(to, mouse);
    }

    /// <summary>Places pieces without the window.</summary>
    public static Stage Place(this Stage stage, int count)
    {
        for (; count > 0; count--)
            JigsawPuzzleManager.TryPlacePiece(JigsawPuzzleManager.GetTrayPieces()[0], JigsawPuzzleManager.GetTrayPieces()[0]);
        return stage;
    }
}
