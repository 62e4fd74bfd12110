using Kestrane.Game.Foundation;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>The player's streak: how many answers they found since their last wrong word, across levels and days.</summary>
public static class StreakController
{
    const string Key = "fire";

    /// <summary>Tells the new streak.</summary>
    public static readonly Signal<int> OnStreakChanged = new();

    public static int GetBalance() => CPlayerPrefs.GetInt(Key);

    public static void CreditStreak(int value) => SetBalance(GetBalance() + value);

    public static void ResetStreak() => SetBalance(0);

    static void SetBalance(int value)
    {
        CPlayerPrefs.SetInt(Key, value);
        OnStreakChanged.Raise(value);
    }
}
