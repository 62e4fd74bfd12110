namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>The result of fetching remote config.</summary>
public enum RemoteConfigStatus
{
    NotInit,
    Failed,
    Pending,
    Success,
}
