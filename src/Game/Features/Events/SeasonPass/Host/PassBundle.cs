/*
 * Requests the pass's on-demand bundle and reads texts and pictures from it. Callers that can wait
 * hand their action to WhenReady, which leaves the waiting to BundleQueue and requests the
 * download through this class. The readers do not wait: before the bundle is loaded they return
 * null.
 */
using System.Text.Json;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The on-demand bundle with the pass's configuration, its tiers and its pictures.</summary>
public static class PassBundle
{
    public const string Name = "battle_pass_kestrane";

    /// <summary>
    /// Keeps the request message to one log line per game; it does not hold back further requests.
    /// </summary>
    static readonly PerGame<bool> wasRequested = new(() => false);

    public static bool IsSharedAssetBundleReady =>
        AssetManager.Available && AssetManager.Instance.HasLoadedBundle(Name, isOnDemand: true);

    public static void EnsureSharedAssetBundleRequested()
    {
        if (!AssetManager.Available || IsSharedAssetBundleReady)
            return;
        if (!wasRequested.Value)
            Log.Info($"[KestraneBattlePass] Requesting on-demand bundle '{Name}'.");
        wasRequested.Value = true;
        // Runs at each call until the bundle is loaded, so calling again retries a failed
        // download.
        AssetManager.Instance.TryLoadOnDemandBundle(Name, success =>
            Log.Info(
                $"[KestraneBattlePass] On-demand bundle request completed. bundle='{Name}', success={success}, "
                + $"ready={IsSharedAssetBundleReady}"));
    }

    /// <summary>Runs an action once when the bundle is there: at once, later or never.</summary>
    public static void WhenReady(Action action, bool isWindow = false)
    {
        // When the queue does not put the action off, it is run here at once.
        if (!BundleQueue.PutOff(
            action, "[KestraneBattlePass]", Name, () => IsSharedAssetBundleReady, _ => EnsureSharedAssetBundleRequested(), isWindow))
            action();
    }

    /// <summary>Null when the text is missing or broken.</summary>
    public static T? Read<T>(string asset)
        where T : class
    {
        try
        {
            // A bundle that is not loaded gives null without a warning, unlike broken JSON, which
            // is logged below.
            return IsSharedAssetBundleReady ? Json.Read<T>(AssetManager.Instance.LoadTextAsset(Name, asset)) : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"[KestraneBattlePass] Failed to parse {asset}.json: {e.Message}");
            return null;
        }
    }

    public static Picture? LoadBundledUiSprite(string assetName)
    {
        // A missing picture is logged and returned as null, so callers need to handle null.
        var sprite = IsSharedAssetBundleReady ? AssetManager.Instance.LoadSprite(Name, assetName) : null;
        if (sprite is null)
        {
            Log.Warning($"[KestraneBattlePass] Failed to load UI sprite '{assetName}' from bundle='{Name}'. "
                + $"ready={IsSharedAssetBundleReady}");
        }
        return sprite;
    }

    public static void ReleasePictures()
    {
        // Without a loaded bundle there is nothing to release, and AssetManager may not be
        // available.
        if (IsSharedAssetBundleReady)
            AssetManager.Instance.ReleasePictures(Name);
    }
}
