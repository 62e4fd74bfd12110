namespace Kestrane.Game.Core.Notifications;

/// <summary>How much a channel may disturb; the numbers are the phones' levels of importance.</summary>
public enum NotificationStyle
{
    None = 0,
    NoSound = 2,
    Default = 3,
    Popup = 4,
}

/// <summary>What a channel shows on a locked screen.</summary>
public enum PrivacyMode
{
    Secret = -1,
    Private = 0,
    Public = 1,
}

/// <summary>
/// A kind of notifications that players can switch off by itself on a phone. A desktop only keeps these settings.
/// </summary>
public sealed record GameNotificationChannel(
    string Id, string Name, string Description, NotificationStyle Style = NotificationStyle.Popup, bool ShowsBadge = true,
    bool ShowLights = false, bool Vibrates = true, bool HighPriority = false, PrivacyMode Privacy = PrivacyMode.Public,
    IReadOnlyList<int>? VibrationPattern = null);
