/*
 * Reads and writes the powerup balances in the preferences, with keys and starting amounts taken
 * from Powerup.All. Adding and spending both end in SetBalance, which clamps the value, stores it
 * and raises OnBalanceChanged. SpendPowerup first looks for unlimited time, then at the balance,
 * and counts what it takes until OnRoundComplete reports the counts and clears them. Those counts
 * are kept in memory only.
 */
using Kestrane.Game.Core.Player.Providers;
using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>Keeps the balances of the story's powerups. Nothing is cached: rewards may write to the same preferences.</summary>
public sealed partial class HintUndoBalanceManager : IHintUndoBalanceProvider
{
    public const int PURCHASE_AMOUNT = 3;

    static readonly PerGame<HintUndoBalanceManager> instance = new(() => new());

    /// <summary>
    /// Counts successful calls of SpendPowerup by kind, not pieces; uses in unlimited time are not
    /// in it.
    /// </summary>
    readonly Dictionary<PowerupType, int> powerupsUsedThisRound = [];

    public static HintUndoBalanceManager Instance => instance.Value;

    /// <summary>
    /// Raised with the kind and the balance read back after each store, also when the value is the
    /// same.
    /// </summary>
    public Listeners<PowerupType, int> OnBalanceChanged { get; } = new();

    /// <summary>Raised with the kind and its price.</summary>
    public Listeners<PowerupType, int> OnPowerupPurchased { get; } = new();

    /// <summary>
    /// Raised for uses in unlimited time too, unlike the counts of the round.
    /// </summary>
    public Listeners<PowerupType> OnBoosterUsed { get; } = new();

    public int HintBalance { get => GetBalance(Hint); set => SetBalance(Hint, value); }

    public int UndoBalance { get => GetBalance(Undo); set => SetBalance(Undo, value); }

    public Picture? StarIcon => Resources.Picture("UI/star_icon");

    public Picture? KeyIcon => Resources.Picture("Icons/Key");

    public Picture? CoinIcon => Resources.Picture("UI/coin_icon");

    public Picture? HeartIcon => Resources.Picture("UI/heart_icon");

    /// <summary>Icons by names of their own, which rewards may use. This game brings none.</summary>
    public IReadOnlyList<NamedSprite> CustomBoosterIcons { get; set; } = [];

    /// <summary>
    /// A type without a table entry shows the icon of the first entry, Hint.
    /// </summary>
    public Picture? GetBoosterIcon(PowerupType type) => Resources.Picture((Powerup.Of(type) ?? Powerup.All[0]).Icon);

    /// <summary>
    /// Null when no icon has this key, which includes a null key. The first match wins.
    /// </summary>
    public Picture? GetCustomIcon(string? key) => CustomBoosterIcons.FirstOrDefault(icon => icon.Key == key)?.Sprite;

    /// <summary>
    /// Until a balance is first stored, the starting amount counts: 3 for Hint. A stored 0 stays 0.
    /// A type without a table entry has 0.
    /// </summary>
    public int GetBalance(PowerupType type) => Powerup.Of(type) is { } kind ? QVPrefs.GetInt(kind.Key, kind.Starting) : 0;

    /// <summary>
    /// Does nothing, and raises nothing, for a type without a table entry. Negative values are
    /// stored as 0.
    /// </summary>
    public void SetBalance(PowerupType type, int value)
    {
        if (Powerup.Of(type) is not { } kind)
            return;
        QVPrefs.SetInt(kind.Key, Math.Max(value, 0));
        OnBalanceChanged.Raise(type, GetBalance(type));
    }

    public bool HasPowerup(PowerupType type) => IsUnlimited(type) || GetBalance(type) > 0;

    public bool IsUnlimited(PowerupType type) => GetUnlimitedSecondsRemaining(type) > 0;

    /// <summary>
    /// Rounds up, so that 0.2 seconds left still give 1 and IsUnlimited holds to the end of the
    /// window. Kinds without a FreeTime give 0.
    /// </summary>
    public long GetUnlimitedSecondsRemaining(PowerupType type) =>
        (long)Math.Ceiling(Powerup.Of(type)?.FreeTime?.Left.TotalSeconds ?? 0);

    /// <summary>Makes a pre-game booster free for a time. A window that lasts longer already stays as it is.</summary>
    public void ActivateUnlimited(PowerupType type, long durationSeconds)
    {
        // In-game kinds and types without a table entry are left alone, so callers may pass any
        // type. Past this check Powerup.Of cannot be null.
        if (Powerup.Of(type)?.FreeTime is not { } freeTime)
            return;
        freeTime.Add(TimeSpan.FromSeconds(durationSeconds));
        Log.Info($"[HintUndoBalanceManager] Activated {Powerup.Of(type)!.Name} unlimited for {durationSeconds}s");
    }

    public void AddPowerup(PowerupType type, int amount)
    {
        if (amount < 1)
            return;
        // Added as long and cut to the int range: 2147483647 plus 10 stays 2147483647 rather than
        // wrapping to a negative number, which SetBalance would store as 0.
        SetBalance(type, int.CreateSaturating((long)GetBalance(type) + amount));
        Log.Info($"[HintUndoBalanceManager] Added {amount} {type}. New balance: {GetBalance(type)}");
    }

    public void AddHints(int amount) => AddPowerup(Hint, amount);

    public void AddUndos(int amount) => AddPowerup(Undo, amount);

    public bool UseHint() => SpendPowerup(Hint);

    public bool UseUndo() => SpendPowerup(Undo);

    /// <summary>False when the balance is short. In unlimited time nothing is taken.</summary>
    public bool SpendPowerup(PowerupType type, int amount = 1)
    {
        // Asking for nothing succeeds without an event or a count.
        if (amount <= 0)
            return true;
        // Checked before the balance, so a booster can be used at 0 while its window runs.
        if (IsUnlimited(type))
        {
            Log.Info($"[HintUndoBalanceManager] Used {type} (unlimited mode)");
        }
        else if (GetBalance(type) < amount)
        {
            Log.Info($"[HintUndoBalanceManager] Cannot spend {amount} {type}. Balance: {GetBalance(type)}");
            return false;
        }
        else
        {
            SetBalance(type, GetBalance(type) - amount);
            // Grows by 1 whatever the amount: spending 3 at once is one use.
            powerupsUsedThisRound[type] = GetPowerupUsedThisRound(type) + 1;
            Log.Info($"[HintUndoBalanceManager] Spent {amount} {type}. Remaining: {GetBalance(type)}");
        }
        OnBoosterUsed.Raise(type);
        return true;
    }

    public int GetPowerupUsedThisRound(PowerupType type) => powerupsUsedThisRound.GetValueOrDefault(type);

    /// <summary>Ends a round, and returns what was used in it as analytics writes it, such as "0_2_0_1_0".</summary>
    public string OnRoundComplete()
    {
        // The order of the kinds is the format: "0_2_0_1_0" means Magnet twice and LuckyBreak
        // once. Hint, Undo and Joker are counted but not written. The text is complete before the
        // counts are cleared.
        var used = string.Join('_', new[] { Target, Magnet, HeadStart, LuckyBreak, SneakPeek }.Select(GetPowerupUsedThisRound));
        powerupsUsedThisRound.Clear();
        return used;
    }

    /// <summary>To be called when the saves are loaded.</summary>
    public void LogBalances()
    {
        Log.Info($"[HintUndoBalanceManager] Initialized - {DescribeInGame()}, Jokers: {GetBalance(Joker)}");
        Log.Info($"[HintUndoBalanceManager] Pre-game boosters - {DescribePreGame()}");
    }

    string DescribePreGame() =>
        $"HeadStart: {GetBalance(HeadStart)}, LuckyBreak: {GetBalance(LuckyBreak)}, SneakPeek: {GetBalance(SneakPeek)}";

    string DescribeInGame() =>
        $"Hints: {HintBalance}, Undos: {UndoBalance}, Magnets: {GetBalance(Magnet)}, Targets: {GetBalance(Target)}";
}
