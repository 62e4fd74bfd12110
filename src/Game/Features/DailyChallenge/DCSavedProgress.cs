namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>How far the player is in one puzzle.</summary>
public sealed record DCSavedProgress
{
    public long lastPlayedUTCTicks;
    public string mappingKeyForCalendarIO = "";
    public string progress = "";

    /// <summary>Whether the player has paid for the puzzle, and has neither solved it nor given it up.</summary>
    public bool isPaid;
}
