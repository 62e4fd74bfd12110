using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <content>Whether an ad may be loaded or shown.</content>
public abstract partial class QVGameAdManager<T>
{
    readonly HashSet<AdType> requested = [];

    // The cooldown counts from here, so there is no interstitial right after the start either.
    DateTime showLastInterstitialTime = GameTime.UtcNow;

    /// <summary>For the developers' overlay.</summary>
    public string LastGateAnswer { get; private set; } = "";

    public static AdCheckResult MapCooldownAdCheckWithTimeRemaining(double cooldownTimeRemaining) =>
        cooldownTimeRemaining switch
        {
            <= 5 => AdCheckResult.CoolDownInEffect5,
            <= 10 => AdCheckResult.CoolDownInEffect10,
            <= 15 => AdCheckResult.CoolDownInEffect15,
            <= 20 => AdCheckResult.CoolDownInEffect20,
            <= 30 => AdCheckResult.CoolDownInEffect30,
            <= 40 => AdCheckResult.CoolDownInEffect40,
            _ => AdCheckResult.CoolDownInEffect,
        };

    /// <summary>Whether an ad may be shown now, or be loaded for later.</summary>
    public AdCheckResult CanShowAds(AdType adType, bool isLoadCheck)
    {
        if (!QVGameManager.Available)
            return AdCheckResult.QVGameManagerNull;

        var game = QVGameManager.Instance;
        if (game.LoadingStage < LoadingStage.ConnectionCheck)
            return AdCheckResult.RemoteConfigNotFetched;
        if (!IsAdSDKInitialized)
            return Status == AdSDKStatus.InitCalled ? AdCheckResult.SDKInitCalled : AdCheckResult.SDKInitNotCalled;
        if (adType != AdType.Rewarded && !game.ShowAds)
            return AdCheckResult.ShowAdsFalse;
        if (adType != AdType.Rewarded && SeesAdsAtOnce(game))
            return AdCheckResult.ShowAds;
        if (!CanAdShowChecksAndroid(adType))
            return AdCheckResult.PlatformSpecificChecksNotMet;
        if (adType == AdType.Interstitial && !isLoadCheck && SecondsToNextInterstitial(game) is > 0 and var seconds)
        {
            Log.Info($"Not showing interstitial ad, need to wait {seconds:0.#} more seconds");
            return MapCooldownAdCheckWithTimeRemaining(seconds);
        }

        if (!GameSpecificChecks(adType))
            return AdCheckResult.GameSpecificChecksNotMet;

        // Only a load counts as a request: a screen that merely shows the banner must not keep it from ever being loaded.
        if (isLoadCheck)
            SetAdLoadedCheck(adType);
        return AdCheckResult.ShowAds;
    }

    /// <summary>The platform's rule: banners wait for some wins.</summary>
    public static bool CanAdShowChecksAndroid(AdType adType)
    {
        if (adType != AdType.Banner)
            return true;
        var needed = QVGameManager.Instance.ShowAdsLevelBanners;
        Log.Info($"CanAdShowChecksAndroid adtype : {adType} : count : {WinCount} : showAdsLevelBanners :  {needed}");
        return WinCount >= needed;
    }

    /// <summary>Notes that a format was requested, so that <see cref="CheckAndRequestAds"/> leaves it alone.</summary>
    public void SetAdLoadedCheck(AdType adType) => requested.Add(adType);

    /// <summary>A refusal in words, for the log.</summary>
    public string GetShowAdsDebug(AdType adType, AdCheckResult reason) =>
        $"{adType} : " + reason switch
        {
            AdCheckResult.RemoteConfigNotFetched => "[Remote Config Not Fetched Yet.]",
            AdCheckResult.QVGameManagerNull => "[QVGameManager Not Initialized Yet.]",
            _ when !IsAdSDKInitialized => "[Ad sdk is not initialized yet.]",
            AdCheckResult.GameSpecificChecksNotMet => " [Failed at game specific Checks]",
            AdCheckResult.PlatformSpecificChecksNotMet when QVPrefs.GetBool(NewLogicKey) =>
                $"[days {GetDaysSinceInstall()}/{QVGameManager.Instance.XDaysAdStart}], "
                + $"[games {WinCount}/{QVGameManager.Instance.XGamesAdStart}]",
            AdCheckResult.ShowAdsFalse => "[showAds ? false], ",
            _ => "",
        };

    /// <summary>Whole days since this was first asked.</summary>
    public static int GetDaysSinceInstall() =>
        (GameTime.UtcNow - QVPrefs.GetDate(FirstDayKey, GameTime.UtcNow)).Days;

    /// <summary>The game's own rule for a format, asked last.</summary>
    protected virtual bool GameSpecificChecks(AdType adType)
    {
        if (adType != AdType.Interstitial)
            return true;
        var needed = QVGameManager.Instance.ShowAdsLevel;
        Log.Info($"GameSpecificChecks adtype : {adType} : count : {WinCount} : showAdsLevel :  {needed}");
        return WinCount >= needed;
    }

    static bool SeesAdsAtOnce(QVGameManager game) => !game.IsOrganicUser && !game.DelayAdsForNonOrganics;

    static bool IsOldEnoughForBanners(QVGameManager game) => SeesAdsAtOnce(game) || WinCount >= game.ShowAdsLevelBanners;

    AdCheckResult AskGate(AdType type, bool isLoadCheck)
    {
        var (answer, format) = (CanShowAds(type, isLoadCheck), $"{type}".ToLowerInvariant());
        if (answer != AdCheckResult.ShowAds)
            Log.Info($"Not {(isLoadCheck ? "loading" : "showing")} {format}: {GetShowAdsDebug(type, answer)}");
        LastGateAnswer = $"{type} {answer}";
        return answer;
    }

    double SecondsToNextInterstitial(QVGameManager game)
    {
        var elapsed = (GameTime.UtcNow - showLastInterstitialTime).TotalSeconds;
        return game.TimeBetweenInterstitials - elapsed * (game.IsIncentUser ? game.ShowAdsTimeMultiplierForIncentUsers : 1);
    }
}
