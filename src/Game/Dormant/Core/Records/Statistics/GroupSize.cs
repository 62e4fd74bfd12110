namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>The time that one point of a chart stands for.</summary>
public enum GroupSize
{
    Hour,
    Day,
    Week,
    Month,
}
