using System.Text.Json;
using Kestrane.Game.Core.Start.Bundles.Catalogue;

namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <content>Loading assets from the bundles. A missing asset is null, and is logged only if it is required.</content>
public abstract partial class AssetManager<T>
{
    static readonly PerGame<bool> blockAllSaves = new(() => false);

    bool criticalErrorDialogShown;

    /// <summary>Set once a required asset was found nowhere.</summary>
    public static bool BlockAllSaves
    {
        get => blockAllSaves.Value;
        set => blockAllSaves.Value = value;
    }

    /// <summary>
    /// An asset as a string, <see cref="Picture"/>, list of a sheet's pictures, <see cref="SoundClip"/> or bytes.
    /// </summary>
    /// <param name="bundle">The bundle's base name.</param>
    /// <param name="assetName">The asset's path or file name.</param>
    /// <param name="isRequired">Whether to fall back to the resources, and to quit if they lack the asset too.</param>
    /// <param name="fallbackPath">Its path in the resources; by default the bundle's name, "/" and its own.</param>
    public TAsset? LoadGenericAsset<TAsset>(string bundle, string assetName, bool isRequired = false, string? fallbackPath = null)
        where TAsset : class
    {
        var asset = TestOverride<TAsset>(assetName) ?? FindAsset<TAsset>(bundle, assetName);
        if (asset is not null || !isRequired)
            return asset;
        var path = string.IsNullOrEmpty(fallbackPath) ? $"{bundle}/{assetName}" : fallbackPath;
        Log.Warning(
            $"Required asset {assetName} from bundle {bundle} failed to load. Attempting fallback from Resources: {path}");
        asset = Read<TAsset>(Resources.Bundle, path);
        if (asset is null)
            HandleCriticalAssetFailure(bundle, assetName);
        return asset;
    }

    public string? LoadTextAsset(string bundle, string assetName, bool isRequired = false, string? fallbackPath = null) =>
        LoadGenericAsset<string>(bundle, assetName, isRequired, fallbackPath);

    public string? LoadTextAsset(BundleType bundle, string assetName, bool isRequired = false, string? fallbackPath = null) =>
        LoadTextAsset(GetBundleName(bundle), assetName, isRequired, fallbackPath);

    /// <summary>Loads a picture and starts decoding it in the background.</summary>
    public Picture? LoadSprite(string bundle, string assetName, bool isRequired = false, string? fallbackPath = null)
    {
        var picture = LoadGenericAsset<Picture>(bundle, assetName, isRequired, fallbackPath);
        picture?.Prepare();
        return picture;
    }

    public Picture? LoadSprite(BundleType bundle, string assetName, bool isRequired = false, string? fallbackPath = null) =>
        LoadSprite(GetBundleName(bundle), assetName, isRequired, fallbackPath);

    /// <summary>Calls back once the picture is decoded, or at once with null if it is missing.</summary>
    public void LoadSpriteAsync(string bundle, string assetName, Action<Picture?> onLoaded)
    {
        if (LoadGenericAsset<Picture>(bundle, assetName) is { } picture)
            picture.Prepare().ThenOnMain(_ => onLoaded(picture));
        else
            onLoaded(null);
    }

    /// <summary>The parts of a picture sheet.</summary>
    public IReadOnlyList<Picture>? LoadSprites(string bundle, string sheet)
    {
        var parts = LoadGenericAsset<IReadOnlyList<Picture>>(bundle, sheet);
        parts?.FirstOrDefault()?.Prepare();
        return parts;
    }

    /// <summary>Frees the decoded pixels of a bundle's pictures; for when its screen closes. They stay usable.</summary>
    public void ReleasePictures(string bundle)
    {
        foreach (var name in Forms(bundle))
            GetAssetBundle(name)?.ReleasePictures();
    }

    public string? LoadIapData() => LoadTextAsset(BundleType.Data, "IapData") ?? Resources.Bundle.Text("Data/IapData");

    public virtual TestedAssetOverrides? LoadTestAssetOverrides(bool isRequired = false, string? fallbackPath = null)
    {
        var text = LoadTextAsset(BundleType.Databases, TestedAssetOverrides.AssetName, isRequired, fallbackPath);
        var overrides = Parse<TestedAssetOverrides>(text);
        overrides?.RefreshCaching();
        return overrides;
    }

    // The on-demand form hides the "_p1" form, even where it lacks the asset.
    internal TAsset? FindAsset<TAsset>(string bundle, string assetName)
        where TAsset : class =>
        Read<TAsset>(GetAssetBundle(bundle + BUNDLE_SUFFIX_ONDEMAND) ?? GetAssetBundle(bundle + BUNDLE_SUFFIX_P1), assetName)
        ?? Read<TAsset>(GetAssetBundle(bundle), assetName);

    static TAsset? Read<TAsset>(Bundle? bundle, string name)
        where TAsset : class =>
        bundle is null ? null
        : typeof(TAsset) == typeof(string) ? bundle.Text(name) as TAsset
        : typeof(TAsset) == typeof(Picture) ? bundle.Picture(name) as TAsset
        : typeof(TAsset) == typeof(IReadOnlyList<Picture>) ? bundle.Pictures(name) as TAsset
        : typeof(TAsset) == typeof(SoundClip) ? bundle.Sound(name) as TAsset
        : bundle.Bytes(name) as TAsset;

    static TRecord? Parse<TRecord>(string? text)
    {
        try
        {
            return Json.Read<TRecord>(text);
        }
        catch (JsonException e)
        {
            Log.Error($"[AssetManager] The {typeof(TRecord).Name} are malformed", e);
            return default;
        }
    }

    TAsset? TestOverride<TAsset>(string assetName)
        where TAsset : class =>
        remoteAssetBundles.catalog?.BuildType == BuildType.TestedCombined && assetName != TestedAssetOverrides.AssetName
            ? TestedAssetOverrides.Instance?.GetOverride<TAsset>(assetName)
            : null;

    void HandleCriticalAssetFailure(string bundle, string assetName)
    {
        Log.Error($"CRITICAL ERROR: Required asset {assetName} from bundle {bundle} failed to load and fallback also failed!");
        BlockAllSaves = true;
        if (!criticalErrorDialogShown)
            Popups.ContentMissing();
        criticalErrorDialogShown = true;
    }
}
