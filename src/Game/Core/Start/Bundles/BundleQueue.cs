using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles;

/// <summary>What waits for its bundle, like a window that the player opened before its pictures were there.</summary>
public static class BundleQueue
{
    static readonly PerGame<List<Entry>> waiting = new(() => []);

    /// <summary>
    /// Puts an action off until its bundle is there; false if it is there already. Put off again meanwhile, it still runs once.
    /// </summary>
    /// <param name="action">Runs when the bundle has come: later or never.</param>
    /// <param name="area">Where its log lines belong.</param>
    /// <param name="bundle">The bundle's name, for the log.</param>
    /// <param name="isReady">Whether the bundle is there.</param>
    /// <param name="request">Fetches a bundle that does not come by itself. When it answers no, the action is dropped.</param>
    /// <param name="isWindow">Whether it opens a window, and so waits until the player is free, too.</param>
    public static bool PutOff(
        Action action, string area, string bundle, Func<bool> isReady, Action<Action<bool>>? request = null, bool isWindow = true)
    {
        waiting.Value.RemoveAll(entry => entry.Action == action);
        if (isReady())
            return false;
        if (!AssetManager.Available)
        {
            Log.Warning($"{area} Cannot queue open yet because AssetManager is unavailable. bundle='{bundle}'");
            return true;
        }

        Log.Info($"{area} Waiting for bundle load. bundle='{bundle}'");
        var entry = new Entry(action, area, isReady, isWindow);
        waiting.Value.Add(entry);
        AssetManager.Instance.OnBundleLoadedByName.Remove(RunReady);
        AssetManager.Instance.OnBundleLoadedByName.Add(RunReady);
        request?.Invoke(isLoaded =>
        {
            if (!isLoaded && waiting.Value.Remove(entry))
                Log.Warning($"{area} Open canceled because bundle failed to load. bundle='{bundle}'");
        });
        return true;
    }

    static void RunReady(string loaded)
    {
        foreach (var entry in waiting.Value.Where(entry => entry.IsReady()).ToList())
        {
            waiting.Value.Remove(entry);
            Log.Info($"{entry.Area} Observed bundle load '{loaded}'. ready=True, pendingOpen=True");
            if (entry.IsWindow)
                Attention.WhenFree(QVGameManager.Instance, entry.Action);
            else
                Log.Guard(entry.Area, entry.Action);
        }
    }

    sealed record Entry(Action Action, string Area, Func<bool> IsReady, bool IsWindow);
}
