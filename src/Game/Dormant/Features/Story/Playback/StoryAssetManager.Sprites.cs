/*
 * Finds a room's picture by name and keeps recent ones in a small cache. LoadRoomSprite makes sure
 * that the pack is open, from disk or by download, and then leaves the lookup to
 * LoadRoomSpriteSync. That method reads the cache first and the opened bundles second, and is the
 * only one that adds to the cache. The opened bundles are shared with the rest of the class.
 */
using System.Collections;

namespace Kestrane.Game.Dormant.Features.Story.Playback;

// The rooms' pictures, of which the least recently used leave the cache first.
public sealed partial class StoryAssetManager
{
    /// <summary>
    /// The order carries meaning: index 0 was used longest ago, the last entry most recently.
    /// </summary>
    readonly OrderedDictionary<string, Picture> spriteCache = [];

    public int MaxCachedSprites { get; init; } = 50;

    /// <summary>The least recently used first.</summary>
    public IEnumerable<string> CachedSprites => spriteCache.Keys;

    public void ClearSpriteCache() => spriteCache.Clear();

    public void OnLowMemory()
    {
        Log.Warning("[StoryAssetManager] Memory warning - clearing sprite cache");
        ClearSpriteCache();
    }

    /// <summary>Null unless it is cached or its pack is loaded.</summary>
    public Picture? LoadRoomSpriteSync(string name)
    {
        // A hit is taken out and added again below, which moves it to the end as the most recent.
        if (!spriteCache.Remove(name, out var sprite))
            sprite = loadedBundles.GetValueOrDefault(PackOfSprite(name)?.packId ?? "")?.Picture(name);
        if (sprite is null)
            return null;
        // Makes room before adding: with a limit of 2 and A, B cached, loading C drops A and
        // leaves B, C. A limit below 1 counts as 1, so RemoveAt never meets an empty cache.
        while (spriteCache.Count >= Math.Max(1, MaxCachedSprites))
            spriteCache.RemoveAt(0);
        return spriteCache[name] = sprite;
    }

    /// <summary>Downloads the picture's pack first if need be.</summary>
    public void LoadRoomSprite(string name, Action<Picture>? onLoaded, Action<string>? onError)
    {
        this.Run(Steps());

        IEnumerator Steps()
        {
            var pack = PackOfSprite(name);
            // A download is the last resort, after the sprite cache, the opened bundles and the
            // copy on disk.
            if (pack is not null && !spriteCache.ContainsKey(name) && !TryOpen(pack))
                yield return DownloadPack(pack);
            // The outcome is judged by whether the picture is there; if not, the branches below
            // tell how far the search came: no pack, no bundle, or no such picture in it.
            if (LoadRoomSpriteSync(name) is { } sprite)
                onLoaded?.Invoke(sprite);
            else if (pack is null)
                onError?.Invoke($"No pack found for sprite: {name}");
            else if (!loadedBundles.ContainsKey(pack.packId))
                onError?.Invoke($"Failed to load bundle for pack: {pack.packId}");
            else
                onError?.Invoke($"Sprite not found in bundle: {name}");
        }
    }

    /// <summary>
    /// Cuts at the last underscore: "living_room_5" gives "living_room". A name without one, or
    /// with one only at the start, stays whole.
    /// </summary>
    static string GetRoomIdFromSpriteName(string name) => name.LastIndexOf('_') is > 0 and var last ? name[..last] : name;

    StoryPackInfo? PackOfSprite(string name) => GetPackForRoom(GetRoomIdFromSpriteName(name));

    bool TryOpen(StoryPackInfo pack)
    {
        // The copy on disk is opened only under the hash that the manifest names, so an older
        // version is not used.
        if (!loadedBundles.ContainsKey(pack.packId) && BundleCache.Open(pack.packId, HashOf(pack)) is { } cached)
            loadedBundles[pack.packId] = cached;
        return loadedBundles.ContainsKey(pack.packId);
    }
}
