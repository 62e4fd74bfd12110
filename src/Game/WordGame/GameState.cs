namespace Kestrane.Game.WordGame;

/// <summary>Where the player is in the word game.</summary>
public static class GameState
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>The level that is played now or next, counted from 0. Players see one more.</summary>
    public static int CurrentLevel
    {
        get => state.Value.CurrentLevel;
        set => state.Value.CurrentLevel = value;
    }

    sealed class State
    {
        public int CurrentLevel { get; set; } = Prefs.UnlockedLevel;
    }
}
