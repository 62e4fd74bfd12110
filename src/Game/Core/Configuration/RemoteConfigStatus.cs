namespace Kestrane.Game.Core.Configuration;

/// <summary>How fetching the configuration went.</summary>
public enum RemoteConfigStatus
{
    NotInit,
    Failed,
    Pending,
    Success,
}
