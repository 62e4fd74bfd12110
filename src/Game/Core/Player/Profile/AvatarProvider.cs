using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Core.Player.Profile;

/// <summary>
/// The avatars of the player and of the rivals: round pictures whose names are their ids. The first is the default.
/// </summary>
public static class AvatarProvider
{
    public const string BUNDLE_NAME = "avatars";

    static readonly string[] bundleNames = [BUNDLE_NAME, BUNDLE_NAME + "_p1", BUNDLE_NAME + "_ondemand"];
    static readonly PerGame<Picture[]?> loaded = new(() => null);

    public static bool IsLoaded => loaded.Value is { Length: > 0 };

    /// <summary>Empty while their bundle is not there; the next call tries again.</summary>
    public static IReadOnlyList<Picture> LoadAllAvatars() => (loaded.Value ??= ReadBundle()) ?? [];

    /// <summary>The default for an id that no avatar has; null for an empty id, and when there are no avatars.</summary>
    public static Picture? LoadAvatar(string? avatarId) => string.IsNullOrEmpty(avatarId) ? null : FindOrDefault(avatarId);

    public static Picture? LoadPlayerAvatar() => FindOrDefault(PlayerProfile.SelectedAvatarId);

    /// <summary>A rival's avatar, which stays the same for the same name.</summary>
    public static Picture? LoadRivalAvatar(string nickname) =>
        LoadAllAvatars().Count > 0 ? LoadAvatarBesidePlayer(GetRandomAvatarId(nickname)) : null;

    /// <summary>The avatar of this id, or the next one while the player wears it: nobody else looks like the player.</summary>
    public static Picture? LoadAvatarBesidePlayer(string? avatarId)
    {
        var avatar = LoadAvatar(avatarId);
        return avatar is not null && avatar == LoadPlayerAvatar()
            ? loaded.Value![(Array.IndexOf(loaded.Value, avatar) + 1) % loaded.Value.Length]
            : avatar;
    }

    /// <summary>Empty until the avatars are loaded.</summary>
    public static string GetDefaultAvatarId() => loaded.Value?.FirstOrDefault()?.Name ?? "";

    /// <summary>The same id for the same seed on every run and device; empty until the avatars are loaded.</summary>
    public static string GetRandomAvatarId(string seed)
    {
        // FNV-1a, because the runtime's own hash of a text differs from run to run.
        var hash = seed.Aggregate(2166136261, (sum, letter) => (sum ^ letter) * 16777619);
        return loaded.Value is { Length: > 0 } all ? all[hash % all.Length].Name : "";
    }

    public static void ClearCache() => loaded.Value = null;

    static Picture? FindOrDefault(string id) =>
        LoadAllAvatars() is [var first, ..] all ? all.FirstOrDefault(avatar => avatar.Name == id) ?? first : null;

    static Picture[]? ReadBundle()
    {
        if (!AssetManager.Available)
        {
            Log.Warning("[AvatarProvider] AssetManager not available");
            return null;
        }

        if (bundleNames.Select(AssetManager.Instance.GetAssetBundle).FirstOrDefault(found => found is not null) is { } bundle)
            return [.. bundle.Paths(AssetKind.Picture).Select(bundle.Picture).OfType<Picture>()];
        Log.Warning($"[AvatarProvider] Bundle not found: {BUNDLE_NAME}");
        return null;
    }
}
