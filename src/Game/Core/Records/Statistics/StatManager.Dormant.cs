namespace Kestrane.Game.Core.Records.Statistics;

/// <content>Recording and reading, which the game does not call.</content>
public sealed partial class StatManager
{
    /// <summary>Raised when any list has changed.</summary>
    public static readonly Signal OnStatsRecalculated = new();

    readonly Listeners<Type, IReadOnlyList<GameStat>> onStatListUpdated = new();
    readonly Dictionary<Type, List<GameStat>> statCache = [];
    long lastTimestamp;

    /// <summary>Raised with a type's list when it changes. A new listener first hears of all lists that are there.</summary>
    public static event Action<Type, IReadOnlyList<GameStat>> OnStatListUpdated
    {
        add
        {
            foreach (var (type, list) in Instance.statCache)
                value(type, list);
            Instance.onStatListUpdated.Add(value);
        }
        remove => Instance.onStatListUpdated.Remove(value);
    }

    /// <summary>When the oldest statistic that was loaded so far was recorded.</summary>
    public long? OldestStatTicks { get; private set; }

    /// <summary>
    /// Begins to load all statistics of a type; <see cref="OnStatListUpdated"/> tells them. Only the first call counts.
    /// </summary>
    public static void FetchStats<T>()
        where T : GameStat, new()
    {
        if (Available)
            Instance.Fetch<T>();
    }

    public void RecordStat<TStat>(TStat? stat)
        where TStat : GameStat
    {
        if (stat is null)
            return;
        if (stat.Timestamp == 0) // It is the table's key, and the clock may not move between two records.
            stat.Timestamp = lastTimestamp = Math.Max(lastTimestamp + 1, GameTime.UtcNow.Ticks);
        unwritten.Add(stat);
        if (stat.HideFromGraphs || !statCache.TryGetValue(stat.GetType(), out var list))
            return;
        list.Add(stat);
        Announce(stat.GetType());
    }

    void Fetch<T>()
        where T : GameStat, new()
    {
        if (!statCache.TryAdd(typeof(T), []))
            return;
        Write();
        Database.Read<T>().ThenOnMain(reading =>
        {
            if (reading.Result is [var first, ..])
                OldestStatTicks = Math.Min(first.Timestamp, OldestStatTicks ?? long.MaxValue);
            statCache[typeof(T)].InsertRange(0, reading.Result); // Those in the list were recorded after the read was asked for.
            Announce(typeof(T));
        });
    }

    void Announce(Type type)
    {
        onStatListUpdated.Raise(type, statCache[type]);
        OnStatsRecalculated.Raise();
    }
}
