namespace Kestrane.Game.Core.Records.Statistics;

/// <summary>One statistic. Each subclass has a table of its own, with a column for each public property.</summary>
public class GameStat
{
    /// <summary>
    /// When it happened, in UTC ticks; unique within its type. Left at 0, it is set when the statistic is recorded.
    /// </summary>
    public long Timestamp { get; set; }

    /// <summary>Whether it is stored without being added to the lists that are shown.</summary>
    public bool HideFromGraphs { get; set; }
}
