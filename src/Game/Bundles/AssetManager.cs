using Kestrane.Game.Foundation;
using Kestrane.Game.Startup;

namespace Kestrane.Game.Bundles;

/// <summary>Loads the content that does not come with the program. So far there is none, and nothing to wait for.</summary>
public sealed class AssetManager : StrictSingleton<AssetManager>
{
    /// <summary>Raised when what the game cannot start without is there.</summary>
    public static readonly Signal OnP1BundlesLoaded = new();

    /// <summary>Raised when everything is there.</summary>
    public static readonly Signal OnAssetBundlesLoaded = new();

    bool isReady;

    public static bool AssetBundlesReady() => Available && Instance.isReady;

    protected override void OnUpdate()
    {
        if (isReady || QVGameManager.Instance.LoadingStage != LoadingStage.AssetBundleInit)
            return;
        isReady = true;
        OnP1BundlesLoaded.Raise();
        OnAssetBundlesLoaded.Raise();
    }
}
