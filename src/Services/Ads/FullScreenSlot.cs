namespace Kestrane.Services.Ads;

/// <summary>Interstitials or rewarded ads. Each accepted show ends in exactly one event: hidden, or display failed.</summary>
public sealed class FullScreenSlot(string format) : AdSlot(format)
{
    AdInfo? ready;

    public Listeners<AdInfo> OnAdDisplayedEvent { get; } = new();

    public Listeners<AdError> OnAdDisplayFailedEvent { get; } = new();

    /// <summary>Raised when the ad tells the player so; it is still open then.</summary>
    public Listeners<AdInfo> OnAdReceivedRewardEvent { get; } = new();

    public Listeners<AdInfo> OnAdHiddenEvent { get; } = new();

    public bool IsReady => ready is not null;

    public void Load(string adUnit)
    {
        if (!IsReady)
            Fetch(adUnit, ad => OnAdLoadedEvent.Raise(ready = ad));
    }

    public void Show()
    {
        var ad = ready;
        ready = null;
        MainThread.Post(() =>
        {
            if (ad is null || Switch.DisplaysFail || !Log.Guard("[Ads]", () => Present(ad)))
            {
                OnAdDisplayFailedEvent.Raise(AdError.DisplayFailed);
                return;
            }

            OnAdDisplayedEvent.Raise(ad);
            CountImpression(ad);
        });
    }

    void Present(AdInfo ad) =>
        Presenter.ShowFullScreen(ad, () => Click(ad), () => Reward(ad), () => MainThread.Post(() => OnAdHiddenEvent.Raise(ad)));

    void Reward(AdInfo ad)
    {
        if (ad.AdFormat == AdInfo.Rewarded)
            OnAdReceivedRewardEvent.Raise(ad);
    }
}
