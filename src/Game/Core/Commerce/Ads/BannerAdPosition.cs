namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>Where the banner is asked for. The house network has one place for it, the lower edge.</summary>
public enum BannerAdPosition
{
    Top,
    Bottom,
    Center,
}
