using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Statistics;

namespace Kestrane.Game.Core.Records.Statistics;

/// <summary>Keeps statistics of play on the device. Recording only queues; the disk is waited for elsewhere.</summary>
public sealed class StatManager : StrictSingleton<StatManager>
{
    const string FileName = "PlayerStats.bytes";

    /// <summary>Raised when any list has changed.</summary>
    public static readonly Signal OnStatsRecalculated = new();

    readonly Listeners<Type, IReadOnlyList<GameStat>> onStatListUpdated = new();
    readonly Dictionary<Type, List<GameStat>> statCache = [];
    List<GameStat> unwritten = [];
    StatDatabase? database;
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

    string FilePath => Path.Combine(Game.Options.DataFolder, FileName);

    StatDatabase Database => database ??= new(FilePath);

    /// <summary>
    /// Begins to load all statistics of a type; <see cref="OnStatListUpdated"/> tells them. Only the first call counts.
    /// </summary>
    public static void FetchStats<T>()
        where T : GameStat, new()
    {
        if (Available)
            Instance.Fetch<T>();
    }

    public static long GetStartDateTicks(long endDateTicks, StatPeriod period) => period switch
    {
        StatPeriod.AllTime when Available && Instance.OldestStatTicks is { } oldest => oldest,
        StatPeriod.Daily => endDateTicks - TimeSpan.TicksPerDay,
        StatPeriod.Weekly => endDateTicks - 7 * TimeSpan.TicksPerDay,
        StatPeriod.Monthly or StatPeriod.AllTime => endDateTicks - 30 * TimeSpan.TicksPerDay,
        StatPeriod.HalfYear => endDateTicks - 180 * TimeSpan.TicksPerDay,
        _ => endDateTicks,
    };

    public static GroupSize GetGroupSizeForPeriod(StatPeriod period) => period switch
    {
        StatPeriod.AllTime => GroupSize.Month,
        StatPeriod.HalfYear => GroupSize.Week,
        _ => GroupSize.Day,
    };

    /// <summary>How many whole groups lie between two times.</summary>
    public static int GetGroupDifference(GroupSize groupSize, long start, long end) => groupSize switch
    {
        GroupSize.Hour => (int)((end - start) / TimeSpan.TicksPerHour),
        GroupSize.Week => (int)((end - start) / TimeSpan.TicksPerDay / 7),
        GroupSize.Month => MonthNumber(new(end)) - MonthNumber(new(start)),
        _ => (int)((end - start) / TimeSpan.TicksPerDay),
    };

    /// <summary>How many groups a chart needs for the span between two times.</summary>
    public static int GetGroupCount(GroupSize groupSize, long start, long end) => groupSize switch
    {
        GroupSize.Week => (int)Math.Ceiling(TimeSpan.FromTicks(end - start).TotalDays / 7),
        GroupSize.Month => GetGroupDifference(groupSize, start, end) + 1,
        _ => GetGroupDifference(groupSize, start, end),
    };

    public void RecordStat<TStat>(TStat? stat)
        where TStat : GameStat
    {
        if (stat is null)
            return;
        if (stat.Timestamp == 0) // It is the table's key, and the clock may not move between two records.
            stat.Timestamp = lastTimestamp = Math.Max(lastTimestamp + 1, QVGameManager.GetUtcNowTicks());
        unwritten.Add(stat);
        if (stat.HideFromGraphs || !statCache.TryGetValue(stat.GetType(), out var list))
            return;
        list.Add(stat);
        Announce(stat.GetType());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SaveGrabber.RegisterSavePath(FilePath);
    }

    protected override void OnLateUpdate() => Write();

    protected override void OnDisabled()
    {
        Write();
        database?.Dispose();
        database = null;
    }

    static int MonthNumber(DateTime time) => time.Year * 12 + time.Month;

    // What one frame has recorded is one transaction.
    void Write()
    {
        if (unwritten.Count == 0)
            return;
        Database.Write(unwritten);
        unwritten = [];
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
