/*
 * Logs the index of each level whose word holds a lower-case "a" and "m" and whose first answer
 * has exactly two characters.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.App.DevTools;

/// <summary>A check of the level list for level designers.</summary>
static class TestScript
{
    [DebugOption("Level Navigation", "Log levels with A, M and a first answer of two letters")]
    static void Test_2()
    {
        // Without a manager the list is empty. Indexes start at zero.
        foreach (var (index, level) in (QVGameManager.Available ? QVGameManager.Instance.Levels : []).Index())
        {
            var answers = CUtils.BuildListFromString<string>(level.answers);
            if (level.word.Contains('a') && level.word.Contains('m') && answers is [{ Length: 2 }, ..])
                Log.Info($"[DebugConsole] Level {index}");
        }
    }
}
