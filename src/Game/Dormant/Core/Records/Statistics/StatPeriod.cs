namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>How far back a chart reaches.</summary>
public enum StatPeriod
{
    Daily,
    Weekly,
    Monthly,
    HalfYear,
    AllTime,
}
