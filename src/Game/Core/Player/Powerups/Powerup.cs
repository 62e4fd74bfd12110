using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>What a kind of powerup starts with and costs, and where its balance is stored.</summary>
/// <param name="Type">The kind.</param>
/// <param name="Key">The preference that holds the balance.</param>
/// <param name="Starting">What a new player has.</param>
/// <param name="UnlockLevel">The story level from which it can be used.</param>
/// <param name="Cost">Coins for one purchase.</param>
/// <param name="Icon">The path of a resource.</param>
/// <param name="FreeTime">Its unlimited time; null when it can have none.</param>
public sealed record Powerup(
    PowerupType Type, string Key, int Starting, int UnlockLevel, int Cost, string Icon, FreeTime? FreeTime = null)
{
    public static readonly IReadOnlyList<Powerup> All =
    [
        new(Hint, "PQ_HintBalance", 3, 2, 1000, "UI/hint_icon"),
        new(Undo, "PQ_UndoBalance", 3, 4, 1000, "UI/undo_icon"),
        new(Magnet, "PQ_MagnetBalance", 1, 6, 2000, "UI/icon_magnet"),
        new(Target, "PQ_TargetBalance", 1, 8, 2000, "UI/booster_finalBullseye"),
        new(Joker, "PQ_JokerBalance", 1, 7, 2000, "UI/joker_icon"),
        new(HeadStart, "PQ_HeadStartBalance", 1, 0, 1000, "UI/booster_headStart", Until("PQ_HeadStartUnlimitedUntil")),
        new(LuckyBreak, "PQ_LuckyBreakBalance", 2, 0, 1000, "UI/booster_lucky", Until("PQ_LuckyBreakUnlimitedUntil")),

        // Saves hold the balance under this spelling.
        new(SneakPeek, "PQ_SneakPeakBalance", 3, 0, 1000, "UI/booster_SneakPeek", Until("PQ_SneakPeekUnlimitedUntil")),
    ];

    /// <summary>Its type in words, such as "Head Start".</summary>
    public string Name =>
        string.Concat($"{Type}".Select((letter, at) => at > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));

    /// <summary>Null for what is no powerup.</summary>
    public static Powerup? Of(PowerupType type) => All.FirstOrDefault(powerup => powerup.Type == type);

    // Saves hold the end in seconds since 1970.
    static FreeTime Until(string key) => new(key, TimeSpan.TicksPerSecond, DateTime.UnixEpoch.Ticks);
}
