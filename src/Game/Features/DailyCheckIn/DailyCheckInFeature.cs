using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.DailyCheckIn;

sealed class DailyCheckInFeature : Feature
{
    // Older versions read these; the switch is now the experiment, and the interval is fixed.
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new("dailyCheckInEnabled", true), new("dailyCheckInHoursBetween", 24)];

    public override HomeEntry HomeEntry =>
        new("Gifts", "Icons/Gift", Side.Right, DailyCheckInManager.OpenDailyCheckInDialog)
        {
            Skin = Skin.Green,
            IsShown = () => DailyCheckInManager.IsFeatureEnabled,
            Badge = () => DailyCheckInManager.IsRewardAvailable() ? "!" : "",
        };

    public override void OnLevelStarted(LevelStart start)
    {
        if (start.IsFromHome)
            DailyCheckInManager.TryShowAutoPopup(fromLevelComplete: false);
    }
}
