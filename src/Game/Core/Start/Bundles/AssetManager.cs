using System.Text;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Bundles.Framework;

namespace Kestrane.Game.Core.Start.Bundles;

/// <summary>This game's bundle manager. It adds the extended levels, which follow the built-in ones.</summary>
public sealed class AssetManager : AssetManager<AssetManager>
{
    public const string DATA_BUNDLE_NAME = "levels_p1";

    const string LEVEL_PATH_EXTENDED = "assets/data/levels/levellist2026_extended.json";
    const string LEVEL_PATH_EXTENDED_ALPHA = "assets/data/levels/levellist2026alphabetic_extended.json";

    /// <summary>This game keeps its data in the levels bundle. The shared loaders still look in "data".</summary>
    public static new string GetBundleName(BundleType bundleType) =>
        bundleType == BundleType.Data ? DATA_BUNDLE_NAME : AssetManager<AssetManager>.GetBundleName(bundleType);

    public bool HasExtendedLevels() => GetAssetBundle(DATA_BUNDLE_NAME) is not null;

    /// <summary>
    /// Reads the extended levels; null until their bundle is loaded. Throws if they are damaged. Slow, and safe on any thread.
    /// </summary>
    public GameLevel[]? LoadExtendedLevels(bool alphabeticSort)
    {
        var (bundle, path) = (GetAssetBundle(DATA_BUNDLE_NAME), alphabeticSort ? LEVEL_PATH_EXTENDED_ALPHA : LEVEL_PATH_EXTENDED);
        return bundle?.Share(path, AssetKind.Text, Read)
            ?? (bundle?.Has(path) == true ? throw new InvalidDataException($"'{path}' is damaged.") : null);

        static GameLevel[] Read(byte[] list) => JsonArray.GetJsonArray<GameLevel>(Encoding.UTF8.GetString(list));
    }
}
