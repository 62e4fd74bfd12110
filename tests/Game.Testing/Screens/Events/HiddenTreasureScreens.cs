/*
 * Describes the treasure hunt's window at several stages of digging. Window opens the popup over a
 * prepared stage, while the bursting tile and the opening door start with it already open and dig
 * one more tile.
 */
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class HiddenTreasureScreens
{
    static readonly GameScreen first = Window("Treasure: first door", () => TreasureStage.Start());
    static readonly GameScreen tutorial = Window("Treasure: tutorial", () => TreasureStage.Start(isNew: true));
    static readonly GameScreen middle = Window("Treasure: half dug", () => HalfDug(stageNumber: 5, picks: 7));
    static readonly GameScreen last = Window("Treasure: last door without picks", () => HalfDug(stageNumber: 10, picks: 0));

    /// <summary>
    /// Needs tile 24 still covered, which HalfDug ensures; 0.42 seconds stops in the middle of the
    /// burst.
    /// </summary>
    static readonly GameScreen strike =
        new("Treasure: a tile bursts", () => HalfDug(stageNumber: 7, picks: 9).OpenTreasure(),
            stage => stage.Tap("Tile_24"))
        { Seconds = 0.42 };

    static readonly GameScreen open =
        new("Treasure: the door opens", OneTileLeft, stage => stage.Dig(TreasureStage.GemTiles()[0])) { Seconds = 1.2 };

    static readonly GameScreen between = Window("Treasure: between events", () =>
    {
        var stage = TreasureStage.Start();
        GameTime.AdvancingDays = 5;
        return stage;
    });

    static GameScreen Window(string name, Func<Stage> start) => new(name, start, _ => HiddenPuzzlePopup.OpenIfReady());

    static Stage OneTileLeft()
    {
        var stage = TreasureStage.Start(stageNumber: 3);
        // Reveals each gem tile but the first, which the opening step digs. Both calls of GemTiles
        // must therefore give the same order.
        Array.ForEach(TreasureStage.GemTiles()[1..], HiddenPuzzleUserData.RevealTile);
        return stage.OpenTreasure();
    }

    static Stage HalfDug(int stageNumber, int picks)
    {
        var stage = TreasureStage.Start(stageNumber, picks);
        // Uncovers the odd-numbered gems completely, gem 0 except for its first two tiles, and
        // tile 0.
        foreach (var tile in TreasureStage.GemTiles(gem => gem % 2 == 1)
            .Concat(TreasureStage.GemTiles(gem => gem == 0).Skip(2)).Append(0))
        {
            if (tile != 24)
                HiddenPuzzleUserData.RevealTile(tile);
        }
        return stage;
    }
}
