using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.LevelEnd;

namespace Kestrane.Game.WordGame;

/// <summary>The player's own level: the one that they have reached.</summary>
sealed class RegularLevel : PlayedLevel
{
    /// <summary>Counted from 0.</summary>
    public required int Index { get; init; }

    public override string Title => $"Level {Index + 1}";

    public override bool IsProgress => true;

    public override int StoredIndex => Index;

    public override string HintPrefix => "";

    public override string FoundWords { get => Prefs.FoundLevelWords; set => Prefs.FoundLevelWords = value; }

    /// <summary>Stored after the last level of the list only.</summary>
    public override IReadOnlyList<string> Letters
    {
        get => Prefs.IsLastLevel() ? Prefs.LevelProgress : [];
        set
        {
            if (Prefs.IsLastLevel())
                Prefs.LevelProgress = value;
        }
    }

    public override string WinInscription => $"{Index + 1}";

    /// <summary>The way through the set of levels.</summary>
    public override WinGoal? WinGoal =>
        ExperimentHelper.IsUpdate2026Enabled() && PackConfig.GetPackForLevel(Index) is { } set
            ? new($"Set {set.Index + 1}", Index + 1 - set.StartLevelNumber, set.LevelCount, PackProgressPanel.Gift)
            : null;

    /// <summary>Takes the level that was left unfinished, or the next one of the list, and stores it to survive a restart.</summary>
    public static RegularLevel Load(int index)
    {
        var level = Choose(index);
        (Prefs.Dish, Prefs.Answers, Prefs.Extras) = (level.word, level.answers, level.validWords);
        return new() { Index = index, Level = level, IsResumed = Prefs.ReportedLevel == index };
    }

    /// <summary>The level before it is on the board.</summary>
    public static RegularLevel Waiting(int index) => new() { Index = index, Level = new() };

    public static GameLevel Listed(int index) => Utils.Load(Utils.PlaceInList(index));

    public override void OnSolved() => Prefs.DropUnfinishedLevel();

    static GameLevel Choose(int index)
    {
        if (GameState.Dish.Length > 0 && GameState.Answers.Length > 0)
            return Utils.Load(index, GameState.Dish, GameState.Answers, GameState.Extras);
        return Listed(index) with { levelNumber = index };
    }
}
