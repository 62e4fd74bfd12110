namespace Kestrane.Game.WordGame;

/// <summary>Where the player is in the word game. <see cref="Prefs"/> keeps what outlives the run.</summary>
public static class GameState
{
    static readonly PerGame<State> state = new(() => new());

    public static int CurrentWorld => 0;

    public static int CurrentSubWorld => 0;

    public static string CurrentSubWorldName => "Subworld name";

    /// <summary>The level that is played now or next, counted from 0. Players see one more.</summary>
    public static int CurrentLevel
    {
        get => state.Value.CurrentLevel ??= Prefs.UnlockedLevel;
        set => state.Value.CurrentLevel = value;
    }

    /// <summary>The letters of the unfinished level; empty when there is none.</summary>
    public static string Dish
    {
        get => state.Value.Dish ??= Prefs.Dish;
        set => state.Value.Dish = value;
    }

    /// <summary>Its answers.</summary>
    public static string Answers
    {
        get => state.Value.Answers ??= Prefs.Answers;
        set => state.Value.Answers = value;
    }

    /// <summary>Its further words.</summary>
    public static string Extras
    {
        get => state.Value.Extras ??= Prefs.Extras;
        set => state.Value.Extras = value;
    }

    // What Prefs has read or written last; -1 for nothing yet.
    internal static int UnlockedWorld { get => state.Value.UnlockedWorld; set => state.Value.UnlockedWorld = value; }

    internal static int UnlockedSubWord { get => state.Value.UnlockedSubWord; set => state.Value.UnlockedSubWord = value; }

    internal static int UnlockedLevel { get => state.Value.UnlockedLevel; set => state.Value.UnlockedLevel = value; }

    sealed class State
    {
        public int? CurrentLevel { get; set; }

        public string? Dish { get; set; }

        public string? Answers { get; set; }

        public string? Extras { get; set; }

        public int UnlockedWorld { get; set; } = -1;

        public int UnlockedSubWord { get; set; } = -1;

        public int UnlockedLevel { get; set; } = -1;
    }
}
