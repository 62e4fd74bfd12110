using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Dormant.Core.Start.Bundles.Packs;

namespace Kestrane.Game.Dormant.Core.Start.Bundles;

/// <summary>Lets testers run the migration of players from before the packs.</summary>
static class BundleOptions
{
    [DebugOption("Bundles", "Run pack migration")]
    static void Migrate() => MandatoryPacks.RegisterMandatoryBundles(AssetManager.Instance);
}
