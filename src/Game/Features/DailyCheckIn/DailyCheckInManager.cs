namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>Rewards players for coming every day. There are no such rewards yet.</summary>
public static class DailyCheckInManager
{
    /// <summary>Shows the day's reward if it waits, once in a run. False when there is none.</summary>
    /// <param name="fromLevel">Whether the player comes from a won level.</param>
    public static bool TryShowAutoPopup(bool fromLevel) => false;
}
