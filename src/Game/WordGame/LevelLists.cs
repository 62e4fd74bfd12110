using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;

namespace Kestrane.Game.WordGame;

/// <summary>Puts the levels together that the player goes through.</summary>
sealed class LevelLists
{
    bool isExtended;

    /// <summary>All levels, in their order.</summary>
    public List<GameLevel> All { get; } = [];

    /// <summary>Reads the levels that come with the game.</summary>
    /// <param name="alphabetic">Whether the answers of a level stand in alphabetical order.</param>
    public void Load(bool alphabetic)
    {
        var name = (ExperimentHelper.IsUpdate2026Enabled(), alphabetic) switch
        {
            (true, true) => "LevelList2026Alphabetic_Bundled",
            (true, false) => "LevelList2026_Bundled",
            (false, true) => "LevelListAlphabetic",
            (false, false) => "LevelListA",
        };
        All.AddRange(JsonArray.GetJsonArray<GameLevel>(Resources.Text(name)?.Trim() ?? "[]"));
        Log.Info($"[Levels] {All.Count} levels of {name}");
    }

    /// <summary>Adds the levels that are fetched later; only the new interface has them, and only once.</summary>
    public void Extend(IEnumerable<GameLevel> levels)
    {
        if (isExtended || !ExperimentHelper.IsUpdate2026Enabled())
            return;
        isExtended = true;
        All.AddRange(levels);
        Log.Info($"[Levels] {All.Count} levels with those that were fetched");
    }
}
