using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Ads;

/// <summary>Keeps one ad ready. When the service has none it is asked again, less and less often.</summary>
sealed class AdStock(Component owner, Action onLoaded, Action<int> onFailed)
{
    const int MostDoublings = 6;

    bool isLoading;
    int fails;

    public bool IsLoaded { get; private set; }

    public void Load()
    {
        if (IsLoaded || isLoading)
            return;
        isLoading = true;
        AdService.Load().ThenOnMain(Take);
    }

    /// <summary>Hands the ad out; false when there is none.</summary>
    public bool TakeOut()
    {
        var isThere = IsLoaded;
        IsLoaded = false;
        return isThere;
    }

    void Take(Task answer)
    {
        isLoading = false;
        if (answer.Exception is not { } failure)
        {
            (IsLoaded, fails) = (true, 0);
            onLoaded();
            return;
        }
        onFailed(failure.InnerException!.HResult);
        if (fails++ == 0)
            Log.Warning($"[Ads] {failure.InnerException!.Message}");
        var seconds = Math.Pow(2, Math.Min(fails, MostDoublings));
        owner.Schedule(Math.Min(seconds, QVGameManager.Instance.MaxAdRefetchDelay), Load);
    }
}
