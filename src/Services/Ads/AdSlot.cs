/*
 * Runs the load that banner and full-screen slots share. Fetch waits for the switch's answer, then
 * raises a failure or hands a new ad to the subclass, which keeps it and raises OnAdLoadedEvent
 * itself. Presenter must be set before a load completes.
 */
namespace Kestrane.Services.Ads;

/// <summary>Loads the ads of one format.</summary>
public abstract class AdSlot(string format)
{
    const double SecondsToLoad = 1;

    bool isLoading;

    public Listeners<AdInfo> OnAdLoadedEvent { get; } = new();

    public Listeners<AdError> OnAdLoadFailedEvent { get; } = new();

    public Listeners<AdInfo> OnAdClickedEvent { get; } = new();

    public Listeners<AdInfo> OnAdRevenuePaidEvent { get; } = new();

    internal IAdPresenter Presenter { get; set; } = null!;

    private protected static AdSwitch Switch => LocalServices.Current.Ads;

    private protected void Fetch(string adUnit, Action<AdInfo> loaded)
    {
        // A call during a load is dropped together with its callback.
        if (isLoading)
            return;

        isLoading = true;
        MainThread.Post(Switch.AnswerAfter(SecondsToLoad), _ =>
        {
            // Cleared before the outcome is told, so that a listener can start the next load at
            // once.
            isLoading = false;
            if (Obstacle() is { } error)
                OnAdLoadFailedEvent.Raise(error);
            else
                loaded(new(adUnit, format, Presenter.PickCreative(), Switch.RevenueOf(format)));
        });
    }

    private protected void CountImpression(AdInfo ad)
    {
        ServiceRecords.Add("ads", format, ("creative", ad.CreativeIdentifier), ("revenue", ad.Revenue));
        OnAdRevenuePaidEvent.Raise(ad);
    }

    private protected void Click(AdInfo ad) => MainThread.Post(() => OnAdClickedEvent.Raise(ad));

    /// <summary>
    /// The first match wins. With a FillRate of 0.25, a draw of 0.6 gives NoFill and 0.1 gives
    /// null.
    /// </summary>
    static AdError? Obstacle() =>
        LocalServices.Current.Offline ? AdError.NoNetwork
        : Switch.Fails || Switch.LoadsFail ? AdError.LoadFailed
        : Rng.Effects.Unit() >= Switch.FillRate ? AdError.NoFill
        : null;
}
