using System.Text.Json.Nodes;

namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>The content of the "meta" file of a device or of the cloud.</summary>
/// <param name="Times">When each file was last changed, in ticks.</param>
/// <param name="Level">The level that the player has reached in these saves.</param>
/// <param name="HighestLevel">The highest level that they ever had; a tester may have set the player back since.</param>
/// <param name="LastPlay">When the player last earned, spent or claimed something in them, in ticks; 0 in older saves.</param>
/// <param name="AgreedPlay">The <paramref name="LastPlay"/> of the saves that device and cloud last had in common.</param>
/// <param name="SessionId">The run of the game that wrote them.</param>
/// <param name="SessionStart">When that run began, in ticks.</param>
/// <param name="Override">A counter that support changes in the cloud to force devices to download every file.</param>
sealed record SaveMeta(
    Dictionary<string, long> Times,
    int Level,
    int HighestLevel,
    long LastPlay,
    long AgreedPlay,
    Guid SessionId,
    long SessionStart,
    int? Override)
{
    public const string KeySessionId = "sessionId";
    public const string KeySessionStart = "sessionStartTime";
    public const string KeyOverrideLocalSave = "overrideLocalSave";
    public const string KeyLevel = "syncedLevel";
    public const string KeyHighestLevel = "highestLevel";
    public const string KeyAgreedPlay = "agreedPlay";

    /// <summary>How far the player has come in these saves, and when.</summary>
    public (int Level, long LastPlay, long Written) Progress => (Level, LastPlay, Times.GetValueOrDefault(SaveFileManager.MetaFile));

    public static SaveMeta Of(SaveFile meta) => new(
        meta.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave) ?? [],
        meta.Get<int>(KeyLevel),
        Math.Max(meta.Get<int>(KeyLevel), meta.Get<int>(KeyHighestLevel)),
        meta.Get<long>(PlayMark.Key),
        meta.Get<long>(KeyAgreedPlay),
        meta.Get<Guid>(KeySessionId),
        meta.Get<long>(KeySessionStart),
        meta.IsSet(KeyOverrideLocalSave) ? meta.Get<int>(KeyOverrideLocalSave) : null);

    /// <summary>Parses a database node; a missing node means that there are no saves yet.</summary>
    public static SaveMeta Of(JsonNode? node)
    {
        var meta = new SaveFile("meta_remote") { CacheOnly = true };
        if (RTDBUtils.DictionaryToJson(node) is { Length: > 0 } text)
            meta.OverwriteWithJson(text);
        return Of(meta);
    }

    /// <summary>Whether support has changed the counter. An older copy of the cloud has a lower one, too.</summary>
    public bool Overrides(SaveMeta device) =>
        Override is { } here && device.Override is { } there
            && (here > there || (here < there && LastPlay >= device.AgreedPlay));

    /// <summary>Whether both describe the same saves of the same run.</summary>
    public bool Matches(SaveMeta other) =>
        (SessionId, Override) == (other.SessionId, other.Override)
        && Times.GetValueOrDefault(SaveFileManager.MetaFile) == other.Times.GetValueOrDefault(SaveFileManager.MetaFile);
}
