using System.Collections;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>Tracks internet reachability and network time. Its node runs the pings and time fetches.</summary>
public sealed partial class NetworkInfo : Singleton<NetworkInfo>
{
    /// <summary>The preference with which testers override <see cref="Settings.NetworkedTime"/>.</summary>
    public const string NetworkedTimeKey = "NetworkedTime";

    const int NETWORK_UNREACHABLE = 64;
    const int NO_TIMEFETCH = 32;
    const int BAD_PING = 16;
    const int CANT_REACH_WEB = 8;

    static readonly (int Bit, string Text)[] errorTexts =
    [
        (NETWORK_UNREACHABLE, "NET_UNREACHABLE, "), (NO_TIMEFETCH, "NO_TIME, "), (BAD_PING, "BAD_PING, "),
        (CANT_REACH_WEB, "WEBCONN_FAIL, "),
    ];

    static readonly PerGame<Connection> state = new(() => new());

    Routine? pinging;

    /// <summary>False only when the last ping to the IPv4 address went unanswered.</summary>
    public static bool IPv4Success => state.Value.LastResult[0] != -1;

    public static bool IPv6Success => state.Value.LastResult[1] != -1;

    /// <summary>Whether the game's time is known.</summary>
    public static bool HasTime => state.Value.Clock?.HasTime ?? true;

    /// <summary>Logs every ping, time fetch and failed connection check.</summary>
    [DebugOption("Device", "Log network checks")]
    public static bool PrintDebugLogs { get => state.Value.PrintDebugLogs; set => state.Value.PrintDebugLogs = value; }

    /// <summary>Seconds between two pings, and until one counts as lost.</summary>
    public Func<int> PingCooldown { get; set; } = () => 2;

    /// <summary>The game's time: the device's, unless networked time is on. Thread-safe.</summary>
    public static DateTime GetUtcTime() => state.Value.Clock?.Read() ?? Time.UtcNow;

    /// <summary>Checks the connection; <see cref="GetErrorCode"/> then describes the failure.</summary>
    public static bool InternetReachable()
    {
        var services = LocalServices.Current;
        state.Value.ErrorBits = (services.Offline ? NETWORK_UNREACHABLE : 0)
            | (HasTime ? 0 : NO_TIMEFETCH)
            | (services.Offline || services.Internet.Fails ? CANT_REACH_WEB : 0);
        if (state.Value.ErrorBits == 0)
            return true;
        DebugLog($"Connection Check failed with error code: {GetErrorString()}.", isError: true);
        DebugLog("IF THIS LOG IS PRINTING BEFORE PINGCHECK STAGE, IT IS FINE.", isError: true);
        return false;
    }

    /// <summary>The error bits of the last check as decimal digits, which players can read out to support.</summary>
    public static int GetErrorCode() => int.Parse(state.Value.ErrorBits.ToString("b"));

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

    /// <summary>Stops the pings. The clock keeps running.</summary>
    public void StopRoutine()
    {
        if (pinging is null)
            return;
        DebugLog("Stopping ping routine.");
        pinging.Stop();
        pinging = null;
    }

    internal static void DebugLog(string message, bool isError = false)
    {
        if (PrintDebugLogs && isError)
            Log.Error($"[NetworkInfo]{message}");
        else if (PrintDebugLogs)
            Log.Info($"[NetworkInfo]{message}");
    }

    protected override void OnPause(bool paused) => OnFocus(!paused);

    // Later in the game, the clock's own rules cover a long pause.
    protected override void OnFocus(bool focused)
    {
        if (focused && Scenes.Active.Name == "_preload")
            state.Value.Clock?.Hold();
    }

    static string GetErrorString() =>
        string.Concat(errorTexts.Where(error => (state.Value.ErrorBits & error.Bit) != 0).Select(error => error.Text));

    IEnumerator PingCheckRoutine()
    {
        while (true)
        {
            var internet = LocalServices.Current.Internet;
            var isLost = LocalServices.Current.Offline || internet.Fails || internet.Delay > PingCooldown();
            yield return Wait.RealSeconds(isLost ? PingCooldown() : internet.Delay);
            var time = isLost ? -1 : Math.Max(1, (long)(internet.Delay * 1000));
            state.Value.LastResult = [time, internet.IPv6 ? time : -1];
            foreach (var (ip, result) in Settings.Current.PingAddresses.Zip(state.Value.LastResult))
                DebugLog(result < 0 ? $"Ping to {ip} timed out (> 2000ms)." : $"Got ping response from {ip} - {result}ms");
            yield return Wait.RealSeconds(PingCooldown());
        }
    }

    sealed class Connection
    {
        /// <summary>Null while networked time is off.</summary>
        public NetworkClock? Clock { get; set; }

        public int ErrorBits { get; set; }

        public bool PrintDebugLogs { get; set; }

        /// <summary>Milliseconds of the last IPv4 and IPv6 ping: 0 before the first, -1 for a lost one.</summary>
        public long[] LastResult { get; set; } = [0, 0];
    }
}
