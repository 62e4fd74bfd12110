using Kestrane.Game.Core.Bundles.Framework;
using Kestrane.Game.Core.Levels;

namespace Kestrane.Game.Core.Bundles;

/// <summary>This game's bundle manager. It adds the levels that follow those of the program itself.</summary>
public sealed class AssetManager : AssetManager<AssetManager>
{
    public const string DATA_BUNDLE_NAME = "levels_p1";

    const string LEVEL_PATH_EXTENDED = "assets/data/levels/levellist2026_extended.json";
    const string LEVEL_PATH_EXTENDED_ALPHA = "assets/data/levels/levellist2026alphabetic_extended.json";

    /// <summary>Here the data lie with the levels. The shared loaders go on looking in "data".</summary>
    public static new string GetBundleName(BundleType bundleType) =>
        bundleType == BundleType.Data ? DATA_BUNDLE_NAME : AssetManager<AssetManager>.GetBundleName(bundleType);

    public bool HasExtendedLevels() => GetAssetBundle(DATA_BUNDLE_NAME) is not null;

    /// <summary>
    /// Reads the further levels; null while their bundle is not there. It takes a while, and any thread may do it.
    /// </summary>
    public GameLevel[]? LoadExtendedLevels(bool alphabeticSort) =>
        GetAssetBundle(DATA_BUNDLE_NAME)?.Text(alphabeticSort ? LEVEL_PATH_EXTENDED_ALPHA : LEVEL_PATH_EXTENDED) is { } list
            ? JsonArray.GetJsonArray<GameLevel>(list)
            : null;
}
