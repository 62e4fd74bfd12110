namespace Kestrane.Services.Ads;

/// <summary>The banner. Once created it loads a new ad every half minute by itself, also after a failure.</summary>
public sealed class BannerSlot() : AdSlot(AdInfo.Banner)
{
    const double SecondsToRefresh = 30;

    string? adUnit;
    AdInfo? ad;
    bool isWanted;
    bool isRefreshDue;

    public float HeightInPixels => Presenter.BannerHeight;

    public void Create(string adUnit)
    {
        if (this.adUnit is not null)
            return;

        this.adUnit = adUnit;
        Refresh();
    }

    public void SetVisible(bool isVisible)
    {
        isWanted = isVisible;
        if (isVisible && ad is { } shown)
            Presenter.ShowBanner(shown, () => Click(shown));
        else
            Presenter.HideBanner();
    }

    public void Destroy()
    {
        (adUnit, ad) = (null, null);
        SetVisible(false);
    }

    void Refresh()
    {
        if (adUnit is null)
            return;

        // A hidden banner earns nothing, so the loaded one is kept instead of refreshed.
        if (ad is null || isWanted)
            Fetch(adUnit, Take);
        if (isRefreshDue)
            return;

        isRefreshDue = true;
        MainThread.Post(Switch.AnswerAfter(SecondsToRefresh), _ =>
        {
            isRefreshDue = false;
            Refresh();
        });
    }

    void Take(AdInfo loaded)
    {
        if (adUnit is null)
            return;

        ad = loaded;
        OnAdLoadedEvent.Raise(loaded);
        SetVisible(isWanted);
        CountImpression(loaded);
    }
}
