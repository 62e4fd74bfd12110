using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Features.Shop;

/// <content>What the game does not call.</content>
public static partial class ShopManager2026
{
    public static void OpenShop() => ExperimentHelper.OpenShop();

    /// <summary>For a player who is short of them.</summary>
    public static void OpenShopForCoins() => OpenShop();

    /// <summary>Until the next local midnight.</summary>
    public static TimeSpan GetTimeUntilNextBonus() => GameTime.UntilTomorrow;
}
