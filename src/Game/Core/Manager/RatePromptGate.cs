using System.Globalization;

namespace Kestrane.Game.Core.Manager;

/// <summary>Decides whether the player may be asked to rate the game, and remembers their answers.</summary>
public sealed class RatePromptGate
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
        set => QVPrefs.SetInt(CountKey, value);
    }

    /// <summary>Whether the player may be asked at all; no more once they have answered.</summary>
    public static bool RateEnabled
    {
        get => QVPrefs.GetInt(EnabledKey, 1) == 1;
        set => QVPrefs.SetInt(EnabledKey, value ? 1 : 0);
    }

    /// <summary>When the player may be asked again, in the game's time.</summary>
    public static long NextRateTicks
    {
        get => long.TryParse(QVPrefs.GetString(NextKey, "0"), CultureInfo.InvariantCulture, out var ticks) ? ticks : 0;
        set => QVPrefs.SetString(NextKey, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Whether the game's own question was asked, which comes before the store's.</summary>
    public bool IsFakeReviewPopupShownAndroid
    {
        get => QVPrefs.GetBool(FakeReviewPopupShownAndroidKey);
        set => QVPrefs.SetBool(FakeReviewPopupShownAndroidKey, value);
    }

    /// <summary>Whether the player may be asked who has come so far, as a rule in levels.</summary>
    public bool Check(int metricValue) => Check(threshold => metricValue >= threshold);

    /// <summary>Whether the player may be asked, where something else is compared with the configured threshold.</summary>
    public bool Check(Func<long, bool> customCondition) => BaseCheck() && customCondition(QVGameManager.Instance.ShowRateDialog);

    public bool BaseCheck() =>
        RateEnabled && QVGameManager.GetUtcNowTicks() >= NextRateTicks && RatePopupCount < MaxAsks;

    public void RegisterUserRated() => RateEnabled = false;

    public void DisableRate() => RateEnabled = false;

    public void AskLater() =>
        NextRateTicks = QVGameManager.GetUtcNow().AddDays(QVGameManager.Instance.AskLaterDaysForReviewPopup).Ticks;

    [DebugOption("Rate Testing")]
    static void ResetRatingHistory()
    {
        Log.Info("Resetting rating history..");
        (RatePopupCount, RateEnabled, NextRateTicks) = (0, true, 0);
    }
}
