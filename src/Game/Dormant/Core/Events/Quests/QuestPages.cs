/*
 * Adds the sample system to the page and lays out one card for the daily and one for the bonus
 * quests. Each card gets a QuestRow per quest, which reads and changes the system through
 * delegates.
 */
using Kestrane.Game.Core.Events.LiveEvents;

namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>Today's quests of the sample database, with buttons that advance and claim them.</summary>
static class QuestPages
{
    /// <summary>
    /// A card is FirstRow + rows * RowPitch + 24 high, so three quests need 104 + 3 * 172 + 24 =
    /// 644.
    /// </summary>
    const float FirstRow = 104;
    const float RowPitch = 172;

    [GalleryPage("Quests", NeedsGame = true)]
    internal static void Quests(Node page)
    {
        var system = page.Add<SampleQuests>();
        var untilReset = EventTimerHelper.FormatTimeSpan(SampleQuests.GetTimeUntilDailyQuestsReset());
        page.Outlined($"New quests in {untilReset}", Top(), 44, Skin.Violet.Lip, width: 900);
        AddCard("Daily", Top(140), system.GetCurrentDailyQuests(), index => system.GetCurrentDailyQuestsProgress()[index],
            system.IsDailyQuestRewardsAccepted, system.OnDailyQuestRewardsAccepted);
        // The daily card begins at 140 and with three quests ends at 784, which leaves 106 free
        // above this one.
        AddCard("Bonus", Top(890), system.GetCurrentBonusQuests(), index => system.GetCurrentBonusQuestsProgress()[index],
            system.IsBonusQuestRewardsAccepted, system.OnBonusQuestRewardsAccepted);

        void AddCard(
            string title, Place place, IReadOnlyList<QuestDataBase> quests, Func<int, float> progress, Predicate<int> isClaimed,
            Action<int> claim)
        {
            var card = page.Card(title, (980, FirstRow + quests.Count * RowPitch + 24), place);
            foreach (var (index, quest) in quests.Cast<SampleQuests.Quest>().Index())
            {
                // Delegates instead of values let the row read the current state at each refresh.
                // Progress goes by index, claims by quest id.
                card.Plate(Plates.Inset, Top(FirstRow + index * RowPitch), (910, RowPitch - 14)).Node.Add(new QuestRow(quest)
                {
                    Progress = () => progress(index),
                    IsClaimed = () => isClaimed(quest.QuestID),
                    Advance = () => system.AddQuestProgress(1, quest.QuestType, _ => true),
                    Claim = () => claim(quest.QuestID),
                });
            }
        }
    }
}
