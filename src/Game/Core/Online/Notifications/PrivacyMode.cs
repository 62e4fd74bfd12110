namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>What a channel shows on a locked screen.</summary>
public enum PrivacyMode
{
    Secret = -1,
    Private = 0,
    Public = 1,
}
