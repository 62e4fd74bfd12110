/*
 * Finds an episode's text through its chapter's pack, and reports on or disposes of loaded
 * bundles, using the same index and bundle lookup as the other loaders.
 */
namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <content>What the game does not call.</content>
public static partial class StoryAssetProvider
{
    public static string? LoadEpisodeData(string episodeId) =>
        GetBundle(
            Index?.GetPackEntryForChapter(StoryPackNames.GetChapterFromEpisodeId(episodeId)).runtimeBundleName)?.Text(episodeId);

    public static string[] LoadAllRoomData() => TextsWithKey("roomId");

    /// <summary>
    /// The name is completed first, so "story_pack_2" asks for "story_pack_2_ondemand".
    /// </summary>
    public static bool IsBundleLoaded(string name) => GetBundle(StoryPackNames.NormalizeRuntimeBundleName(name)) is not null;

    public static void UnloadBundle(string name)
    {
        if (GetBundle(StoryPackNames.NormalizeRuntimeBundleName(name)) is not { } bundle)
            return;
        bundle.Dispose();
        Log.Info($"[StoryAssetProvider] Unloaded bundle: {bundle.Name}");
    }

    public static void UnloadAllBundles()
    {
        // ToList finishes the lazy walk over the bundles before the first is disposed.
        AllBundles.ToList().ForEach(bundle => bundle.Dispose());
        Log.Info("[StoryAssetProvider] Unloaded all bundles");
    }
}
