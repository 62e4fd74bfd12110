namespace Kestrane.Services.Ads;

/// <summary>
/// The mediation service. Its only network is the house network, which shows the publisher's own posters. Every event comes on a
/// later frame than the call that causes it.
/// </summary>
public sealed class AdService
{
    const double SecondsToInitialize = 0.5;

    static readonly PerGame<AdService> current = new(() => new());

    bool isStarting;

    public static AdService Current => current.Value;

    public bool IsInitialized { get; private set; }

    public Listeners OnSdkInitializedEvent { get; } = new();

    public BannerSlot Banner { get; } = new();

    public FullScreenSlot Interstitial { get; } = new(AdInfo.Interstitial);

    public FullScreenSlot Rewarded { get; } = new(AdInfo.Rewarded);

    /// <summary>Starts the service, with or without a network; without one the loads fail.</summary>
    /// <param name="sdkKey">Identifies the publisher.</param>
    /// <param name="presenter">Draws the ads.</param>
    public void InitializeSdk(string sdkKey, IAdPresenter presenter)
    {
        if (isStarting)
            return;

        isStarting = true;
        Banner.Presenter = Interstitial.Presenter = Rewarded.Presenter = presenter;
        MainThread.Post(LocalServices.Current.Ads.AnswerAfter(SecondsToInitialize), _ =>
        {
            IsInitialized = true;
            ServiceRecords.Add("ads", "Initialized", ("has_key", sdkKey.Length > 0));
            OnSdkInitializedEvent.Raise();
        });
    }
}
