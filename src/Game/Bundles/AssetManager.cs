using Kestrane.Game.Foundation;
using Kestrane.Game.Startup;

namespace Kestrane.Game.Bundles;

/// <summary>Loads the content that does not come with the program. So far there is none, and nothing to wait for.</summary>
public sealed class AssetManager : StrictSingleton<AssetManager>
{
    /// <summary>Whether everything is there that the start waits for.</summary>
    public static bool AssetBundlesReady() => Available && QVGameManager.Instance.LoadingStage >= LoadingStage.AssetBundleInit;
}
