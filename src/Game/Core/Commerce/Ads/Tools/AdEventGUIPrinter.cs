/*
 * Shows a live label with the SDK status, the state of each ad format and the last gate answer.
 * OnCreated builds the label and hands it Describe as its text source; the ShowAdEventGui option
 * stores the choice and switches the label's node at once.
 */
using Kestrane.Game.Core.Commerce.Ads.Mediation;

namespace Kestrane.Game.Core.Commerce.Ads.Tools;

/// <summary>Shows in the upper right corner how the ads stand.</summary>
public sealed class AdEventGUIPrinter : StrictSingleton<AdEventGUIPrinter>
{
    LiveText text = null!;

    [DebugOption("Ads", ForDevelopment = true)]
    static bool ShowAdEventGui
    {
        get => QVPrefs.GetBool("ShowAdEventGui", forcePlayerPrefs: true);
        set
        {
            QVPrefs.SetBool("ShowAdEventGui", value, forcePlayerPrefs: true);
            Instance.text.Node.ActiveSelf = value;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        text = LiveText.Create(Node, TopRight(10, 190), Describe);
        // At creation the stored choice counts only with the Development option on; otherwise the
        // label starts hidden.
        text.Node.ActiveSelf = Game.Options.Development && ShowAdEventGui;
    }

    /// <summary>
    /// R also reads "loaded" while dummy rewarded ads are on, whatever the network holds.
    /// </summary>
    static string Describe() =>
        GameAdManager.Available && GameAdManager.Instance is var ads
            ? $"""
            SDK : {ads.Status}
            B : {(ads.BannerVisible ? "shown" : $"{ApplovinMaxController.Instance.BannerStatus}")}
            I : {(ads.IsInterstitialLoaded ? "loaded" : $"{ApplovinMaxController.Instance.InterstitialStatus}")}
            R : {(ads.IsRewardedLoaded ? "loaded" : "none")}
            CanShowAdsStatus : {ads.LastGateAnswer}
            B id : {Settings.Current.BannerAdUnit}
            I id : {Settings.Current.InterstitialAdUnit}
            """
            : "SDK : none";
}
