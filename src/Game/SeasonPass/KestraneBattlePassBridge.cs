namespace Kestrane.Game.SeasonPass;

/// <summary>Brings what players do in the word game to the season pass. There is no season yet, so nothing counts.</summary>
public static class KestraneBattlePassBridge
{
    public static void AddWordsCompleted(int wordCount) => Log.Info($"[SeasonPass] There is no season for {wordCount} words.");
}
