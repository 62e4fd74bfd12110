/*
 * Starts the game on a copy of a stored data folder and checks that level, coins, purchases, event
 * progress and finished tasks are read from it. The copy is needed because a running game may
 * write to its folder, which would change the files that the test depends on. The stage is closed
 * before the copy is deleted.
 */
using Kestrane.Game.App;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Shop;
using Kestrane.Game.Features.Story.Rooms;

namespace Kestrane.Game.Tests.App;

public class EarlierBuildTests
{
    /// <summary>
    /// The folder "EarlierBuild" was written by version 1.0 and is never written anew: whatever changes, its player keeps all.
    /// </summary>
    [Fact]
    public void What_an_earlier_build_stored_still_belongs_to_the_player()
    {
        var folder = Directory.CreateTempSubdirectory("earlier-").FullName;
        var source = Path.Combine(AppContext.BaseDirectory, "App", "EarlierBuild");
        // The path relative to the source keeps the subfolders in the copy.
        foreach (var file in Directory.GetFiles(source, "*", SearchOption.AllDirectories))
            SafeFile.Write(Path.Combine(folder, Path.GetRelativePath(source, file)), File.ReadAllBytes(file));

        using (var stage = Stage.Start(() => GameStart.Open(), dataFolder: folder))
        {
            // The events become ready some time after the start, and their data is compared only
            // then.
            stage.Until(() => StampCollectionManager.IsInitialized
                && BattlePassManager.IsInitialized && HiddenPuzzleManager.IsInitialized);
            // The stored level counts from 0, so 44 is the player's level 45.
            Assert.Equal((45, 1660), (Prefs.UnlockedLevel + 1, CurrencyController.GetBalance()));
            Assert.True(ShopManager2026.IsSubscriptionActive);
            Assert.Equal(12, StampCollectionUserData.UniqueCardsCollected);
            Assert.Equal((true, 100), (BattlePassUserData.HasPremiumPass, BattlePassManager.TotalPoints));
            Assert.Equal([1, 2], BattlePassUserData.ClaimedFreeTiers);
            Assert.Equal([1], BattlePassUserData.ClaimedPremiumTiers);
            // Stars still to be spent, and the tasks done in the first two rooms taken together.
            Assert.Equal((7, 6), (StarManager.Instance.Stars, RoomManager.GetRoomOrderByChapter().Take(2).Sum(TasksDone)));
            Assert.Equal(7, HiddenPuzzleManager.Picks);
            Assert.Equal([0, 1], HiddenPuzzleUserData.RevealedTiles);
            Assert.Empty(stage.Errors);
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Counts the room's defined tasks that are recorded as done; the room must exist.
    /// </summary>
    static int TasksDone(string room) =>
        RoomManager.Instance.GetRoomData(room)!.tasks.Count(task => RoomManager.IsTaskCompleted(room, task.taskId));
}
