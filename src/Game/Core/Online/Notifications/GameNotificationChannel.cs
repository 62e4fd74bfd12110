namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>
/// A kind of notifications that players can switch off by itself on a phone. A desktop only keeps these settings.
/// </summary>
public sealed record GameNotificationChannel(
    string Id, string Name, string Description, NotificationStyle Style = NotificationStyle.Popup, bool ShowsBadge = true,
    bool ShowLights = false, bool Vibrates = true, bool HighPriority = false, PrivacyMode Privacy = PrivacyMode.Public,
    IReadOnlyList<int>? VibrationPattern = null);
