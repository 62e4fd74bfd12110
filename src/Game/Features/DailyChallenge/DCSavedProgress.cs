namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>How far the player is in one puzzle.</summary>
public sealed record DCSavedProgress
{
    public long lastPlayedUTCTicks;
    public string mappingKeyForCalendarIO = "";
    public string progress = "";
}
