using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Game.Foundation.OldFiles;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Keeps <see cref="DailyChallengeUserInfo"/> with the player's saves.</summary>
public static class DailyChallengeSaveInfoHandler
{
    const string File = "dcdata";
    const string Key = "UserInfo";
    const int LoggedCharacters = 100;

    /// <summary>The player's record; null before the saves are loaded, and for a new player.</summary>
    public static DailyChallengeUserInfo? Load() =>
        IsLoaded("load") ? SaveFileManager.Get<DailyChallengeUserInfo>(Key, file: File) : null;

    public static void Save(DailyChallengeUserInfo data)
    {
        if (IsLoaded("save"))
            SaveFileManager.Set(Key, data, File);
    }

    public static string GetModifiedFilePath() => FileSerializer.GetFilePath(FileType.Save) + "DailyChallengeUserInfonew";

    public static string GetOldModifiedFilePath() => FileSerializer.GetFilePath(FileType.Save) + "new";

    /// <summary>The record where versions before September 2024 kept it; null when there is no good one.</summary>
    public static DailyChallengeUserInfo? LoadPreSept2024Save(bool checkForLegacySave)
    {
        if (checkForLegacySave)
            LegacySupportLoad();
        return ReadOldFile(GetModifiedFilePath());
    }

    public static void MigratePreSept2024Save(bool checkForLegacySave = false) =>
        CarryOver(LoadPreSept2024Save(checkForLegacySave), GetModifiedFilePath());

    /// <summary>Carries over the record of still older versions. The start does not look for it.</summary>
    public static void LegacySupportLoad() =>
        Log.Guard("Daily challenge LegacySupportLoad :", () =>
            CarryOver(ReadOldFile(GetOldModifiedFilePath()), GetOldModifiedFilePath()));

    /// <summary>Reads as much of a record as makes sense: a member that does not is reported and left out.</summary>
    public static DailyChallengeUserInfo? LoadPlayerDataUsingJson(string json)
    {
        Log.Warning($"Setting User data from JSON starting with {json[..Math.Min(json.Length, LoggedCharacters)]}");
        try
        {
            var members = Json.ReadTree(json) as JsonObject ?? throw new JsonException("It is no object.");
            var errors = string.Concat(members.ToList().Select(member => DropIfUnreadable(members, member.Key)));
            if (errors.Length > 0)
                FirebaseLog.Error($"error while loading player data : {errors}");
            return Json.Read<DailyChallengeUserInfo>(members.ToJsonString());
        }
        catch (JsonException e)
        {
            Log.Error("[DailyChallenge] The old record makes no sense", e);
            return null;
        }
    }

    /// <returns>What was wrong with the member; empty for a good one.</returns>
    static string DropIfUnreadable(JsonObject members, string name)
    {
        try
        {
            Json.Read<DailyChallengeUserInfo>(new JsonObject { [name] = members[name]?.DeepClone() }.ToJsonString());
            return "";
        }
        catch (JsonException e)
        {
            members.Remove(name);
            return $"_{e.Message} for: {name}";
        }
    }

    static DailyChallengeUserInfo? ReadOldFile(string path)
    {
        if (FileLoad.LoadEncrypted(FileType.Save, path, out _) is { Length: > 0 } text)
            return LoadPlayerDataUsingJson(text);
        Log.Info("DailyChallengeUserInfo saved data not found.");
        return null;
    }

    // The old file goes only when the saves are on the disk.
    static void CarryOver(DailyChallengeUserInfo? record, string path)
    {
        if (record is null)
            return;
        Save(record);
        if (SaveTransaction.Flush())
            FileSerializer.Delete(path, path + FileSerializer.BackupSuffix);
    }

    static bool IsLoaded(string action)
    {
        if (!SaveFileManager.IsLoaded)
            Log.Error($"Trying to {action} daily challenge data way too early!");
        return SaveFileManager.IsLoaded;
    }
}
