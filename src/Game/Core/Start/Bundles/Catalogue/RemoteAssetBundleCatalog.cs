namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>The bundle catalogue as remote config sends it. Every build reads <see cref="AndroidBundles"/>.</summary>
public sealed record RemoteAssetBundleCatalog(
    BuildType BuildType = BuildType.Normal,
    RemoteAssetBundleData? AndroidBundles = null,
    RemoteAssetBundleData? IOSBundles = null,
    RemoteAssetBundleData? WindowsBundles = null,
    RemoteAssetBundleData? MacBundles = null,
    RemoteAssetBundleData? LinuxBundles = null);
