/*
 * Holds status texts about the ads, which other code sets, and shows them together in a corner
 * label. The label gets Describe as a function, so the properties can be set without touching it.
 * A stored debug option decides whether it is visible.
 */
namespace Kestrane.Game.Core.Ads;

/// <summary>Shows in the upper right corner how the ads stand. Whatever has to do with them notes it here.</summary>
public sealed class AdEventGUIPrinter : StrictSingleton<AdEventGUIPrinter>
{
    LiveText text = null!;

    public string SdkStatus { get; set; } = "";

    public string BannerStatus { get; set; } = "";

    public string InterstitialStatus { get; set; } = "";

    public string RewardedStatus { get; set; } = "";

    public string CanShowAdsStatus { get; set; } = "";

    public string BannerAdUnit { get; set; } = "";

    public string InterstitialAdUnit { get; set; } = Settings.Current.InterstitialAdUnit;

    [DebugOption("Ads", ForDevelopment = true)]
    static bool ShowAdEventGui
    {
        get => QVPrefs.GetBool(nameof(ShowAdEventGui), forcePlayerPrefs: true);
        set
        {
            QVPrefs.SetBool(nameof(ShowAdEventGui), value, forcePlayerPrefs: true);
            // Switches the label at once as well as storing the choice; this needs an instance
            // whose OnCreated has already made the text.
            Instance.text.Node.ActiveSelf = value;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        text = LiveText.Create(Node, TopRight(10, 190), Describe);
        // The stored choice counts only in development builds; elsewhere the label starts hidden.
        text.Node.ActiveSelf = Game.Options.Development && ShowAdEventGui;
    }

    string Describe() =>
        $"""
        SDK : {SdkStatus}
        B : {BannerStatus}
        I : {InterstitialStatus}
        R : {RewardedStatus}
        CanShowAdsStatus : {CanShowAdsStatus}
        B id : {BannerAdUnit}
        I id : {InterstitialAdUnit}
        """;
}
