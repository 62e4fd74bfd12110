namespace Kestrane.Game.Foundation.Connection;

/// <content>The game does not call these.</content>
public sealed partial class NetworkInfo
{
    /// <summary>Pending while the network clock is stopped and waits for a fetch.</summary>
    public static Enums.State TimeStatus => state.Value.Clock is { IsPending: true } ? Enums.State.Pending : Enums.State.Success;

    public static double TimeSinceStartup => state.Value.Clock?.SecondsSinceFirstFetch ?? Time.SinceStart;

    /// <summary>The mean round trip in milliseconds; -1 when no ping was answered.</summary>
    public static long GetPing() => (long)state.Value.LastResult.Where(time => time > 0).DefaultIfEmpty(-1).Average();
}
