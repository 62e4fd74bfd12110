namespace Kestrane.Services.Attribution;

/// <summary>Whether the player may be tracked across apps.</summary>
public enum TrackingAuthorization
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}
