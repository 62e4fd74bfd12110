/*
 * Offers bundle information and actions in the debug console, each member passing straight to
 * AssetManager or, for the level pack, to OnDemandPackManager.
 */
using Kestrane.Game.Core.Start.Bundles.Packs;

namespace Kestrane.Game.Core.Start.Bundles;

/// <summary>Console options for bundles.</summary>
static class BundleOptions
{
    const string Group = "Bundles";

    [DebugOption(Group)]
    static string Version => AssetManager.BundleVersion();

    /// <summary>
    /// Gives 0 while there is no AssetManager, so that showing the value does not reach for
    /// Instance too early.
    /// </summary>
    [DebugOption(Group)]
    static int Loaded => AssetManager.Available ? AssetManager.Instance.LoadedBundles.Count() : 0;

    [DebugOption(Group, "Log loaded bundles")]
    static void LogLoaded() => Log.Info($"[AssetManager] Loaded: {string.Join(", ", AssetManager.Instance.LoadedBundles)}");

    [DebugOption(Group, "Clear download cache")]
    static void ClearCache() => AssetManager.ClearCache();

    [DebugOption(Group, "Request level pack 1")]
    static void RequestPack() => OnDemandPackManager.DownloadLevelPackBundles(1);
}
