using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.DailyCheckIn;

sealed class DailyCheckInFeature : Feature
{
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
    [
        new("dailyCheckInEnabled", true),
        new("dailyCheckInHoursBetween", 24),
    ];

    public override void OnLevelStarted(LevelStart start)
    {
        if (start.IsFromHome)
            PopupQueue.Add(PopupTurn.CheckIn, static () => DailyCheckInManager.TryShowAutoPopup(fromLevel: false));
    }
}
