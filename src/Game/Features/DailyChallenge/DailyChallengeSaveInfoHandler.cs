using System.Text.Json;
using Kestrane.Game.Foundation.OldFiles;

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

    public static string GetModifiedFilePath() => FileSerializer.GetFilePath(FileType.Save) + "DailyChallengeUserInfonew";

    /// <summary>The record where versions before September 2024 kept it; null when there is no good one.</summary>
    public static DailyChallengeUserInfo? LoadPreSept2024Save()
    {
        try
        {
            var text = FileLoad.LoadEncrypted(FileType.Save, GetModifiedFilePath(), out _);
            if (Json.Read<DailyChallengeUserInfo>(text) is { } record)
                return record;
            Log.Info("DailyChallengeUserInfo saved data not found.");
        }
        catch (JsonException e)
        {
            Log.Error("[DailyChallenge] The old record makes no sense", e);
        }
        return null;
    }

    /// <summary>Carries that record over. Its file goes only when the saves are on the disk.</summary>
    public static void MigratePreSept2024Save()
    {
        if (LoadPreSept2024Save() is not { } record)
            return;
        Save(record);
        if (SaveTransaction.Flush())
            FileSerializer.Delete(GetModifiedFilePath(), GetModifiedFilePath() + FileSerializer.BackupEnding);
    }

    static bool IsLoaded(string wish)
    {
        if (!SaveFileManager.IsLoaded)
            Log.Error($"Trying to {wish} daily challenge data way too early!");
        return SaveFileManager.IsLoaded;
    }
}
