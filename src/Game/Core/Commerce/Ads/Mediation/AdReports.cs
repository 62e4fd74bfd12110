/*
 * Turns the ad events of ApplovinMaxAdEventListener into report records. BeginSession runs once
 * the SDK is up and supplies the session number and attribution id that later impressions carry.
 * ReportImpression handles each paid impression and finally adds its revenue to AdRevenue, while
 * CountBanner batches banners by load and ReportRewardedFill reports a rewarded ad on display.
 * These share the labels in source, which ApplovinMaxController sets just before it shows a
 * rewarded ad and which are cleared after use.
 */
using System.Globalization;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Ads;
using Kestrane.Services.Attribution;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>Reports views, clicks and paid impressions to analytics, attribution and the social platform.</summary>
sealed class AdReports
{
    const string SessionKey = "ad_session_number";
    const string BannerCountKey = "applovinMaxBannerImpressions";
    const string BannerRevenueKey = "applovinMaxBannerRevenue";
    const string Platform = "applovin_max_sdk";
    const int BannersPerReport = 10;

    // What the rewarded ad on screen was asked for.
    PlayerStat source = new();
    int sessionNumber;
    string attributionId = "";

    /// <summary>Halves an id that is too long for one analytics parameter; the second half is the longer one.</summary>
    public static (string First, string Second) SplitIdInHalf(string id) => (id[..(id.Length / 2)], id[(id.Length / 2)..]);

    public static void TrackAdClick(string type, AdInfo ad) =>
        new PlayerStat(useDefaultValues: true)
        {
            counter = ad.NetworkName,
            type = type,
            end_state = Dollars(ad.Revenue),
            ad_type = ad.AdUnitIdentifier,
        }.SendEvent("Ad Click");

    /// <summary>
    /// Call this before impressions arrive, because they carry the number it raises. The
    /// attribution id comes later on the main thread, so early impressions go out with the field's
    /// starting value. Exception is tested first because reading Result of a failed task throws.
    /// </summary>
    public void BeginSession()
    {
        sessionNumber = QVPrefs.Increment(SessionKey);
        _ = GameAdManager.GetDaysSinceInstall(); // The first call fixes the first day.
        AttributionService.GetAdid().ThenOnMain(id => attributionId = id.Exception is null ? id.Result : "");
    }

    /// <summary>
    /// Null means that the caller has no labels, so the fields of an earlier ad cannot leak into
    /// this one.
    /// </summary>
    public void SetSource(PlayerStat? info) => source = info ?? new();

    public void ResetFields() => source = new();

    public void ReportRewardedFill(AdInfo ad)
    {
        // Labelled also copies the source's counter, but the next line overwrites it, so only the
        // game modes and the price of the source reach this event.
        var stat = Labelled();
        (stat.counter, stat.type, stat.type_2, stat.end_state) = ("rewarded_ad_status", "rewarded", ad.NetworkName, "filled");
        stat.SendEvent("Add to Cart");
        ResetFields();
    }

    /// <summary>Banners are too many to report each: every tenth carries the revenue of all ten.</summary>
    public void CountBanner(AdInfo ad)
    {
        // The revenue is added before the count is tested, so the tenth banner's share is in the
        // sum. Ten banners of 0.002 dollars are reported as "0.020000".
        var revenue = QVPrefs.Increment(BannerRevenueKey, (float)ad.Revenue);
        if (QVPrefs.Increment(BannerCountKey) < BannersPerReport)
            return;

        var stat = Labelled();
        (stat.type, stat.type_2) = SplitIdInHalf(ad.CreativeIdentifier);
        (stat.ad_type, stat.end_state) = ("banner", Dollars(revenue));
        (stat.kingdom, stat.boss_info, stat.ad_action) = (ad.NetworkName, ad.DspName, ad.NetworkPlacement);
        stat.SendAdEvent("Ad View");
        ResetFields();
        // Count and sum must be cleared together, or the next report would carry revenue from a
        // different number of banners than ten.
        QVPrefs.SetInt(BannerCountKey, 0);
        QVPrefs.SetFloat(BannerRevenueKey, 0);
    }

    public void ReportImpression(AdInfo ad)
    {
        ApplovinMaxLogger.Write($"OnAdRevenuePaidEvent : {ad.AdUnitIdentifier} : {ad.AdFormat}");
        // Banners are left out because CountBanner sends their view event in batches. The revenue
        // reports below still go out for each of them.
        if (ad.AdFormat != AdInfo.Banner)
            Log.Guard("Exception in SendAdViewEventToFirebase :", () => SendAdViewEventToFirebase(ad));
        // The labels may be cleared only after the view event has read them. For rewarded ads
        // ReportRewardedFill does it.
        if (ad.AdFormat == AdInfo.Interstitial)
            ResetFields();
        Log.Guard("Exception in SendAdRevenueEventToAdjust :", () => SendAdRevenueEventToAdjust(ad));
        Log.Guard("Exception in SendAdRevenueEventToFirebase :", () => SendAdRevenueEventToFirebase(ad));
        Log.Guard("Exception in SendAdRevenueEventToFB :", () => SendAdRevenueEventToFB(ad.Revenue));
        AdRevenue.Add(ad.Revenue);
    }

    static void SendAdRevenueEventToAdjust(AdInfo ad) =>
        ServiceRecords.Add(
            "attribution", "Ad revenue", ("source", Platform), ("revenue", ad.Revenue), ("currency", "USD"),
            ("network", ad.NetworkName), ("unit", ad.AdUnitIdentifier), ("placement", ad.Placement));

    static void SendAdRevenueEventToFB(double revenue) =>
        ServiceRecords.Add("social", "AdImpression", ("value", revenue), ("fb_currency", "USD"));

    /// <summary>
    /// Six decimals keep the tiny revenue of a single ad visible, and the invariant culture keeps
    /// the decimal point on devices that write a comma: 0.0123 becomes "0.012300".
    /// </summary>
    static string Dollars(double revenue) => revenue.ToString("F6", CultureInfo.InvariantCulture);

    PlayerStat Labelled() =>
        new(useDefaultValues: true)
        {
            game_mode = source.game_mode,
            game_mode_2 = source.game_mode_2,
            counter = source.counter,
            price = source.price,
        };

    /// <summary>
    /// Whatever is not an interstitial is labelled rewarded here, which holds only because
    /// ReportImpression keeps banners away.
    /// </summary>
    void SendAdViewEventToFirebase(AdInfo ad)
    {
        var (device, creative) = (SplitIdInHalf(attributionId), SplitIdInHalf(ad.CreativeIdentifier));
        AnalyticsService.Send(
            "view_item_list",
            ("adjust_local_device_id_1", device.First), ("adjust_local_device_id_2", device.Second),
            ("ad_type", ad.AdFormat == AdInfo.Interstitial ? "interstitial" : "rewarded"),
            ("game_mode", source.game_mode ?? ""), ("game_mode_2", source.game_mode_2 ?? ""), ("counter", source.counter ?? ""),
            ("price", source.price), ("end_state", Dollars(ad.Revenue)), ("type", creative.First), ("type_2", creative.Second),
            ("kingdom", ad.NetworkName), ("boss_info", ad.DspName), ("ad_action", ad.NetworkPlacement),
            ("rconfig3", QVGameManager.Rconfig), ("language", QVGameManager.AppLanguage),
            ("app_version", QVGameManager.AppVersion), ("game_id", QVGameManager.AppIdentifier));
    }

    void SendAdRevenueEventToFirebase(AdInfo ad) =>
        AnalyticsService.Send(
            "ad_impression",
            ("ad_platform", Platform), ("ad_source", ad.NetworkName), ("ad_unit_name", ad.AdUnitIdentifier),
            ("ad_format", ad.AdFormat), ("value", ad.Revenue), ("currency", "USD"), ("ad_placement", ad.Placement),
            ("game_id", QVGameManager.AppIdentifier), ("level_number", GameAdManager.Instance.GetGameProgress()),
            ("days_since_install", GameAdManager.GetDaysSinceInstall()), ("session_number", sessionNumber));
}
