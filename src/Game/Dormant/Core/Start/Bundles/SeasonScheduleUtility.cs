using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Dormant.Core.Start.Bundles;

/// <summary>Finds the active season of any schedule, and whether its bundle is loaded. Nothing of this game calls it.</summary>
public static class SeasonScheduleUtility
{
    /// <summary>The first entry that has begun and not yet ended.</summary>
    public static T? GetActiveSeasonEntry<T>(
        IReadOnlyList<T?>? schedule, Func<T, DateTime> startSelector, Func<T, DateTime> endSelector, DateTime nowUtc)
        where T : class =>
        schedule?.FirstOrDefault(entry => entry is not null && startSelector(entry) <= nowUtc && nowUtc < endSelector(entry));

    public static bool HasActiveSeasonNow<T>(
        IReadOnlyList<T?>? schedule, Func<T, DateTime> startSelector, Func<T, DateTime> endSelector, DateTime nowUtc)
        where T : class =>
        GetActiveSeasonEntry(schedule, startSelector, endSelector, nowUtc) is not null;

    public static bool IsActiveSeasonBundleReady<T>(
        IReadOnlyList<T?>? schedule,
        Func<T, DateTime> startSelector,
        Func<T, DateTime> endSelector,
        Func<T, string?> bundleNameSelector,
        DateTime nowUtc)
        where T : class =>
        GetActiveSeasonEntry(schedule, startSelector, endSelector, nowUtc) is { } season
        && bundleNameSelector(season) is { Length: > 0 } bundle
        && AssetManager.Available && AssetManager.Instance.HasLoadedBundle(bundle);
}
