using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>When a season of the pass runs.</summary>
public sealed record BattlePassScheduleEntry : YearlyWindow
{
    public string? seasonId;
    public string? seasonName;
    public string? assetBundleName;
}
