namespace Kestrane.Game.Dormant.Core.Online;

/// <summary>A player's sign of life for online matches, which this game does not have.</summary>
public sealed record OnlineStatusData(long utcSendTicks)
{
    public const int TimeToLogout = 30;
}
