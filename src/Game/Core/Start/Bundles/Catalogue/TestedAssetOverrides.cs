using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>The assets that experiments replace in a combined test build: "TestAssets" of the bundle "databases".</summary>
public sealed class TestedAssetOverrides
{
    public const string AssetName = "TestAssets";

    public List<string> highPriorityAssets = [];
    public AssetOverride[] activeTests = [];

    static readonly PerGame<TestedAssetOverrides?> instance = new(() => null);

    ILookup<string, AssetOverride>? overriddenAssets;

    /// <summary>Null until its bundle is loaded.</summary>
    public static TestedAssetOverrides? Instance =>
        instance.Value ??= AssetManager.Available ? AssetManager.Instance.LoadTestAssetOverrides() : null;

    public void RefreshCaching() =>
        overriddenAssets = activeTests.ToLookup(test => Path.GetFileNameWithoutExtension(test.assetPathToOverride));

    /// <summary>The replacement of an asset for this player; null when none of their experiments replaces it.</summary>
    public T? GetOverride<T>(string assetName)
        where T : class =>
        QVGameManager.Available && overriddenAssets?[assetName].FirstOrDefault(test => test.IsActive) is { } found
            ? AssetManager.Instance.FindAsset<T>(AssetManager.GetBundleName(BundleType.Databases), found.overrideAsset)
            : null;

    /// <param name="experimentName">The experiment that decides.</param>
    /// <param name="variant">The value that it must have.</param>
    /// <param name="assetPathToOverride">The asset that is replaced.</param>
    /// <param name="overrideAsset">The name of the replacement in the bundle "databases".</param>
    public sealed record AssetOverride(
        string experimentName = "", int variant = 0, string assetPathToOverride = "", string overrideAsset = "")
    {
        internal bool IsActive => variant == QVGameManager.Instance.GetExperimentValue(experimentName);
    }
}
