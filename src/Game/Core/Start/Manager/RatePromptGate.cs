using System.Globalization;

namespace Kestrane.Game.Core.Start.Manager;

/// <summary>Decides whether the player may be asked to rate the game, and remembers their answers.</summary>
public sealed partial class RatePromptGate
{
    const int MaxAsks = 3;
    const string EnabledKey = "RatePromptGate.enabled";
    const string CountKey = "RatePromptGate.popupcount";
    const string NextKey = "RatePromptGate.lastRateTicks";
    const string FakeReviewPopupShownAndroidKey = "RatePromptGate.FakeReviewPopupShownAndroid";

    /// <summary>How often the player was asked.</summary>
    public static int RatePopupCount
    {
        get => QVPrefs.GetInt(CountKey);
        set
        {
            QVPrefs.SetInt(CountKey, value);
            Log.Info($"[Rating] RatePromptGate popup count set to {value}");
        }
    }

    /// <summary>Whether the player may be asked at all.</summary>
    public static bool RateEnabled
    {
        get => QVPrefs.GetInt(EnabledKey, 1) == 1;
        set
        {
            QVPrefs.SetInt(EnabledKey, value ? 1 : 0);
            Log.Info($"[Rating] RatePromptGate enabled set to {value}");
        }
    }

    /// <summary>When the player may be asked again, on the game's clock.</summary>
    public static long NextRateTicks
    {
        get => long.TryParse(QVPrefs.GetString(NextKey, "0"), CultureInfo.InvariantCulture, out var ticks) ? ticks : 0;
        set
        {
            QVPrefs.SetString(NextKey, value.ToString(CultureInfo.InvariantCulture));
            Log.Info($"[Rating] RatePromptGate lastRateTicks set to {value}");
        }
    }

    /// <summary>Whether the game's own popup has led on to the store's review.</summary>
    public bool IsFakeReviewPopupShownAndroid
    {
        get => QVPrefs.GetBool(FakeReviewPopupShownAndroidKey);
        set => QVPrefs.SetBool(FakeReviewPopupShownAndroidKey, value);
    }

    static int Threshold => QVGameManager.Instance.ShowRateDialog;

    // Whoever writes more means never.
    static int LaterDays => Math.Min(QVGameManager.Instance.AskLaterDaysForReviewPopup, 100_000);

    /// <summary>Whether the player may be asked, given a measure of progress (usually the level).</summary>
    public bool Check(int metricValue) => BaseCheck() && (metricValue >= Threshold
        ? Answer(true, $"success: metricValue {metricValue} >= ShowRateDialog {Threshold}")
        : Answer(false, $"rejected: metricValue {metricValue} < ShowRateDialog {Threshold}"));

    public bool BaseCheck()
    {
        if (!RateEnabled)
            return Answer(false, "is disabled via a playerpref");
        var (cooldown, now) = (TimeSpan.FromDays(LaterDays), ClockHistory.Now);
        if (ClockHistory.Since(NextRateTicks - cooldown.Ticks) < cooldown)
            return Answer(false, $"rejected because cooldown not expired. NextRateTicks: {NextRateTicks}, UtcNowTicks: {now}");
        return RatePopupCount < MaxAsks || Answer(false, $"rejected because max popups reached ({RatePopupCount}/{MaxAsks})");
    }

    /// <summary>Writes a line of the rating flow to the log.</summary>
    public static void PrintLogs(string log) => Log.Info($"[Rating] : {log}");

    public void RegisterUserRated()
    {
        PrintLogs("RatePromptGate.RegisterUserRated called");
        RateEnabled = false;
    }

    public void AskLater()
    {
        PrintLogs("RatePromptGate.AskLater called");
        NextRateTicks = ClockHistory.Mark() + LaterDays * TimeSpan.TicksPerDay;
    }

    public void SetFakeReviewPopupShownAndroid()
    {
        PrintLogs("RatePromptGate.SetFakeReviewPopupShownAndroid called");
        IsFakeReviewPopupShownAndroid = true;
    }

    static bool Answer(bool answer, string reason)
    {
        PrintLogs($"RatePromptGate.Check {reason}");
        return answer;
    }

    [DebugOption("Rate Testing")]
    static void ResetRatingHistory()
    {
        Log.Info("Resetting rating history..");
        (RatePopupCount, RateEnabled, NextRateTicks) = (0, true, 0);
    }
}
