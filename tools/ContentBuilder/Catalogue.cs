using System.Text.Json;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Lists the packed bundles for the game. The name says when a bundle is loaded: "_p1" with the first group, "_ondemand" on
/// request, any other behind the first group. Addresses are relative, so any server can hold the folder.
/// </summary>
static class Catalogue
{
    public static Asset Make(IEnumerable<string> names)
    {
        var bundles = names.Order(StringComparer.Ordinal).Select(name => new
        {
            name,
            bundleUri = name + ".bundle",
            isOnDemand = name.EndsWith("_ondemand"),
            loadPriority = name.EndsWith("_p1") ? 0 : 1,
        });
        var catalogue = new { AndroidBundles = new { manifest = "manifest.bundle", version = "1", bundles } };
        return new("AssetBundles.json", JsonSerializer.SerializeToUtf8Bytes(catalogue));
    }
}
