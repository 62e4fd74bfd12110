namespace Kestrane.Game.Core.Statistics;

/// <summary>How far back a chart reaches.</summary>
public enum StatPeriod
{
    Daily,
    Weekly,
    Monthly,
    HalfYear,
    AllTime,
}

/// <summary>The time that one point of a chart stands for.</summary>
public enum GroupSize
{
    Hour,
    Day,
    Week,
    Month,
}
