namespace Kestrane.Services;

/// <summary>Whether the player may be tracked across apps.</summary>
public enum TrackingAuthorization
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}
