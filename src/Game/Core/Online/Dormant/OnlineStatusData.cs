namespace Kestrane.Game.Core.Online.Dormant;

/// <summary>A player's sign of life for online matches, which this game does not have.</summary>
public sealed record OnlineStatusData(long utcSendTicks)
{
    public const int TimeToLogout = 30;
}
