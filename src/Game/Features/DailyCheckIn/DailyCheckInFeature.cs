/*
 * Puts the daily reward on the home screen and offers it at the start of a level. The entry takes
 * its picture, timer and tap from RewardExperimentSwitch, which chooses between the classic panel
 * and the check-in dialog, while the badge asks DailyCheckInManager directly.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.DailyCheckIn.Screens;

namespace Kestrane.Game.Features.DailyCheckIn;

sealed class DailyCheckInFeature : Feature
{
    // Older versions read these; the switch is now the experiment, and the interval is fixed.
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new("dailyCheckInEnabled", true), new("dailyCheckInHoursBetween", 24)];

    public override HomeEntry HomeEntry =>
        new("Gifts", "Icons/Gift", Side.Right, RewardExperimentSwitch.OpenDailyCheckinPanel)
        {
            Skin = Skin.Green,
            IsOnClassicCanvas = true,
            CurrentPicture = () => RewardExperimentSwitch.Picture,
            Badge = () => DailyCheckInManager.IsRewardDue ? "!" : "",
            Timer = () => RewardExperimentSwitch.Timer,
        };

    public override void OnGameScreenOpened(Node screen) => RewardExperimentSwitch.Apply();

    public override void OnLevelStarted(LevelStart start)
    {
        // Passing false keeps the check for newcomers in force.
        if (start.IsFromHome)
            DailyCheckInManager.TryShowAutoPopup(fromLevelComplete: false);
    }
}
