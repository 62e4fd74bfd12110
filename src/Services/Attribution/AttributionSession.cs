namespace Kestrane.Services.Attribution;

/// <summary>The service's response to a session start.</summary>
public sealed record AttributionSession(string Message, string DeviceId, DateTime Time);
