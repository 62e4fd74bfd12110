/*
 * Puts one more case through CutAtEveryWrite: progress on a daily quest and the acceptance of its
 * reward. The quest system is made and initialised inside the action, so its own writes are part
 * of what is cut.
 */
using Kestrane.Game.Dormant.Core.Events.Quests;
using static Kestrane.Game.Tests.App.PowerCutTests;

namespace Kestrane.Game.Tests.Dormant.App;

public class PowerCutTests
{
    [Theory]
    [InlineData("a quest")]
    public void Nothing_is_lost_or_paid_twice_even_when_the_power_fails_and_the_next_period_pays_as_much(string name) =>
        CutAtEveryWrite(new(name, () => WordStage.Start(level: 12), _ =>
        {
            var quests = new Node().Add<SampleQuests>();
            quests.Initialize();
            var quest = quests.GetCurrentDailyQuests()[0];
            quests.AddQuestProgress(3, quest.QuestType, _ => true);
            quests.OnDailyQuestRewardsAccepted(quest.QuestID);
        }));
}
