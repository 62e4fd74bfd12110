using Kestrane.Game.Core.Levels;

namespace Kestrane.Game.Core.Bundles;

/// <summary>
/// Holds the bundles of content that players need not have from the start. It opens them beside the start; features take
/// their assets by the bundle's name.
/// </summary>
public sealed class AssetManager : StrictSingleton<AssetManager>
{
    /// <summary>The bundle with the levels that follow those of the program itself.</summary>
    public const string DATA_BUNDLE_NAME = "levels_p1";

    const string LEVEL_PATH_EXTENDED = "assets/data/levels/levellist2026_extended.json";
    const string LEVEL_PATH_EXTENDED_ALPHA = "assets/data/levels/levellist2026alphabetic_extended.json";

    static readonly string[] bundleNames = [DATA_BUNDLE_NAME, LocalizationManager.BundleName];

    readonly Dictionary<string, Bundle> assetBundles = [];
    int loading;

    /// <summary>Raised when the bundles that come first are there.</summary>
    public Listeners OnP1BundlesLoaded { get; } = new();

    /// <summary>Raised when all bundles of the start are there, or known to be missing.</summary>
    public Listeners OnAssetBundlesLoaded { get; } = new();

    /// <summary>Whether everything is there that the start waits for.</summary>
    public static bool AssetBundlesReady() => Available && !Instance.BundlesLoading();

    /// <summary>The version of the bundles, which is the game's own as long as they come with it.</summary>
    public static string BundleVersion() => AssetBundlesReady() ? GameInstance.Current.Options.Version : "Undefined";

    public bool BundlesLoading() => loading > 0;

    /// <summary>Whether a bundle is not there that a whole game needs. Texts have come with the program as well.</summary>
    public bool IsBundleMissing => !HasExtendedLevels();

    /// <summary>The bundle of this name, if it is loaded.</summary>
    public Bundle? GetAssetBundle(string name) => assetBundles.GetValueOrDefault(name);

    public bool HasExtendedLevels() => assetBundles.ContainsKey(DATA_BUNDLE_NAME);

    /// <summary>Reads the further levels; null while their bundle is not there. It takes a while, and any thread may do it.</summary>
    public GameLevel[]? LoadExtendedLevels(bool alphabeticSort) =>
        GetAssetBundle(DATA_BUNDLE_NAME)?.Text(alphabeticSort ? LEVEL_PATH_EXTENDED_ALPHA : LEVEL_PATH_EXTENDED) is { } list
            ? JsonArray.GetJsonArray<GameLevel>(list)
            : null;

    /// <summary>Opens the bundles of the start that are not there.</summary>
    public void Init()
    {
        string[] missing = [.. bundleNames.Except(assetBundles.Keys)];
        loading = missing.Length;
        foreach (var name in missing)
            Task.Run(() => Bundle.Open(Path.Combine(Game.Options.ContentFolder, name + ".bundle"))).ThenOnMain(Take);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Init();
    }

    protected override void OnStart()
    {
        base.OnStart();
        OnAssetBundlesLoaded.Add(InitializeLocalization, this);
    }

    void Take(Task<Bundle> opening)
    {
        if (opening.IsCompletedSuccessfully)
            assetBundles[opening.Result.Name] = opening.Result;
        else
            Log.Error("[AssetManager] A bundle is missing", opening.Exception!.InnerException);
        if (--loading > 0)
            return;
        OnP1BundlesLoaded.Raise();
        OnAssetBundlesLoaded.Raise();
    }

    void InitializeLocalization() => LocalizationManager.InitializeFromBundles(GetAssetBundle(LocalizationManager.BundleName));
}
