using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Features.Rush;

sealed class RushFeature : Feature, IGameMode
{
    const string Defaults =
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

    public override IEnumerable<ConfigurationKey> RemoteKeys => [new("rushMode", Defaults), new("ShowRushBtnDuringCooldown", false)];

    public override IGameMode GameMode => this;

    public bool HoldsPopups => QVRushModeController.HasRushModeStarted;

    public override void OnInstalled() => WordRegion.OnAnswerFound.Add(_ => QVRushModeController.OnRushScored(1));

    public override void OnGameScreenOpened(Node screen) => RushModeVariantGuard.ResetIfVariantUser();

    public void Describe(LevelReport report)
    {
        var isRush = report.Moment is LevelMoment.Resumed or LevelMoment.Helped
            ? RushModePrefs.HasRushModeStarted
            : QVRushModeController.HasRushModeStarted;

        // The first level that ends after a rush still counts to it.
        if (report.Moment == LevelMoment.Ended && !Prefs.HasRushLevelCompleteEventSent)
            isRush = Prefs.HasRushLevelCompleteEventSent = true;
        if (isRush)
            report.Mode = QVRushModeController.IsRushModeRestarted ? "rush_load" : "rush_new";
    }
}
