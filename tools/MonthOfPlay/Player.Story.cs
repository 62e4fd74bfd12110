/*
 * Takes the player through the story's room: a level, then a renovation if one is waiting, as
 * often as StoryLevels says, and at last a dig. ComeToRest goes before the touches in the room.
 * The levels are won through WinLevel, so they too must raise UnlockedLevel by one.
 */
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;
using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.MonthOfPlay;

/// <content>The story's room, and the treasure that is dug for from there.</content>
sealed partial class Player
{
    /// <summary>
    /// Asks for the room first, so that StoryManager is only consulted there.
    /// </summary>
    static bool IsEpisodePlaying => IsInRoom && StoryManager.Instance.IsEpisodePlaying;

    static Node[] CoveredTiles => [.. Find.All<HiddenTileUI>().Where(tile => !tile.IsRevealed).Select(tile => tile.Node)];

    void VisitStory()
    {
        Touch("Story");
        for (var level = 0; level < StoryLevels; level++)
        {
            ComeToRest("Play");
            Touch("Play");
            Follow("StartLevel");
            Await("the level", () => !IsInRoom);
            WinLevel();
            Renovate();
        }
        ComeToRest("Home");
        LookAround();
        Dig();
        Touch("Home");
        Await("the home screen", () => !IsInRoom);
        LookAround();
    }

    // The room celebrates without windows, and takes no touches meanwhile.
    void ComeToRest(string button)
    {
        Await("the room", () => IsInRoom);
        Settle(seconds: 4);
        // Tested together in one round, as something new may have begun since the calm.
        Await($"'{button}' within reach", () => !IsInterrupted && StoryStage.IsRoomAtRest && Reach(button) is not null);
    }

    void Renovate()
    {
        ComeToRest("Area");
        // ComeToRest has just ended with this button within reach, so it is there. Without a "!"
        // on it there is nothing to renovate.
        if (!Find.Below<Label>(Reach("Area")!).Any(label => label.Text == "!"))
            return;
        Touch("Area");
        Follow("RenovateButton");
        diary.Note(Deed.Task);
        Settle(seconds: 3);
    }

    void Dig()
    {
        if (Reach("Treasure") is null)
            return;
        Visit("Treasure", () =>
        {
            visited = QVModal.OpenModals[0];
            // Picks and covered tiles are read anew after each tap, and the loop ends when either
            // runs out.
            for (Settle(); HiddenPuzzleManager.Picks > 0 && CoveredTiles is [_, ..] tiles; Settle(seconds: 3))
            {
                stage.Tap(tiles[random.Next(tiles.Length)]);
                diary.Note(Deed.Dig);
            }
        });
    }
}
