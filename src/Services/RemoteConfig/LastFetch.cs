namespace Kestrane.Services.RemoteConfig;

/// <summary>The result of the last remote config fetch.</summary>
/// <param name="Status">Whether there are values.</param>
/// <param name="Time">When the server answered.</param>
/// <param name="Reason">Why it failed, if it did.</param>
/// <param name="ThrottledUntil">When throttling ends.</param>
public sealed record LastFetch(
    LastFetchStatus Status, DateTime Time, FetchFailureReason Reason = default, DateTime ThrottledUntil = default);
