using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Dormant.Core.Records.Analytics;

/// <summary>Reports on the promotion of other games. Nothing of this game calls it.</summary>
public static class TrackingUtil
{
    /// <param name="beforeSend">May fill further fields.</param>
    public static void OnGamesMenuOpen(Action<PlayerStat>? beforeSend = null)
    {
        var stat = new PlayerStat(useDefaultValues: true) { counter = "xpromo", type = "menu" };
        beforeSend?.Invoke(stat);
        stat.SendEvent(StatConsts.EVENT_REG_COMPLETE);
    }
}
