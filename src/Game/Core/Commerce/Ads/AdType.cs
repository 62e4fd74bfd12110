namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>The kinds of ads that the game has places for.</summary>
public enum AdType
{
    /// <summary>A strip at the lower edge of the screen.</summary>
    Banner,

    /// <summary>One that comes by itself, between two levels.</summary>
    Interstitial,

    /// <summary>One that the player asks for, and is paid for.</summary>
    Rewarded,
}
