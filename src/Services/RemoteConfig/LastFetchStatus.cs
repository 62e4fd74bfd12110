/*
 * How a fetch ended; FetchAsync reads new values only on Success.
 */
namespace Kestrane.Services.RemoteConfig;

public enum LastFetchStatus
{
    Success,
    Failure,
    Pending,
}
