/*
 * Registers debug options under one category; they hand over to the ad manager or, for mediation,
 * add the component to a new node.
 */
using Kestrane.Game.Core.Commerce.Ads;

namespace Kestrane.Game.Dormant.Core.Commerce.Ads.Tools;

/// <summary>Lets testers try what the game's ads could do.</summary>
static class SleepingAdOptions
{
    const string Category = "Ads";

    /// <summary>
    /// The qualified name reaches the component, because the bare one means this method here.
    /// </summary>
    [DebugOption(Category)]
    static void InitializeMediation() => new Node(nameof(InitializeMediation)).Add<Mediation.InitializeMediation>();

    [DebugOption(Category)]
    static void UseAdmobAdIds() => GameAdManager.Instance.UseAdmobAdIds();

    [DebugOption(Category)]
    static void CheckForNoAdsDialog() => GameAdManager.Instance.CheckForNoAdsDialog();

    [DebugOption(Category)]
    static void LoadAppOpenAd() => GameAdManager.LoadAvailableAppOpenAd();
}
