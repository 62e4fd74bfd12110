namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Keeps <see cref="DailyChallengeUserInfo"/> with the player's saves.</summary>
public static class DailyChallengeSaveInfoHandler
{
    const string File = "dcdata";
    const string Key = "UserInfo";

    /// <summary>The player's record; null before the saves are loaded, and none for a new player.</summary>
    public static DailyChallengeUserInfo? Load() =>
        IsLoaded("load") ? SaveFileManager.Get<DailyChallengeUserInfo>(Key, file: File) : null;

    public static void Save(DailyChallengeUserInfo data)
    {
        if (IsLoaded("save"))
            SaveFileManager.Set(Key, data, File);
    }

    /// <summary>The record where versions before September 2024 kept it. This game is younger than they: there is none.</summary>
    public static DailyChallengeUserInfo? LoadPreSept2024Save()
    {
        Log.Info("DailyChallengeUserInfo saved data not found.");
        return null;
    }

    static bool IsLoaded(string wish)
    {
        if (!SaveFileManager.IsLoaded)
            Log.Error($"Trying to {wish} daily challenge data way too early!");
        return SaveFileManager.IsLoaded;
    }
}
