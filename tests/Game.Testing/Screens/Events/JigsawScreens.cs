/*
 * Describes the jigsaw event from its first stage to the finished picture. Most screens start
 * through Practised, which marks the tutorial as seen, and then open the event directly.
 */
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Testing.Screens.Events;

static class JigsawScreens
{
    static readonly GameScreen first = new("Jigsaw: first stage", () => JigsawStage.Start(), Open);

    static readonly GameScreen halfLaid = new("Jigsaw: half laid", () => Practised(points: 14, puzzle: 6).Place(11), Open);

    static readonly GameScreen noPoints = new("Jigsaw: no points", () => Practised(points: 18, puzzle: 9).Place(19), Open);

    static readonly GameScreen reward =
        new("Jigsaw: reward", () => Practised(points: 9, puzzle: 2).Place(9), Open) { Seconds = 5 };

    /// <summary>
    /// Eight pieces are placed before the event opens, and the opening step lays one more; one
    /// second catches what follows.
    /// </summary>
    static readonly GameScreen lastPiece =
        new("Jigsaw: last piece", () => Practised(points: 9, puzzle: 3).Place(8).OpenJigsaw(), stage => stage.Lay())
        { Seconds = 1 };

    static readonly GameScreen complete = new("Jigsaw: complete", () => Practised(points: 0, puzzle: 11), Open);

    /// <summary>
    /// The tutorial is left unseen, and the way in is the entry's own handler instead of Open.
    /// </summary>
    static readonly GameScreen instructions =
        new("Jigsaw: instructions", () => JigsawStage.Start(), _ => KestraneJigsawEvent.OpenFromEntry());

    static readonly GameScreen between = new("Jigsaw: between events", () => Practised(points: 0, puzzle: 1), stage =>
    {
        Open(stage);
        // The date moves on only after the window is open, so the event ends beneath it.
        stage.Clock.SetDate(JigsawStage.Friday.AddDays(3));
    });

    static void Open(Stage stage) => KestraneJigsawEvent.Open();

    static Stage Practised(int points, int puzzle)
    {
        var stage = JigsawStage.Start(points: points, puzzle: puzzle);
        JigsawPuzzleUserData.FtueSeen = true;
        return stage;
    }
}
