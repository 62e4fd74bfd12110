/*
 * Finds pictures for dialogue. A portrait key is widened into candidates, each is tried in the
 * packs, and the first hit is stored in a dictionary that playback also uses when it prepares and
 * releases portraits.
 */
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback;

// Portraits and backgrounds. A miss is not remembered, since the pack may still come.
public sealed partial class StoryManager
{
    /// <summary>
    /// Keyed by the key that was asked for, not by the candidate that was found, so the search and
    /// its warning are not repeated.
    /// </summary>
    readonly Dictionary<string, Picture> portraits = [];

    public static bool IsRoomBackground(string? key) =>
        key is { Length: > 0 } && StoryAssetProvider.LoadRoomData(key) is not null;

    public static Picture? GetBackground(string? key)
    {
        var picture = StoryAssetProvider.LoadBackgroundSprite(key ?? "");
        if (picture is null)
            Log.Warning($"[StoryManager] Background not found: {key}");
        return picture;
    }

    /// <summary>The portrait of a key, or the nearest one that exists.</summary>
    public Picture? GetPortrait(string? key)
    {
        if (string.IsNullOrWhiteSpace(key))
            return null;
        if (portraits.TryGetValue(key, out var known))
            return known;
        // For "oliver_concerned" the order is oliver_concerned, oliver_sad, oliver_neutral and his
        // other emotions, then the same for james.
        foreach (var candidate in PortraitKeys.BuildPortraitFallbackKeys(key))
        {
            if (LoadPortrait(candidate) is not { } picture)
                continue;
            if (candidate != key)
                Log.Warning($"[StoryManager] Portrait fallback: '{key}' -> '{candidate}'");
            return portraits[key] = picture;
        }
        Log.Warning($"[StoryManager] Portrait not found: {key}");
        return null;
    }

    Picture? LoadPortrait(string key)
    {
        if (PortraitKeys.TrySplitPortraitKey(key) is not var (prefix, _))
            return null;
        var canonical = PortraitKeys.CanonicalPortraitPrefix(prefix);
        // The folder comes from the character, else from the substitute; without either, the
        // substitute's name serves as folder.
        return StoryAssetProvider.LoadCharacterSprite(
            (GetCharacter(prefix) ?? GetCharacter(canonical))?.portraitFolder ?? canonical, key);
    }
}
