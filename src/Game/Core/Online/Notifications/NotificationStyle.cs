namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>How much a channel may disturb; the numbers are the phones' levels of importance.</summary>
public enum NotificationStyle
{
    None = 0,
    NoSound = 2,
    Default = 3,
    Popup = 4,
}
