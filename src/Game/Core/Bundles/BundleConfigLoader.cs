using System.Text.Json;

namespace Kestrane.Game.Core.Bundles;

/// <summary>
/// Loads a feature's JSON configuration from its bundle, waits for the bundle if need be, and falls back to a default.
/// </summary>
/// <remarks>One loader serves one record: it is cached whatever name is asked for, and only the last request waits.</remarks>
public sealed class BundleConfigLoader<T>
    where T : class
{
    static readonly string tag = $"[BundleConfigLoader<{typeof(T).Name}>]";

    Request? pending;

    public T? CachedConfig { get; private set; }

    public void ClearCache() => CachedConfig = null;

    /// <summary>Hands over the record, now or when its bundle has come; otherwise the default, or null without one.</summary>
    public void LoadConfig(string bundleName, string assetName, Action<T?>? onLoaded, Func<T?>? defaultFactory = null)
    {
        var request = new Request(bundleName, assetName, onLoaded, defaultFactory);
        if (string.IsNullOrEmpty(bundleName) || string.IsNullOrEmpty(assetName))
        {
            Log.Error($"{tag} bundleName and assetName are required");
            onLoaded?.Invoke(Default(request));
        }
        else if (CachedConfig is not null || !AssetManager.Available || AssetManager.Instance.HasLoadedBundle(bundleName))
        {
            Deliver(request);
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

    static T? Default(Request request)
    {
        try
        {
            return request.DefaultFactory?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error($"{tag} defaultFactory threw: {e.Message}");
            return null;
        }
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
        Deliver(request);
    }

    void Deliver(Request request)
    {
        try
        {
            CachedConfig ??= Json.Read<T>(AssetManager.Instance.LoadTextAsset(request.BundleName, request.AssetName));
        }
        catch (Exception e) when (e is JsonException or FieldAccessException)
        {
            Log.Warning($"{tag} LoadConfig failed for '{request.BundleName}/{request.AssetName}': {e.Message}");
        }
        request.OnLoaded?.Invoke(CachedConfig ?? Default(request));
    }

    sealed record Request(string BundleName, string AssetName, Action<T?>? OnLoaded, Func<T?>? DefaultFactory);
}
