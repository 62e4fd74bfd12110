namespace Kestrane.Game.Core.Play.Progress;

/// <summary>Where the player is in the word game. <see cref="Prefs"/> keeps what outlives the run.</summary>
public static class GameState
{
    static readonly PerGame<int> currentLevel = new(() => Prefs.UnlockedLevel);
    static readonly PerGame<string> dish = new(() => Prefs.Dish);
    static readonly PerGame<string> answers = new(() => Prefs.Answers);
    static readonly PerGame<string> extras = new(() => Prefs.Extras);
    static readonly PerGame<int> unlockedWorld = new(() => -1);
    static readonly PerGame<int> unlockedSubWord = new(() => -1);
    static readonly PerGame<int> unlockedLevel = new(() => -1);

    public static int CurrentWorld => 0;

    public static int CurrentSubWorld => 0;

    public static string CurrentSubWorldName => "Subworld name";

    /// <summary>The level that is played now or next, counted from 0. Players see one more.</summary>
    public static int CurrentLevel { get => currentLevel.Value; set => currentLevel.Value = value; }

    /// <summary>The letters of the unfinished level; empty when there is none.</summary>
    public static string Dish { get => dish.Value; set => dish.Value = value; }

    /// <summary>Its answers.</summary>
    public static string Answers { get => answers.Value; set => answers.Value = value; }

    /// <summary>Its further words.</summary>
    public static string Extras { get => extras.Value; set => extras.Value = value; }

    // What Prefs has read or written last; -1 for nothing yet.
    internal static int UnlockedWorld { get => unlockedWorld.Value; set => unlockedWorld.Value = value; }

    internal static int UnlockedSubWord { get => unlockedSubWord.Value; set => unlockedSubWord.Value = value; }

    internal static int UnlockedLevel { get => unlockedLevel.Value; set => unlockedLevel.Value = value; }
}
