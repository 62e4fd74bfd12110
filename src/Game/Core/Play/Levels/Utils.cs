using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Levels;

/// <summary>Loads levels by index, and counts them.</summary>
public static class Utils
{
    const int FirstSubWorld = 12;
    const int OtherSubWorlds = 18;

    /// <summary>
    /// The level at an index. If it needs a download, the player is told and gets the last available level; an invalid index
    /// gives a playable fallback.
    /// </summary>
    public static GameLevel Load(int level)
    {
        var levels = QVGameManager.Available ? QVGameManager.Instance.Levels : [];
        var is2026 = ExperimentHelper.IsUpdate2026Enabled();
        Log.Info($"[Utils.Load] Loading level {level}");
        Log.Info($"[Utils.Load]   Levels.Count={levels.Count}, Is2026={is2026}");
        var download = LevelDownloadManager.Available ? LevelDownloadManager.Instance : null;
        var isAvailable = download?.IsLevelAvailable(level) ?? true;
        Log.Info(
            $"[Utils.Load]   LDM.Available={download is not null}, HasExtendedLevels={download?.HasExtendedLevels ?? false}, "
            + $"IsLevelAvailable={isAvailable}");
        if (is2026 && !isAvailable)
        {
            Log.Info($"[Utils.Load] Level {level} requires download (>= {LevelDownloadManager.BundledLevels}). Showing dialog.");
            download!.ShowDownloadRequiredDialog();
            if (levels.Count >= LevelDownloadManager.BundledLevels)
            {
                var last = LevelDownloadManager.GetMaxAvailableLevelWithoutDownload();
                Log.Info($"[Utils.Load] Returning fallback level {last}");
                return levels[last];
            }
        }
        if (level < levels.Count)
        {
            Log.Info($"[Utils.Load] Loaded level {level}: word='{levels[level].word}', levelNumber={levels[level].levelNumber}");
            return levels[level];
        }
        Log.Warning($"[Utils.Load] Level {level} not found! Returning fallback 'into' level");
        const string words = "in|it|no|on|to|nit|tin|ion|not|ton|into|";
        return new(30, "into", words, words);
    }

    /// <summary>Where in the list a level's words stand. After the last one, the second half of the list repeats.</summary>
    public static int PlaceInList(int level)
    {
        var count = QVGameManager.Instance.Levels.Count;
        var half = Math.Max(1, count / 2);
        return level < count ? level : half + level % half;
    }

    /// <summary>Rebuilds a level that was left unfinished.</summary>
    public static GameLevel Load(int level, string dish, string answers, string bonus) => new(level, dish, answers, bonus);

    /// <summary>How many levels a sub-world has; there are ten worlds of five sub-worlds each.</summary>
    public static int GetNumLevels(int world, int subWorld) => (world, subWorld) == (0, 0) ? FirstSubWorld : OtherSubWorlds;

    /// <summary>How many levels the player has completed.</summary>
    public static int GetLeaderboardScore()
    {
        var passed = Prefs.UnlockedWorld * 5 + Prefs.UnlockedSubWorld;
        return Prefs.UnlockedLevel + (passed == 0 ? 0 : FirstSubWorld + (passed - 1) * OtherSubWorlds);
    }
}
