/*
 * The reason LastFetch carries; Unknown is the default when none is given.
 */
namespace Kestrane.Services.RemoteConfig;

public enum FetchFailureReason
{
    Unknown,
    Throttled,
    Error,
}
