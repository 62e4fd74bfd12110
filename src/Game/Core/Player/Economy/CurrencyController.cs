using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Player.Economy;

/// <summary>The player's coins. Whatever gives or takes some does it here.</summary>
public static class CurrencyController
{
    /// <summary>What a new player has.</summary>
    public const int DEFAULT_CURRENCY = 480;

    /// <summary>Raised whenever the balance was written, and once more when the player has paid.</summary>
    public static readonly Signal OnBalanceChanged = new();

    /// <summary>Raised with the new balance, also when it is lower than before.</summary>
    public static readonly Signal<int> OnBallanceIncreased = new();

    static readonly PerGame<bool> isReportedByCaller = new(() => false);

    public static int EconomyVariant => QVGameManager.Available ? QVGameManager.Instance.EconomyVariant : 0;

    [DebugOption("Economy", Step = 100, Min = 0)]
    static int Coins { get => GetBalance(); set => SetBalance(value); }

    // The coin sink event has its own name for the daily puzzle.
    static string GameMode => GameModes.CurrentName.Replace("+", " + ");

    public static int GetBalance() => KestraneProgressSave.GetInt(PrefKeys.CURRENCY, DEFAULT_CURRENCY);

    public static void SetBalance(int value)
    {
        Log.Info($"Setting and saving balance to {value}");
        KestraneProgressSave.SetInt(PrefKeys.CURRENCY, value);
        CPlayerPrefs.Save();
        OnBalanceChanged.Raise();
        OnBallanceIncreased.Raise(value);
    }

    /// <param name="value">How many coins the player gets.</param>
    /// <param name="reason">The reason for analytics; empty when the caller reports the coins itself.</param>
    public static void CreditBalance(int value, string reason = "")
    {
        SetBalance(int.CreateSaturating((long)GetBalance() + value));
        if (reason.Length > 0 && !isReportedByCaller.Value)
            GameAnalyticsEvents.SendSearchCurrencyGrant(value, reason);
    }

    /// <summary>Takes a price. False, and nothing happens, when the player has less than that.</summary>
    /// <param name="value">The price.</param>
    /// <param name="skipAnalytics">For what reports its use by itself.</param>
    public static bool DebitBalance(int value, bool skipAnalytics = false)
    {
        if (GetBalance() < value)
            return false;
        SetBalance(GetBalance() - value);
        if (!skipAnalytics && !isReportedByCaller.Value)
            GameAnalyticsEvents.SendSearchCurrencySink(-value, GameMode);
        OnBalanceChanged.Raise();
        return true;
    }

    /// <summary>Runs a payment whose coins the caller reports itself, so that they are not counted twice.</summary>
    public static void WithoutReports(Action pay)
    {
        var before = isReportedByCaller.Value;
        isReportedByCaller.Value = true;
        try
        {
            pay();
        }
        finally
        {
            isReportedByCaller.Value = before;
        }
    }
}
