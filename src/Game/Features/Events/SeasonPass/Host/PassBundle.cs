using System.Text.Json;
using Kestrane.Game.Core.Bundles;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The on-demand bundle with the pass's configuration, its tiers and its pictures.</summary>
public static class PassBundle
{
    public const string Name = "battle_pass_kestrane";

    public static bool IsReady => AssetManager.Available && AssetManager.Instance.HasLoadedBundle(Name, isOnDemand: true);

    public static void Request()
    {
        if (!AssetManager.Available || IsReady)
            return;
        Log.Info($"[KestraneBattlePass] Requesting on-demand bundle '{Name}'.");
        AssetManager.Instance.TryLoadOnDemandBundle(Name, success =>
            Log.Info(
                $"[KestraneBattlePass] On-demand bundle request completed. bundle='{Name}', success={success}, ready={IsReady}"));
    }

    /// <summary>Asks for the bundle, and runs an action once when it is there: at once, later or never.</summary>
    public static void WhenReady(Action action)
    {
        Request();
        if (IsReady)
            action();
        else if (AssetManager.Available)
            AssetManager.Instance.OnBundleLoadedByName.Add(OnLoaded);

        void OnLoaded(string bundle)
        {
            if (AssetManager.StripBundleSuffix(bundle) != Name)
                return;
            AssetManager.Instance.OnBundleLoadedByName.Remove(OnLoaded);
            action();
        }
    }

    /// <summary>Null when the text is missing or broken.</summary>
    public static T? Read<T>(string asset)
        where T : class
    {
        try
        {
            return IsReady ? Json.Read<T>(AssetManager.Instance.LoadTextAsset(Name, asset)) : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"[KestraneBattlePass] Failed to parse {asset}.json: {e.Message}");
            return null;
        }
    }

    public static Picture? Sprite(string name) => IsReady ? AssetManager.Instance.LoadSprite(Name, name) : null;

    public static void ReleasePictures()
    {
        if (IsReady)
            AssetManager.Instance.ReleasePictures(Name);
    }
}
