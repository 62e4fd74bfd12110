namespace Kestrane.Services;

public enum LastFetchStatus
{
    Success,
    Failure,
    Pending,
}

public enum FetchFailureReason
{
    Unknown,
    Throttled,
    Error,
}

/// <summary>How the last fetch of the configuration went.</summary>
/// <param name="Status">Whether there are values.</param>
/// <param name="Time">When the server answered.</param>
/// <param name="Reason">Why it failed, if it did.</param>
/// <param name="ThrottledUntil">When a server that was asked too often answers again.</param>
public sealed record LastFetch(
    LastFetchStatus Status, DateTime Time, FetchFailureReason Reason = default, DateTime ThrottledUntil = default);
