/*
 * Connects the rush to the rest of the game: remote keys, home button, scoring, popups and level
 * reports. Found answers go to the controller as points, and the end of a run leads to the reward
 * view. Nearly all of it goes through Controller, which is null when the rush isn't available, so
 * each use has an answer for that case.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.Rush.Screens;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Features.Rush;

sealed class RushFeature : Feature, IGameMode
{
    internal const string ConfigKey = "rushMode";
    internal const string ShowInCooldownKey = "ShowRushBtnDuringCooldown";

    /// <summary>
    /// Property names must match those RushModeConfig reads. Those left out, such as startingLevel,
    /// are read as 0 or false.
    /// </summary>
    internal const string Defaults =
        """
        {
          "enabled": false, "scoreGoal": 100, "durationSec": 20, "timeWindowSec": 40, "intervalSec": 80,
          "popupTitle": "Rush mode - unlimited lives!",
          "popupContent": "activate rush mode to play unlimited games in the next hour!\\nAnd try to rank on the leaderboard!",
          "RankedRewards": [
            { "amount": 2000, "type": "coin" }, { "amount": 1000, "type": "coin" }, { "amount": 500, "type": "coin" },
            { "amount": 200, "type": "coin" }, { "amount": 200, "type": "coin" }, { "amount": 200, "type": "coin" },
            { "amount": 100, "type": "coin" }
          ],
          "defaultRewards": 50
        }
        """;

    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new(ConfigKey, Defaults), new(ShowInCooldownKey, false)];

    public override HomeEntry HomeEntry => RushModeButton.Entry;

    public override IGameMode GameMode => this;

    /// <summary>
    /// Stays true after the run until CollectReward clears the waiting reward.
    /// </summary>
    public bool HoldsPopups => Controller is { } rush && (rush.HasRushModeStarted || RushModePrefs.IsPendingRewards);

    public bool AllowsInterstitials => Controller?.ShouldShowInterstitialOnWin() ?? true;

    /// <summary>Null in the new interface, which has no rush.</summary>
    internal static QVRushModeController? Controller =>
        QVRushModeController.Available && !ExperimentHelper.IsUpdate2026Enabled() ? QVRushModeController.Instance : null;

    public override void OnInstalled()
    {
        // One point for each answer, except once the level is won. OnRushScored ignores points
        // outside a run, so no check for one is needed here.
        WordRegion.OnAnswerFound.Add(_ =>
        {
            if (!MainController.Instance.Played.IsWon)
                Controller?.OnRushScored(1);
        });
        // The controller stores the reward and marks it as waiting before it raises this.
        QVRushModeController.OnRushModeEnds.Add(_ => RushViewHolder.ShowPendingReward());
    }

    public override void OnGameScreenOpened(Node screen)
    {
        // Stands before the return so that it also runs for players with the new interface.
        RushModeVariantGuard.ResetIfVariantUser();
        if (ExperimentHelper.IsUpdate2026Enabled())
            return;

        screen.Add<RushModeGameController>();
        // A run may have ended earlier with its reward still uncollected.
        RushViewHolder.ShowPendingReward();
    }

    public void Describe(LevelReport report)
    {
        // Resumed and Helped go by the stored flag alone; other moments also need a controller
        // that is ready.
        var isRush = report.Moment is LevelMoment.Resumed or LevelMoment.Helped
            ? RushModePrefs.HasRushModeStarted
            : Controller is { HasRushModeStarted: true };

        // The first level that ends after a rush still counts to it.
        if (report.Moment == LevelMoment.Ended && !Prefs.HasRushLevelCompleteEventSent)
            isRush = Prefs.HasRushLevelCompleteEventSent = true;
        // StartRushMode clears IsRushModeRestarted, so levels within a run are "rush_new". If the
        // game is reopened after the run ended, the level that still counts to it becomes
        // "rush_load".
        if (isRush)
            report.Mode = Controller is { IsRushModeRestarted: true } ? "rush_load" : "rush_new";
    }
}
