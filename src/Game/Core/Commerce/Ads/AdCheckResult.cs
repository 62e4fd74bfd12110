namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>Whether an ad may come, and if not, why.</summary>
public enum AdCheckResult
{
    ShowAds,
    SDKInitNotCalled,
    SDKInitCalled,
    SDKNotInit,
    QVGameManagerNull,
    RemoteConfigNotFetched,

    /// <summary>The player paid for a game without ads.</summary>
    ShowAdsFalse,

    /// <summary>The player is too new for banners.</summary>
    PlatformSpecificChecksNotMet,

    /// <summary>The player is too new for the other kinds.</summary>
    GameSpecificChecksNotMet,
    NO_AD_UNIT_ID,
    NO_AD_LOADED,

    /// <summary>The last one was shown a moment ago; the names that follow say how many seconds are left at most.</summary>
    CoolDownInEffect5,
    CoolDownInEffect10,
    CoolDownInEffect15,
    CoolDownInEffect20,
    CoolDownInEffect30,
    CoolDownInEffect40,
    CoolDownInEffect,
}
