namespace Kestrane.Game.Core.LiveEvents;

/// <summary>What the game lends to the screens of the events.</summary>
public static class SAEventUI
{
    static readonly PerGame<IBannerController?> bannerController = new(() => null);

    public static IBannerController? BannerController
    {
        get => bannerController.Value;
        set => bannerController.Value = value;
    }
}
