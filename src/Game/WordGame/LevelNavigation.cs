/*
 * Adds debug console options that move the player to a chosen level, solve or skip the one on
 * screen, and trigger saving or the download dialog. The chosen level is kept in a clamped target,
 * which GoToLevel reads to decide between a replay and a change of the player's progress before it
 * reloads the game scene. Options that need a running level do nothing when there is no
 * MainController.
 */
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.LevelMap;

namespace Kestrane.Game.WordGame;

/// <summary>Console options for jumping between levels.</summary>
static class LevelNavigation
{
    static readonly PerGame<int> target = new(() => 0);

    [DebugOption("Level Navigation", "Current Level")]
    static int CurrentLevelInfo => Prefs.UnlockedLevel;

    /// <summary>
    /// Levels count from 0, so 500 levels give 499; an empty list gives 0 rather than -1, which
    /// keeps the clamp in TargetLevel valid.
    /// </summary>
    [DebugOption("Level Navigation", "Max Level")]
    static int MaxLevelInfo => Math.Max(0, Levels.Count - 1);

    [DebugOption("Level Navigation", "Target Level")]
    static int TargetLevel
    {
        get => target.Value;
        set => target.Value = Math.Clamp(value, 0, MaxLevelInfo);
    }

    static IReadOnlyList<GameLevel> Levels => QVGameManager.Available ? QVGameManager.Instance.Levels : [];

    [DebugOption("Level Navigation")]
    static void GoToLevel()
    {
        if (!QVGameManager.Available)
        {
            Log.Error("[DebugConsole] QVGameManager not available");
            return;
        }
        Log.Info($"[DebugConsole] Levels.Count={Levels.Count}, maxLevel={Levels.Count - 1}, targetLevel={TargetLevel}");
        // The clamp alone doesn't rule this out: with an empty list the target is 0 and so is the
        // count.
        if (TargetLevel >= Levels.Count)
        {
            Log.Error($"[DebugConsole] Invalid level {TargetLevel}. Valid range: 0-{Levels.Count - 1}");
            return;
        }
        var level = Levels[TargetLevel];
        Log.Info($"[DebugConsole] Level {TargetLevel} data: word='{level.word}', levelNumber={level.levelNumber}");
        Log.Info($"[DebugConsole] Going to level {TargetLevel}...");
        // With level 12 unlocked, target 5 is replayed and progress stays at 12. Targets 12 and 40
        // both become the player's own level, started afresh because the unfinished state is
        // dropped.
        if (TargetLevel < Prefs.UnlockedLevel)
        {
            // Must come before the load below, since it waits for the next scene to be loaded and
            // only then lends the level to the game screen.
            ReplayedLevel.StartInNextScene(TargetLevel);
        }
        else
        {
            Prefs.UnlockedLevel = TargetLevel;
            Prefs.DropUnfinishedLevel();
        }
        MainController.SkipHomeScreenOnLoad = true;
        Fader.Load(SceneNames.Game);
    }

    [DebugOption("Level Navigation")]
    static void CompleteLevel()
    {
        if (!MainController.Available)
            return;
        // The filter runs lazily, so a line that an earlier answer has already revealed is skipped
        // when its turn comes.
        foreach (var line in WordRegion.Instance.Lines.Where(line => !line.IsShown))
            WordRegion.Instance.CheckAnswer(line.Answer);
    }

    [DebugOption("Level Navigation")]
    static void NextLevel()
    {
        if (MainController.Available)
            MainController.Instance.Canvas.LoadNextLevel();
    }

    [DebugOption("Level Navigation", "Save preferences every 5 s in this scene")]
    static void SavePeriodically() => Find.First<MainController>()?.Run(MainController.SavePrefs());

    [DebugOption("Level Download", "Show Download Required Dialog")]
    static void ShowDownloadRequiredDialog() => LevelDownloadManager.Instance.ShowDownloadRequiredDialog();
}
