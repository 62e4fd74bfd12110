/*
 * Checks how SampleQuests picks, counts and pays its quests over restarts and changes of day, with
 * a clock that the test sets. Begin makes and initialises a quest system, and has to be called
 * again after each restart to get one that reads what the earlier run stored.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Dormant.Core.Events.Quests;

namespace Kestrane.Game.Tests.Dormant.Core.Events.Quests;

public class QuestTests
{
    /// <summary>
    /// An hour before midnight UTC, so the reset is one hour away and two more hours reach the next
    /// day.
    /// </summary>
    static readonly DateTimeOffset day = new(2026, 3, 5, 23, 0, 0, TimeSpan.Zero);

    [Fact]
    public void A_day_has_the_same_quests_in_every_run_and_the_next_day_others()
    {
        using var stage = WordStage.Start();
        stage.Clock.SetDate(day);
        Assert.Equal(TimeSpan.FromHours(1), SampleQuests.GetTimeUntilDailyQuestsReset());
        var first = Ids(Begin());
        // Daily and bonus quests together must give six different IDs.
        Assert.Equal(6, first.Distinct().Count());

        stage.Restart().UntilSeen("Level 1");
        var system = Begin();
        Assert.Equal(first, Ids(system));
        stage.Clock.SetDate(day.AddHours(2));
        // The same system is asked again without a new Initialize, so it has to notice the new day
        // by itself.
        Assert.NotEqual(first, Ids(system));
    }

    [Fact]
    public void A_quest_finishes_and_pays_once_a_day()
    {
        using var stage = WordStage.Start();
        var (system, coins, finished) = (Begin(), CurrencyController.GetBalance(), new List<int>());
        var quest = system.GetCurrentDailyQuests()[0];
        system.OnQuestProgressFinished.Add(finished.Add);
        // Four single steps carry the quest past its finish; the event must still name it once,
        // while the progress goes on to 4.
        for (var i = 0; i < 4; i++)
            system.AddQuestProgress(1, quest.QuestType, _ => true);
        Assert.Equal([quest.QuestID], finished);
        Assert.Equal([4, 0, 0], system.GetCurrentDailyQuestsProgress());
        Assert.True(system.DailyQuestsHaveOutstandingRewards());

        system.OnDailyQuestRewardsAccepted(quest.QuestID);
        stage.Restart().UntilSeen("Level 1");
        system = Begin();
        // The reward was taken before the restart, so this second acceptance must add nothing: 20
        // coins in all, not 40.
        system.OnDailyQuestRewardsAccepted(quest.QuestID);
        Assert.Equal(coins + 20, CurrencyController.GetBalance());

        stage.Clock.SetDate(day);
        // The quest is looked up again because a new day may put another one first.
        Assert.False(system.IsDailyQuestRewardsAccepted(system.GetCurrentDailyQuests()[0].QuestID));
        Assert.Equal([0, 0, 0], system.GetCurrentDailyQuestsProgress());
    }

    static SampleQuests Begin()
    {
        var system = new Node().Add<SampleQuests>();
        system.Initialize();
        return system;
    }

    static int[] Ids(SampleQuests system) =>
        [.. system.GetCurrentDailyQuests().Concat(system.GetCurrentBonusQuests()).Select(quest => quest.QuestID)];
}
