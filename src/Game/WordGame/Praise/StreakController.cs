using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>The player's streak: how many answers they found since their last wrong word, across levels and days.</summary>
public static class StreakController
{
    const int DEFAULT_STREAK = 0;

    public static readonly Signal OnStreakChanged = new();

    /// <summary>Raised with the new streak when it grows or resets.</summary>
    public static readonly Signal<int> OnStreakIncreased = new();

    public static int GetBalance() => CPlayerPrefs.GetInt(PrefKeys.STREAK, DEFAULT_STREAK);

    public static void SetBalance(int value)
    {
        Log.Info($"Setting and saving streak to {value}");
        CPlayerPrefs.SetInt(PrefKeys.STREAK, value);
        OnStreakChanged.Raise();
        OnStreakIncreased.Raise(value);
    }

    public static void CreditStreak(int value) => SetBalance(GetBalance() + value);

    public static void ResetStreak() => SetBalance(0);
}
