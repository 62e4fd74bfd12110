namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>One platform's section of the catalogue.</summary>
public sealed class RemoteAssetBundleData
{
    /// <summary>The URL of the bundle that lists the hashes of all others.</summary>
    public string? manifest;

    public string? version;
    public bool skipValidCheck;
    public List<RemoteAssetBundle>? bundles;

    /// <summary>A failed request whose URL has this prefix is retried at <see cref="mirrorBase"/>.</summary>
    public string? mirrorPrimaryBase;

    public string? mirrorBase;
}
