namespace Kestrane.Game.Core.Play.Progress;

/// <summary>Where the player is in the word game, as <see cref="Prefs"/> keeps it.</summary>
public static class GameState
{
    public static int CurrentWorld => 0;

    public static int CurrentSubWorld => 0;

    public static string CurrentSubWorldName => "Subworld name";

    public static int CurrentLevel { get => Prefs.UnlockedLevel; set => Prefs.UnlockedLevel = value; }

    public static string Dish => Prefs.Dish;

    public static string Answers => Prefs.Answers;

    public static string Extras => Prefs.Extras;
}
