using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Records.Analytics.Startup;

/// <summary>How far the start had come when the player left. As a text it waits for a run that can send it.</summary>
sealed record StartupQuit(
    string EarlyStages, string LateStages, LoadingStage Stage, float Seconds, string Steps, string Consent, string Machine)
{
    /// <summary>Only phones ask whether the player may be tracked across apps.</summary>
    public const string TrackingStatus = "NOT_DETERMINED";

    const int StagesInFirstField = 10;

    public static string DeviceSummary =>
        $"{(DeviceInfo.IsColdStart() ? "cold_launch" : "hot_launch")}_{Device.Model}_{Device.MemoryMegabytes}";

    public static string ConsentAnswers => $"{CMPDataAccess.GetNumberOfConsentedNetworks()}_{CMPDataAccess.GetUserWasUMPed()}";

    public static StartupQuit Now(float seconds, string steps)
    {
        var manager = QVGameManager.Instance;
        var (early, late) = JoinStages(manager.TimeElapsed);
        var consent = $"{ConsentService.Status}_{TrackingStatus}_{ConsentAnswers}";
        return new(early, late, manager.LoadingStage, seconds, steps, consent, DeviceSummary);
    }

    /// <summary>Reads what <see cref="ToString"/> wrote; null when parts are missing.</summary>
    public static StartupQuit? Parse(string text) =>
        text.Split('|') is [var early, var late, var stageName, var total, var steps, var consent, var machine, ..]
            ? new(
                early,
                late,
                Enum.TryParse<LoadingStage>(stageName, out var stage) ? stage : default,
                float.TryParse(total, CultureInfo.InvariantCulture, out var seconds) ? seconds : -1,
                steps,
                consent,
                machine)
            : null;

    /// <summary>The seconds of all stages, in two texts because one would be too long for a parameter.</summary>
    public static (string Early, string Late) JoinStages(IReadOnlyList<float> seconds) => (
        string.Join('_', seconds.Take(StagesInFirstField).Select(Format)),
        string.Join('_', seconds.Skip(StagesInFirstField).Select(Format)));

    public void SendStartupQuitStat(bool isDeferred, int backgroundCount)
    {
        new PlayerStat
        {
            type = EarlyStages,
            type_2 = LateStages,
            game_mode = $"{Stage}_{Format(Seconds)}",
            boss_info = Steps,
            counter = Machine,
            end_state = Consent,
            currentLevel = isDeferred ? 1 : 0,
            moves = (int)NetworkInfo.GetNetworkType(),
            price = Seconds,
            score = backgroundCount,
        }.SendFirebaseEvent(StatConsts.STARTUP_QUIT);
        Log.Info($"Sent startup quit event — stage: {Stage}, elapsed: {Seconds:F2}s, deferred: {isDeferred}");
    }

    public override string ToString() =>
        string.Join('|', EarlyStages, LateStages, Stage, Format(Seconds), Steps, Consent, Machine);

    static string Format(float seconds) => seconds.ToString("F2", CultureInfo.InvariantCulture);
}
