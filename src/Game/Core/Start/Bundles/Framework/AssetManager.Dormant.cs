/*
 * Offers direct questions about the loaded bundles and the catalogue, and short forms of the asset
 * loaders with the bundle, and sometimes the asset, already chosen. LoadAssetBundle differs from
 * the rest: it can open an embedded file and pass it to Register.
 */
namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <content>Questions and loaders that the game does not use.</content>
public abstract partial class AssetManager<T>
{
    public bool AnyBundlesLoaded() => !assetBundles.IsEmpty;

    /// <summary>
    /// Every string contains the empty one, so without this case an empty text would count the
    /// whole catalogue.
    /// </summary>
    public int CountRemoteBundles(string nameContains) =>
        nameContains == "" ? 0 : remoteAssetBundles.bundles.Count(entry => entry.name.Contains(nameContains));

    public ContentHash GetLocalHash(string bundleName) => remoteAssetBundles.Find(bundleName)?.Hash ?? default;

    /// <summary>Loads the embedded copy of a bundle, whatever the catalogue says.</summary>
    public Bundle? LoadAssetBundle(string bundle)
    {
        // The name is checked before it becomes part of a file path. A bundle that is already
        // registered is not opened again.
        if (!assetBundles.ContainsKey(bundle) && Bundle.IsValidName(bundle) && embeddedBundles.Load(bundle) is { } loaded)
            Register(new() { name = bundle }, loaded);
        return GetAssetBundle(bundle);
    }

    /// <summary>A picture from the built-in resources.</summary>
    public static Picture? GetSprite(string path) => Resources.Bundle.Picture(path);

    public bool TryLoadGenericAsset<TAsset>(
        string bundle, string assetName, out TAsset? asset, bool isRequired = false, string? fallbackPath = null)
        where TAsset : class =>
        (asset = LoadGenericAsset<TAsset>(bundle, assetName, isRequired, fallbackPath)) is not null;

    public string? LoadRecommendedDeckData() => LoadTextAsset(BundleType.Data, "RecommendedDeckData");

    public string? LoadLocalizationXML(string name) => LoadTextAsset(BundleType.Localization, name);

    /// <summary>
    /// Malformed text is logged by Parse and gives null; the fallback covers a missing text only.
    /// </summary>
    public LocalizationSettings? LoadLocalizationSettings(bool isRequired = false, string? fallbackPath = null) =>
        Parse<LocalizationSettings>(LoadTextAsset(BundleType.Localization, "LocalizationSettings", isRequired, fallbackPath));
}
