using System.Text.Json;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>
/// Reads the story's packs. It never fetches one: while a pack is missing its assets are null, and they are found as soon as it
/// has arrived. A bundle finds an asset by its plain name in any folder, with or without ending.
/// </summary>
public static partial class StoryAssetProvider
{
    const string STORY_PACK_INDEX_ASSET_NAME = "story_pack_index";
    const string AnimationSuffix = "_anim";
    const int MostFrames = 100;

    static readonly string[] animations = ["neutral", "happy", "sad", "scared", "angry", "surprised", "clapping"];
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Null until the first pack has brought a usable one.</summary>
    public static StoryPackIndex? Index => state.Value.Index ??= ReadIndex();

    static Bundle? StartupPack => GetBundle(StoryPackNames.STARTUP_STORY_BUNDLE);

    static IEnumerable<string> PackBundleNames => Index?.Packs.Select(pack => pack.runtimeBundleName!).Distinct() ?? [];

    /// <summary>Where characters are looked for: the first pack, then the others, each followed by its second part.</summary>
    static IEnumerable<Bundle> AllBundles =>
        PackBundleNames.Prepend(StoryPackNames.STARTUP_STORY_BUNDLE).Distinct()
            .SelectMany(name => name.EndsWith("_p1", StringComparison.Ordinal) ? [name, name[..^1] + "2"] : new[] { name })
            .Select(GetBundle).OfType<Bundle>();

    /// <summary>Tells a listener the name of each pack that arrives.</summary>
    public static void ListenForPacks(Action<string> listener, Component owner)
    {
        if (AssetManager.Available)
            AssetManager.Instance.OnBundleLoadedByName.Add(Tell, owner);

        void Tell(string bundle)
        {
            if (StoryPackNames.IsStoryPack(bundle))
                listener(bundle);
        }
    }

    public static string? LoadRoomData(string roomId) => PackOfRoom(roomId)?.Text(roomId);

    public static string? LoadCharactersData() => StartupPack?.Text("characters");

    public static string[] LoadAllEpisodeData() => TextsWithKey("episodeId");

    public static Picture? LoadBackgroundSprite(string name) =>
        LoadBackgroundSpriteForRoom(name, StoryPackNames.GetRoomFromSpriteName(name));

    public static Picture? LoadBackgroundSpriteForRoom(string name, string roomId) =>
        PackOfRoom(roomId) is { } pack ? pack.Picture(name) ?? pack.Picture($"{name}_0") : null;

    public static Picture? LoadUISprite(string name) => StartupPack?.Picture(name);

    /// <summary>A picture of a character from any pack; failing that, the first frame of an animation of that name.</summary>
    public static Picture? LoadCharacterSprite(string? folder, string name) =>
        AllBundles.Select(
            bundle => bundle.Picture($"Characters/{folder}/{name}") ?? bundle.Picture(name) ?? bundle.Picture($"{name}_0"))
            .FirstOrDefault(picture => picture is not null);

    /// <summary>The names of the frame animations that a character has.</summary>
    public static List<string> FindCharacterAnimationFolders(string characterId) =>
        [.. animations.Where(name => AllBundles.Any(bundle => bundle.Has($"{characterId}_{name}_0", AssetKind.Picture)))];

    /// <summary>The pictures "name_0", "name_1" and so on, up to the first gap; empty when there are none.</summary>
    public static Picture[] LoadCharacterAnimationFrames(string name)
    {
        var prefix = name.EndsWith(AnimationSuffix, StringComparison.Ordinal) ? name[..^AnimationSuffix.Length] : name;
        return AllBundles.Select(FramesIn).FirstOrDefault(frames => frames.Length > 0) ?? [];

        Picture[] FramesIn(Bundle bundle) =>
            [.. Enumerable.Range(0, MostFrames).Select(i => bundle.Picture($"{prefix}_{i}")!)
                .TakeWhile(frame => frame is not null)];
    }

    public static List<string> GetAllRoomIds() => [.. Index?.RoomIds ?? []];

    public static List<string> GetAllRoomIdsOrdered() => [.. Index?.RoomIdsOrdered ?? []];

    public static int GetPackIndexForRoom(string roomId) =>
        StoryPackNames.GetPackIndexFromName(Index?.GetPackEntryForRoom(roomId).packId);

    static Bundle? GetBundle(string? name) =>
        name is not null && AssetManager.Available && AssetManager.Instance.GetAssetBundle(name) is { IsLoaded: true } bundle
            ? bundle
            : null;

    static Bundle? PackOfRoom(string roomId) => GetBundle(Index?.GetPackEntryForRoom(roomId).runtimeBundleName);

    static string[] TextsWithKey(string key) =>
    [
        .. from bundle in PackBundleNames.Select(GetBundle).OfType<Bundle>()
           from path in bundle.Paths(AssetKind.Text)
           let text = bundle.Text(path)
           where text?.Contains($"\"{key}\"", StringComparison.Ordinal) == true
           select text,
    ];

    static StoryPackIndex? ReadIndex()
    {
        if (StartupPack?.Text(STORY_PACK_INDEX_ASSET_NAME) is not { Length: > 0 } text)
            return ShowIndexLoadWarningOnce("story_pack_index.json not found. Story routing is unavailable.");
        try
        {
            if (Json.Read<StoryPackIndexData>(text)?.packs is not [_, ..] packs)
                return ShowIndexLoadWarningOnce("story_pack_index.json parsed but contains no packs.");
            return new StoryPackIndex(packs) is { Packs.Count: > 0 } index ? index : null;
        }
        catch (JsonException e)
        {
            return ShowIndexLoadWarningOnce($"Failed to parse story pack index JSON: {e.Message}");
        }
    }

    // Every lookup tries again, so only the first failure is told.
    static StoryPackIndex? ShowIndexLoadWarningOnce(string warning)
    {
        if (!state.Value.HasWarned)
            Log.Warning($"[StoryAssetProvider] {warning}");
        state.Value.HasWarned = true;
        return null;
    }

    sealed class State
    {
        public StoryPackIndex? Index { get; set; }
        public bool HasWarned { get; set; }
    }
}
