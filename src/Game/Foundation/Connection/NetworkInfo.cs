using System.Collections;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>
/// Knows whether the internet can be reached, and what time it is there. Its object runs the pings and time fetches.
/// </summary>
public sealed class NetworkInfo : Singleton<NetworkInfo>
{
    /// <summary>The preference by which testers overrule <see cref="Settings.NetworkedTime"/>.</summary>
    public const string NetworkedTimeKey = "NetworkedTime";

    const int NETWORK_UNREACHABLE = 64;
    const int NO_TIMEFETCH = 32;
    const int CANT_REACH_WEB = 8;

    static readonly PerGame<State> state = new(() => new());

    Routine? pinging;

    /// <summary>False only when the last ping to the IPv4 address went unanswered.</summary>
    public static bool IPv4Success => state.Value.LastResult[0] != -1;

    public static bool IPv6Success => state.Value.LastResult[1] != -1;

    /// <summary>Whether the time is known that the game goes by.</summary>
    public static bool HasTime => state.Value.Clock?.HasTime ?? true;

    /// <summary>Whether the networked clock stands still and waits to be set.</summary>
    public static bool IsTimePending => state.Value.Clock?.IsPending ?? false;

    public static double TimeSinceStartup => state.Value.Clock?.SecondsSinceFirstFetch ?? Time.SinceStart;

    /// <summary>Seconds between two pings, and until one counts as lost.</summary>
    public Func<int> PingCooldown { get; set; } = () => 2;

    /// <summary>The time that the game goes by: the device's, unless networked time is on. Any thread may ask.</summary>
    public static DateTime GetUtcTime() => state.Value.Clock?.Read() ?? Time.UtcNow;

    /// <summary>Checks the connection; <see cref="GetErrorCode"/> then tells what is wrong with it.</summary>
    public static bool InternetReachable()
    {
        var services = LocalServices.Current;
        state.Value.ErrorBits = (services.Offline ? NETWORK_UNREACHABLE : 0)
            | (HasTime ? 0 : NO_TIMEFETCH)
            | (services.Offline || services.Internet.Fails ? CANT_REACH_WEB : 0);
        return state.Value.ErrorBits == 0;
    }

    /// <summary>The error bits of the last check as decimal digits, which players can read out to support.</summary>
    public static int GetErrorCode() => int.Parse(state.Value.ErrorBits.ToString("b"));

    /// <summary>The mean round trip in milliseconds; -1 when no ping was answered.</summary>
    public static long GetPing() => (long)state.Value.LastResult.Where(time => time > 0).DefaultIfEmpty(-1).Average();

    public static NetworkType GetNetworkType() =>
        LocalServices.Current.Offline ? NetworkType.None
        : LocalServices.Current.Internet.Carrier ? NetworkType.Data
        : NetworkType.Wifi;

    /// <summary>Starts the pings and, where it is switched on and allowed, the networked clock.</summary>
    public void StartRoutine(bool allowsNetworkedTime = true)
    {
        pinging ??= this.Run(PingCheckRoutine());
        if (state.Value.Clock is null && allowsNetworkedTime
            && QVPrefs.GetBool(NetworkedTimeKey, Settings.Current.NetworkedTime, forcePlayerPrefs: true))
        {
            this.Run((state.Value.Clock = new()).UpdateNetworkedTime());
        }
    }

    /// <summary>Stops the pings. The clock goes on.</summary>
    public void StopRoutine()
    {
        pinging?.Stop();
        pinging = null;
    }

    protected override void OnPause(bool paused) => OnFocus(!paused);

    // Later in the game, the clock's own rules cover a long pause.
    protected override void OnFocus(bool focused)
    {
        if (focused && Scenes.Active.Name == "_preload")
            state.Value.Clock?.Hold();
    }

    IEnumerator PingCheckRoutine()
    {
        while (true)
        {
            var internet = LocalServices.Current.Internet;
            var isLost = LocalServices.Current.Offline || internet.Fails || internet.Delay > PingCooldown();
            yield return Wait.RealSeconds(isLost ? PingCooldown() : internet.Delay);
            var time = isLost ? -1 : Math.Max(1, (long)(internet.Delay * 1000));
            state.Value.LastResult = [time, internet.IPv6 ? time : -1];
            yield return Wait.RealSeconds(PingCooldown());
        }
    }

    sealed class State
    {
        /// <summary>Null while networked time is off.</summary>
        public NetworkClock? Clock { get; set; }

        public int ErrorBits { get; set; }

        /// <summary>Milliseconds of the last IPv4 and IPv6 ping: 0 before the first, -1 for a lost one.</summary>
        public long[] LastResult { get; set; } = [0, 0];
    }
}
