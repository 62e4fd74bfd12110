/*
 * Describes the rush's button to the home screen through delegates, which read the controller's
 * state afresh whenever they are called. A tap leads to the leaderboard during a run; otherwise it
 * is reported to analytics and leads to the intro.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>The rush's entry on the classic game screen: it counts the window, the run or the cooldown.</summary>
static class RushModeButton
{
    /// <summary>
    /// RushModeGameController finds the button by this title, so no other entry may share it.
    /// </summary>
    public const string Title = "Rush";

    /// <summary>
    /// Badge and Timer test the run before the window, and the timer falls back to the cooldown.
    /// Rank 0 gives the badge #1.
    /// </summary>
    public static HomeEntry Entry =>
        new(Title, "Icons/Stopwatch", Side.Left, OnRushButtonClicked)
        {
            Skin = RushWindow.Look.Skin,
            IsOnClassicCanvas = true,
            IsShown = () => RushFeature.Controller is { RushEnabled: true } rush && rush.ShouldShowRushButtonDuringCooldown(),
            Badge = () => Rush.HasRushModeStarted ? $"#{QVRushModeController.GetPlayerRank() + 1}"
                : Rush.HasRushModeWindowCountdownStarted ? "!" : "",
            Timer = () => Rush.HasRushModeStarted
                ? RunTimeLeft.ToCustomString()
                : (Rush.HasRushModeWindowCountdownStarted ? Rush.RushWindowTimeLeft : Rush.RushModeCooldown).ToCustomString(),
        };

    /// <summary>
    /// Negative seconds become zero, so neither this button nor the leaderboard counts below it.
    /// </summary>
    public static TimeSpan RunTimeLeft => TimeSpan.FromSeconds(Math.Max(0, Rush.RushModeTimeLeft));

    static QVRushModeController Rush => QVRushModeController.Instance;

    static void OnRushButtonClicked()
    {
        if (Rush.HasRushModeStarted)
        {
            RushLog.Info("should open leader board!");
            RushViewHolder.ShowLeaderBoard();
            return;
        }

        GameAnalyticsEvents.SendJoinGroup(
            "rush_mode_icon_tap", "rush_mode", Prefs.UnlockedLevel, CurrencyController.GetBalance());
        RushViewHolder.ShowIntro();
    }
}
