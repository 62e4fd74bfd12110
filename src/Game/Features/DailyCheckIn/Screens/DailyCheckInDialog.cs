using System.Collections;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;
using static Kestrane.Game.Features.DailyCheckIn.Screens.DailyCheckInRewardItem;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>The days of the cycle, three in a row and the last one across. A tap on today's claims it.</summary>
[DialogSlot(DialogType.DailyCheckIn)]
sealed class DailyCheckInDialog : Dialog
{
    const int Columns = 3;
    const float Across = 284;
    const float Down = 340;

    Node cells = null!;
    Label note = null!;
    bool isRewardAvailable;

    public static string FormatTimeSpan(TimeSpan span) =>
        span.TotalHours >= 1 ? $"{(int)span.TotalHours}h {span.Minutes}m"
        : span.TotalMinutes >= 1 ? $"{span.Minutes}m {span.Seconds}s"
        : $"{span.Seconds}s";

    protected override void OnCreated()
    {
        var rows = (DailyCheckInManager.TotalDays + Columns - 1) / Columns;
        var card = this.EventCard(
            EventTheme.Dusk with { Ribbon = EventTheme.Crimson }, "Daily Rewards", (940, 260 + rows * Down));
        cells = card.Part("Days", Top(130), (0, 0));
        note = card.Text("", Bottom(50), 44, Palette.White);
        RefreshDisplay();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Run(WatchTheClock());
    }

    static RewardItemState DetermineItemState(int day, int currentDay) =>
        day < currentDay ? RewardItemState.Claimed : day == currentDay ? RewardItemState.Available : RewardItemState.Locked;

    IEnumerator WatchTheClock()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (DailyCheckInManager.IsRewardAvailable() != isRewardAvailable)
                RefreshDisplay();
        }
    }

    void RefreshDisplay()
    {
        var (today, total) = (DailyCheckInManager.CurrentDay, DailyCheckInManager.TotalDays);
        isRewardAvailable = DailyCheckInManager.IsRewardAvailable();
        note.Text = isRewardAvailable ? "Your gift is ready!" : "Come back tomorrow for your gift!";
        cells.DestroyChildren();
        for (var day = 1; day <= total; day++)
        {
            var (row, column) = Math.DivRem(day - 1, Columns);
            var span = day == total ? Columns - column : 1;
            var cell = cells.Part(
                $"Cell {day}", Top(row * Down, (column - 1 + (span - 1) / 2f) * Across), (span * Across - 20, Down - 22));
            cell.Add(new DailyCheckInRewardItem(
                day, DetermineItemState(day, today), day == today && isRewardAvailable, OnItemClaimClicked));
            cell.SendToBack(); // What hangs out of a cell lies above the row below.
            cell.PopIn(0.04 * day);
        }
    }

    void OnItemClaimClicked(DailyCheckInRewardInfo reward)
    {
        if (!DailyCheckInManager.ClaimReward())
            return;

        Close();
        RewardPopup.ShowRewards("Daily Rewards", $"Day {reward.day}", [RewardHelper.Coins(CoinsOf(reward))]);
    }
}
