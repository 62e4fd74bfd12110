using System.Text.Json;

namespace Kestrane.Game.Core.Start.Bundles;

/// <summary>
/// Loads a feature's JSON configuration from its bundle, waits for the bundle if need be, and falls back to a default.
/// </summary>
/// <remarks>One loader serves one record: the cache ignores the asset name, and only the latest request is kept.</remarks>
public sealed class BundleConfigLoader<T>
    where T : class
{
    static readonly string tag = $"[BundleConfigLoader<{typeof(T).Name}>]";

    Request? pending;

    public T? CachedConfig { get; private set; }

    public void ClearCache() => CachedConfig = null;

    /// <summary>Calls back with the record once its bundle is loaded; on failure with the default, which may be null.</summary>
    public void LoadConfig(string bundleName, string assetName, Action<T?>? onLoaded, Func<T?>? defaultFactory = null)
    {
        var request = new Request(bundleName, assetName, onLoaded, defaultFactory);
        if (string.IsNullOrEmpty(bundleName) || string.IsNullOrEmpty(assetName))
        {
            Log.Error($"{tag} bundleName and assetName are required");
            InvokeWithFallback(request);
        }
        else if (CachedConfig is not null || !AssetManager.Available || AssetManager.Instance.HasLoadedBundle(bundleName))
        {
            Deliver(request, "LoadConfig");
        }
        else
        {
            UnsubscribeBundleListener();
            pending = request;
            AssetManager.Instance.OnBundleLoadedByName.Add(OnBundleLoadedByName);
            AssetManager.Instance.OnAssetBundlesLoaded.Add(OnAssetBundlesLoaded);
        }
    }

    public void UnsubscribeBundleListener()
    {
        pending = null;
        if (!AssetManager.Available)
            return;
        AssetManager.Instance.OnBundleLoadedByName.Remove(OnBundleLoadedByName);
        AssetManager.Instance.OnAssetBundlesLoaded.Remove(OnAssetBundlesLoaded);
    }

    static void InvokeWithFallback(Request request)
    {
        T? fallback = null;
        try
        {
            fallback = request.DefaultFactory?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error($"{tag} defaultFactory threw: {e.Message}");
        }

        request.OnLoaded?.Invoke(fallback);
    }

    // Bundles of the first group and of an offline start are not announced by name.
    void OnAssetBundlesLoaded()
    {
        if (pending is { BundleName: var name } && AssetManager.Instance.HasLoadedBundle(name))
            OnBundleLoadedByName(name);
    }

    void OnBundleLoadedByName(string bundleName)
    {
        if (pending is not { } request || AssetManager.StripBundleSuffix(bundleName) != request.BundleName)
            return;
        UnsubscribeBundleListener();
        Deliver(request, "async load");
    }

    void Deliver(Request request, string operation)
    {
        try
        {
            if (CachedConfig is null)
                ParseAndCache(AssetManager.Instance.LoadTextAsset(request.BundleName, request.AssetName));
        }
        catch (Exception e) when (e is JsonException or FieldAccessException)
        {
            Log.Warning($"{tag} {operation} failed for '{request.BundleName}/{request.AssetName}': {e.Message}");
        }

        if (CachedConfig is null)
            InvokeWithFallback(request);
        else
            request.OnLoaded?.Invoke(CachedConfig);
    }

    void ParseAndCache(string? json) => CachedConfig = Json.Read<T>(json);

    sealed record Request(string BundleName, string AssetName, Action<T?>? OnLoaded, Func<T?>? DefaultFactory);
}
