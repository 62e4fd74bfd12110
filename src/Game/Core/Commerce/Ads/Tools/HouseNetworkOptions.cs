/*
 * Exposes the settings of the local ad service as debug options. Each property reads and writes
 * straight through to the AdSwitch, so nothing is kept or saved here.
 */
using Kestrane.Services;
using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.Tools;

/// <summary>Lets testers make the house network stingy, broken or rich.</summary>
static class HouseNetworkOptions
{
    const string Category = "Ad Network";

    /// <summary>
    /// Looked up at each access, so the options follow LocalServices.Current if it changes.
    /// </summary>
    static AdSwitch Network => LocalServices.Current.Ads;

    /// <summary>
    /// The range from 0 to 1 stands only in the attribute; the setter passes its value on
    /// unchecked.
    /// </summary>
    [DebugOption(Category, "Fill Rate", Step = 0.1, Min = 0, Max = 1)]
    static double FillRate { get => Network.FillRate; set => Network.FillRate = value; }

    [DebugOption(Category, "Loads Fail")]
    static bool LoadsFail { get => Network.LoadsFail; set => Network.LoadsFail = value; }

    [DebugOption(Category, "Displays Fail")]
    static bool DisplaysFail { get => Network.DisplaysFail; set => Network.DisplaysFail = value; }

    [DebugOption(Category, "Banner Revenue", Step = 0.001, Min = 0)]
    static double BannerRevenue { get => Network.BannerRevenue; set => Network.BannerRevenue = value; }

    [DebugOption(Category, "Interstitial Revenue", Step = 0.005, Min = 0)]
    static double InterstitialRevenue { get => Network.InterstitialRevenue; set => Network.InterstitialRevenue = value; }

    [DebugOption(Category, "Rewarded Revenue", Step = 0.01, Min = 0)]
    static double RewardedRevenue { get => Network.RewardedRevenue; set => Network.RewardedRevenue = value; }
}
