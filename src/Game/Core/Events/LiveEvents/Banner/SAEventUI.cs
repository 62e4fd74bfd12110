namespace Kestrane.Game.Core.Events.LiveEvents.Banner;

/// <summary>Where the screens of live events find what the game lends them.</summary>
public static class SAEventUI
{
    static readonly PerGame<IBannerController?> bannerController = new(() => null);

    /// <summary>Null until the game has installed one.</summary>
    public static IBannerController? BannerController
    {
        get => bannerController.Value;
        set => bannerController.Value = value;
    }
}
