/*
 * Follows an achievement from its progress in the window, through completion and payment in stars,
 * to its recovery on a device without saves. A second test covers the toasts for items that stars
 * unlock. Time has to run after each check before its effects are read.
 */
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Online.Achievements;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Dormant.Core.Online;

public class AchievementTests
{
    [Fact]
    public void Progress_is_shown_and_a_completed_achievement_pays_and_reports_once()
    {
        using var stage = WordStage.Start();
        // The achievement reads this variable through its lambda, so changing it changes the
        // progress: 7 of 10 is 70 %.
        var words = 7;
        var manager = QVGameManager.Instance;
        manager.Achievements.Add(new("Wordsmith", "a", "b", () => words, 10));
        AchievementService.IsSignedIn = true;
        AchievementManager.OnAchievementButtonPressed();
        stage.UntilSeen("0/1").UntilSeen("70 %").Seconds(0.5).Press(Key.Escape).Seconds(0.5);

        // At 7 it is unfinished, at 10 it completes, and at 11 it already has. Only the middle
        // check may pay the 3 stars and send the event.
        foreach (var count in (int[])[7, 10, 11])
        {
            words = count;
            AchievementManager.CheckAchievementUnlock();
            stage.Seconds(2);
        }
        Assert.Equal(3, manager.QuestRewards.GetStars());
        Assert.Single(EventJournal.Recent, sent => Equals(sent.Field("counter"), "achievement"));
        Assert.Equal(3, ServiceRecords.Recent.Count(record => record.Service == "achievements"));
        AchievementManager.OnAchievementButtonPressed();
        stage.UntilSeen("1/1");

        // Another device, of which the platform knows more than its saves do.
        QVPrefs.DeleteAll();
        // At a count of 0 the local progress cannot complete the achievement, so its completion
        // has to come from the service.
        words = 0;
        AchievementManager.LoadAchievementStatus();
        stage.Seconds(1);
        Assert.Equal(3, manager.QuestRewards.GetStars());
    }

    [Fact]
    public void Stars_announce_each_item_that_they_unlock()
    {
        using var stage = WordStage.Start();
        var rewards = QVGameManager.Instance.QuestRewards;
        rewards.SetStars(2);
        rewards.Load();
        rewards.SetStars(5);
        // This leaves time for three toasts, whose order is checked too.
        stage.Seconds(20);
        Assert.Equal(
            ["tileset collection item!", "CardFace collection item!", "CardBack collection item!"],
            stage.LogOf("Toasting Unlocked a new "));
        Assert.Empty(stage.Errors);
    }
}
