using Kestrane.Game.DevTools;
using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Services;

namespace Kestrane.Game.Economy;

/// <summary>The player's coins. Whatever gives or takes some does it here.</summary>
public static class CurrencyController
{
    const string Key = "coins";
    const int Beginning = 480;

    public static readonly Signal OnBalanceChanged = new();

    [DebugOption("Economy", Step = 100, Min = 0)]
    static int Coins { get => GetBalance(); set => SetBalance(value); }

    // What this device noted last holds. The saves may be older, and the higher of two balances would bring spent coins back.
    public static int GetBalance() =>
        CPlayerPrefs.HasKey(Key) ? CPlayerPrefs.GetInt(Key) : KestraneProgressSave.GetInt(Key, Beginning);

    public static void SetBalance(int value)
    {
        Log.Info($"[Coins] Setting and saving balance to {value}");
        KestraneProgressSave.SetInt(Key, value);
        CPlayerPrefs.Save();
        OnBalanceChanged.Raise();
    }

    /// <param name="value">How many coins the player gets.</param>
    /// <param name="reason">What for, as reports name it; none where something else reports it.</param>
    public static void CreditBalance(int value, string reason = "")
    {
        SetBalance(GetBalance() + value);
        if (reason.Length > 0)
            AnalyticsService.Send("Search", ("counter", "currency_grant"), ("type", reason), ("grant", value));
    }

    /// <summary>Takes a price. False, and nothing happens, when the player has less than that.</summary>
    /// <param name="value">The price.</param>
    /// <param name="skipAnalytics">For what reports its use by itself.</param>
    public static bool DebitBalance(int value, bool skipAnalytics = false)
    {
        if (GetBalance() < value)
            return false;
        SetBalance(GetBalance() - value);
        if (!skipAnalytics)
            AnalyticsService.Send("Search", ("counter", "currency_sink"), ("type", "hint"), ("grant", -value));
        return true;
    }
}
