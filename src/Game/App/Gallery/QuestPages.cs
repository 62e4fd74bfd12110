/*
 * Lists the daily and bonus quests of SampleQuests and lets them be advanced and claimed. The
 * quest system holds the state, and the page keeps none of its own. Show draws everything from it,
 * Row turns one quest into a panel, and each button goes through Do, which makes the change and
 * then calls Show again.
 */
using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.Quests;

namespace Kestrane.Game.App.Gallery;

/// <summary>Today's quests of the sample database, with buttons that advance and claim them.</summary>
static class QuestPages
{
    const float RowHeight = 170;

    [GalleryPage("Quests", NeedsGame = true)]
    internal static void Quests(Node page)
    {
        var system = page.Add<SampleQuests>();
        var list = page.Part("Quests", Fill());
        Show();

        void Show()
        {
            list.DestroyChildren();
            list.Text($"New quests in {EventTimerHelper.FormatTimeSpan(SampleQuests.GetTimeUntilDailyQuestsReset())}", Top(10),
                44, Palette.White);
            // Progress is matched to its quest by index, so both lists must have the same order.
            // Rows start at 90, 260 and 430.
            foreach (var (i, quest) in system.GetCurrentDailyQuests().Index())
                Row(quest, 90 + i * RowHeight, system.GetCurrentDailyQuestsProgress()[i], system.IsDailyQuestRewardsAccepted,
                    system.OnDailyQuestRewardsAccepted);
            // The layout reserves three rows for daily quests: this heading is at 110 + 510 = 620,
            // and the first bonus row at 190 + 510 = 700.
            list.Text("Bonus", Top(110 + 3 * RowHeight), 44, Palette.White);
            foreach (var (i, quest) in system.GetCurrentBonusQuests().Index())
                Row(quest, 190 + (i + 3) * RowHeight, system.GetCurrentBonusQuestsProgress()[i],
                    system.IsBonusQuestRewardsAccepted, system.OnBonusQuestRewardsAccepted);
        }

        void Row(QuestDataBase quest, float top, float done, Predicate<int> isAccepted, Action<int> accept)
        {
            var row = list.Panel(Top(top), (980, RowHeight - 16));
            row.Picture(quest.Icon, Left(24), 110);
            row.Text(quest.QuestTitle, TopLeft(160, 14), 44, Palette.White, width: 520).Align = Align.Left;
            // The bar stops at 1, but the label keeps the true number: 7 of 5 fills the bar and
            // reads "7 / 5".
            var bar = row.ProgressBar(BottomLeft(160, 22), 520, height: 52);
            (bar.Value, bar.Label.Text) = (Math.Min(1, done / quest.NumRequired), $"{done} / {quest.NumRequired}");
            // Asked first, because an accepted quest still has enough progress and would otherwise
            // offer "Claim" again.
            if (isAccepted(quest.QuestID))
                row.Tick(Right(100), 90);
            else if (done >= quest.NumRequired)
                row.Button(Skin.Green, "Claim", Right(24), () => Do(() => accept(quest.QuestID)), 240, 110);
            else
                row.Button(Skin.Violet, "+1", Right(24), () =>
                    Do(() => system.AddQuestProgress(1, quest.QuestType, _ => true)), 240, 110);
        }

        void Do(Action change)
        {
            // The change must come first, since Show reads the new state while it replaces the
            // rows, the pressed button among them.
            change();
            Show();
        }
    }
}
