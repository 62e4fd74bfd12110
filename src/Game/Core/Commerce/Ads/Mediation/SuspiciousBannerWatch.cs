/*
 * Remembers the last loaded banner, its load time and whether it was clicked. The listener feeds
 * it loads and clicks and asks for a check when the game pauses. A pause soon after an unclicked
 * load is logged as an error with the banner's details.
 */
using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>Notices a banner that seems to send the player out of the game without a click.</summary>
sealed class SuspiciousBannerWatch
{
    const double SuspiciousRedirectWindow = 2;

    AdInfo? banner;
    double loadTime;
    bool wasClicked;

    double SecondsSinceLoad => Time.SinceStart - loadTime;

    public void NoteLoad(AdInfo ad) => (banner, loadTime, wasClicked) = (ad, Time.SinceStart, false);

    public void NoteClick() => wasClicked = true;

    public void CheckForSuspiciousBannerRedirect()
    {
        // A banner loaded at 100.0 seconds is reported for a pause at 101.5, but not at 102.0, as
        // the limit itself is excluded.
        if (banner is not null && !wasClicked && SecondsSinceLoad < SuspiciousRedirectWindow)
            LogSuspiciousBanner(banner);
    }

    public void LogCurrentBannerInfo()
    {
        if (banner is null)
            Log.Warning("[BANNER DEBUG] No banner has been loaded yet.");
        else
            LogSuspiciousBanner(banner);
    }

    void LogSuspiciousBanner(AdInfo ad) =>
        FirebaseLog.Error(
            $"""
            [SUSPICIOUS BANNER] Auto-redirect detected!
            User ID: {QVUniqueID.GetUID()}
            Network: {ad.NetworkName}
            Creative ID: {ad.CreativeIdentifier}
            DSP: {ad.DspName}
            Placement: {ad.NetworkPlacement}
            Ad Unit: {ad.AdUnitIdentifier}
            Time since load: {SecondsSinceLoad:F2}s
            """);
}
