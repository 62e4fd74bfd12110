/*
 * Follows a first session through three inputs: event names raised by PlayerStat.OnEventSent, a
 * per-frame update and pause notices. The update stamps the startup time when loading reaches
 * EndOfStartup, then adds up the gaps between pointer presses once a "View" event has been seen. A
 * pause before a level is won sends what has been gathered. Nothing is reset afterwards, so later
 * reports of the run repeat the session id and include the earlier gaps.
 */
using System.Globalization;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Records.Analytics.Startup;

/// <summary>
/// Reports how a new player's first session goes, each time the window is minimised before their first level is won.
/// </summary>
public sealed class FirstSessionTaxonomy : StrictSingleton<FirstSessionTaxonomy>
{
    readonly string sessionId = Guid.NewGuid().ToString();
    double? startupSeconds;
    double? firstView;
    double lastInteraction;
    double idleSum;
    int idleCount;
    bool isBackgrounded;
    bool hasWonLevel;

    /// <summary>Supplies a fact of the game for the report's <c>game_mode</c>.</summary>
    public Func<string?>? GameDataField1Provider { get; set; }

    /// <summary>Supplies a fact of the game for the report's <c>game_mode_2</c>.</summary>
    public Func<string?>? GameDataField2Provider { get; set; }

    public static void Bootstrap()
    {
        if (!Available)
            new Node(nameof(FirstSessionTaxonomy)).Add<FirstSessionTaxonomy>();
    }

    /// <summary>
    /// Any negative number means "unknown" and becomes "-1" without decimals, while 2.5 becomes
    /// "2.50".
    /// </summary>
    public static string FormatSeconds(double seconds) =>
        seconds < 0 ? "-1" : seconds.ToString("F2", CultureInfo.InvariantCulture);

    /// <summary>
    /// A missing provider, an empty fact and an exception all give "-1", so a failing provider
    /// cannot stop the report.
    /// </summary>
    public static string InvokeShim(Func<string?>? provider)
    {
        try
        {
            return provider?.Invoke() is { Length: > 0 } fact ? fact : "-1";
        }
        catch (Exception e)
        {
            Log.Error($"[FirstSessionTaxonomy] Game data shim threw: {e.Message}");
            return "-1";
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PlayerStat.OnEventSent.Add(Notice, this);
    }

    protected override void OnUpdate()
    {
        if (startupSeconds is null && QVGameManager.Available && QVGameManager.Instance.LoadingStage == LoadingStage.EndOfStartup)
        {
            startupSeconds = Time.SinceStart;
            Enabled = QVGameManager.Instance.IsFirstSession;
        }
        if (firstView is null || isBackgrounded || !Pointer.WentDown)
            return;
        idleSum += Time.SinceStart - lastInteraction;
        idleCount++;
        lastInteraction = Time.SinceStart;
    }

    protected override void OnPause(bool paused)
    {
        isBackgrounded = paused;
        // Restarting the idle clock on return keeps the time spent away out of the next gap.
        if (!paused)
            lastInteraction = Time.SinceStart;
        else if (!hasWonLevel && startupSeconds is { } startup)
            Report(startup);
    }

    void Notice(string eventName)
    {
        if (eventName == StatConsts.EVENT_VIEW && firstView is null)
            firstView = lastInteraction = Time.SinceStart;
        hasWonLevel |= eventName == StatConsts.EVENT_LVL_COMPLETE;
    }

    /// <summary>
    /// Subtracting a null firstView gives null, which becomes -1. With a startup of 4.2 s and gaps
    /// of 1 s and 3 s, type_2 is "4.20_2.00"; without a press it is "4.20_-1".
    /// </summary>
    void Report(double startup) => new PlayerStat(useDefaultValues: true)
    {
        counter = sessionId,
        type = FormatSeconds(Time.SinceStart - firstView ?? -1),
        type_2 = $"{FormatSeconds(startup)}_{FormatSeconds(idleCount == 0 ? -1 : idleSum / idleCount)}",
        game_mode = InvokeShim(GameDataField1Provider),
        game_mode_2 = InvokeShim(GameDataField2Provider),
    }.SendFirebaseEvent(StatConsts.EVENT_FIRST_SESSION_INFO);
}
