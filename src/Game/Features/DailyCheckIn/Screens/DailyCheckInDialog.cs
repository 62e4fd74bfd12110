/*
 * Draws the cycle as a grid and lets the player claim today's reward. RefreshDisplay reads the
 * state from DailyCheckInManager and rebuilds the cells; it runs on creation, when the screen
 * turns and when WatchTheClock sees the availability change. A tap on a claimable cell comes back
 * to OnItemClaimClicked, which claims, closes the window and shows the coins.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using SkiaSharp;
using static Kestrane.Game.Features.DailyCheckIn.Screens.DailyCheckInRewardItem;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>The days of the cycle, three in a row; the last one lies below them or stands beside them.</summary>
[DialogSlot(DialogType.DailyCheckIn)]
sealed class DailyCheckInDialog : Dialog
{
    const int Columns = 3;
    const float Across = 284;
    const float Down = 340;
    const float WideLastDay = 480;

    // What the card needs around the days.
    static readonly Vector2 frame = new(88, 250);

    Node cells = null!;
    Label note = null!;
    /// <summary>
    /// The availability for which the cells were last drawn; WatchTheClock compares it with the
    /// present one.
    /// </summary>
    bool isRewardAvailable;

    // Without the last day.
    static int Rows => (DailyCheckInManager.TotalDays + Columns - 2) / Columns;

    /// <summary>When to come for the next gift, which is due a day after the last one was taken.</summary>
    public static string WaitNote =>
        DailyCheckInManager.GetTimeUntilNextReward() < GameTime.UntilTomorrow
            ? "Your gift comes later today!"
            : "Come back tomorrow for your gift!";

    /// <summary>
    /// Shows the two largest units and cuts off the rest. Hours are not split into days: a full day
    /// gives "24h 0m", and 90 seconds give "1m 30s".
    /// </summary>
    public static string FormatTimeSpan(TimeSpan span) =>
        span.TotalHours >= 1 ? $"{(int)span.TotalHours}h {span.Minutes}m"
        : span.TotalMinutes >= 1 ? $"{span.Minutes}m {span.Seconds}s"
        : $"{span.Seconds}s";

    protected override void OnCreated()
    {
        var (tall, wide) = (GridSize(isWide: false) + frame, GridSize(isWide: true) + frame);
        var card = Card("Daily Rewards", (tall.X, tall.Y), (wide.X, wide.Y), CardLook.Violet);
        cells = card.Part("Days", Top(124));
        note = card.Text("", Bottom(44), 50, Palette.PaleGold);
        note.MinSize = 36;
        RefreshDisplay();
        ScreenOrientationSwitcher.OnOrientationChange.Add(_ => RefreshDisplay(), this);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Run(WatchTheClock());
    }

    /// <summary>
    /// Seven days make two rows besides the last day: 852 by 1020 upright, 1332 by 680 in
    /// landscape. A cycle of one day has no such rows, so the minimum of one keeps the landscape
    /// grid from losing its height.
    /// </summary>
    static Vector2 GridSize(bool isWide) =>
        isWide ? new(Columns * Across + WideLastDay, Math.Max(1, Rows) * Down) : new(Columns * Across, (Rows + 1) * Down);

    // From the upper left corner of the grid, downwards.
    static SKRect AreaOf(int day)
    {
        // Day 5 gives row 1 and column 1, so its area starts 284 across and 340 down.
        var (row, column) = Math.DivRem(day - 1, Columns);
        var grid = GridSize(Screen.IsLandscape);
        // The last day ignores row and column. Of seven, it takes the full width below the second
        // row when upright, and the right-hand 480 over the full height in landscape.
        return day < DailyCheckInManager.TotalDays ? SKRect.Create(column * Across, row * Down, Across, Down)
            : Screen.IsLandscape ? new(Columns * Across, 0, grid.X, grid.Y)
            : new(0, Rows * Down, grid.X, grid.Y);
    }

    static RewardItemState DetermineItemState(int day, int currentDay) =>
        day < currentDay ? RewardItemState.Claimed : day == currentDay ? RewardItemState.Available : RewardItemState.Locked;

    IEnumerator WatchTheClock()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            // The cells are rebuilt only when the availability flips, but the note is set every
            // second, as its wording can change at midnight.
            if (DailyCheckInManager.IsRewardAvailable() != isRewardAvailable)
                RefreshDisplay();
            RefreshNote();
        }
    }

    void RefreshNote() => note.Text = isRewardAvailable ? "Your gift is ready!" : WaitNote;

    void RefreshDisplay()
    {
        // Must come first, because the note and the cells both read it.
        isRewardAvailable = DailyCheckInManager.IsRewardAvailable();
        RefreshNote();
        UpdateRewardItems(DailyCheckInManager.CurrentDay, DailyCheckInManager.TotalDays);
    }

    void UpdateRewardItems(int today, int totalDays)
    {
        cells.DestroyChildren();
        var middle = GridSize(Screen.IsLandscape).X / 2;
        for (var day = 1; day <= totalDays; day++)
        {
            var area = AreaOf(day);
            // AreaOf counts from the left edge and downwards, while the cell is placed from the
            // middle and upwards. Day 1 upright has its centre at 142, 170 and so goes to -284,
            // -170. The reduced size leaves gaps between cells.
            var cell = cells.Part($"Cell {day}", Middle(area.MidX - middle, -area.MidY), (area.Width - 20, area.Height - 26));
            cell.Add(new DailyCheckInRewardItem(
                day, DetermineItemState(day, today), day == today && isRewardAvailable, OnItemClaimClicked));
            cell.SendToBack(); // What hangs out of a cell lies above the row below.
            if (!IsRunning) // Only as the window opens.
                cell.GrowIn(0.04 * day);
        }
    }

    void OnItemClaimClicked(DailyCheckInRewardInfo reward)
    {
        // ClaimReward checks again, since the state may have changed after the cell was drawn. If
        // it refuses, the window stays open.
        if (!DailyCheckInManager.ClaimReward())
            return;

        Close();
        RewardPopup.ShowRewards("Daily Rewards", $"Day {reward.day}", [RewardHelper.Coins(CoinsOf(reward))]);
    }
}
