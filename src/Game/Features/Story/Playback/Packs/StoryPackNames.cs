using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Bundles.Packs;

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>What the names of packs, pictures and episodes tell about where they belong.</summary>
public static class StoryPackNames
{
    public const string STORY_PACK_PREFIX = OnDemandPackManager.StoryPack;
    public const string STARTUP_STORY_BUNDLE = "story_pack_0_p1";

    const string Abandoned = "_abandoned";

    public static bool IsStoryPack(string? name) => name?.StartsWith(STORY_PACK_PREFIX, StringComparison.Ordinal) == true;

    /// <summary>The number in a pack's id or bundle name; 0 when there is none.</summary>
    public static int GetPackIndexFromName(string? name) =>
        IsStoryPack(name) && int.TryParse(AssetManager.StripBundleSuffix(name!).AsSpan(STORY_PACK_PREFIX.Length), out var number)
            ? Math.Max(0, number)
            : 0;

    /// <summary>The full name of a pack's bundle: "story_pack_2" is "story_pack_2_ondemand".</summary>
    public static string NormalizeRuntimeBundleName(string? name)
    {
        if (name is null || !IsStoryPack(name) || AssetManager.StripBundleSuffix(name) != name)
            return name ?? "";
        return GetPackIndexFromName(name) is > 0 and var number ? $"{STORY_PACK_PREFIX}{number}_ondemand" : STARTUP_STORY_BUNDLE;
    }

    public static string GetFolderForPack(StoryPackIndexEntry pack) =>
        IsStoryPack(pack.packId) ? pack.packId! : AssetManager.StripBundleSuffix(pack.runtimeBundleName ?? "");

    /// <summary>"foyer_abandoned" and "foyer_3" belong to the foyer; any other name is a room's own.</summary>
    public static string GetRoomFromSpriteName(string name)
    {
        if (name.EndsWith(Abandoned, StringComparison.Ordinal))
            return name.Replace(Abandoned, "");
        return name.LastIndexOf('_') is > 0 and var last && int.TryParse(name.AsSpan(last + 1), out _) ? name[..last] : name;
    }

    /// <summary>"ch3_ep1" belongs to chapter 3; an id of another form to chapter 1.</summary>
    public static int GetChapterFromEpisodeId(string id) =>
        id.Split('_') is [['c', 'h', .. var digits], _, ..] && int.TryParse(digits, out var chapter) ? chapter : 1;
}
