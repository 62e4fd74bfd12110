/*
 * Shows the shop's dialogs over a level, opened by their DialogType through Dialog. Two screens
 * build on another one by calling its Show in their start, so a change to shop or starter also
 * changes coinPacks or thanks.
 */
using Kestrane.Game.Features.Shop.Screens;

namespace Kestrane.Game.Testing.Screens;

static class ShopScreens
{
    static readonly GameScreen shop = Dialog("Shop", DialogType.Shop2026);
    static readonly GameScreen starter = Dialog("Shop: starter pack", DialogType.StarterPack2026);
    static readonly GameScreen vip = Dialog("Shop: VIP", DialogType.VIPSubscription2026);
    static readonly GameScreen classic = Dialog("Shop: classic", DialogType.Shop);
    static readonly GameScreen noAds = Dialog("Shop: no ads", DialogType.NoAds);
    static readonly GameScreen freeCoins = Dialog("Shop: free coins", DialogType.RewardedVideo);

    /// <summary>
    /// Needs the shop dialog to be open already, since it looks up the scroll view in it to centre
    /// the pack.
    /// </summary>
    static readonly GameScreen coinPacks = new(
        "Shop: coin packs",
        () => shop.Show(),
        _ => Find.First<ShopDialog2026>()!.Node.GetBelow<ScrollView>()!.Centre(Find.Named("13440 Coins")!));

    static readonly GameScreen thanks =
        new("Shop: thanks", () => starter.Show().Tap("$1.99").Seconds(0.5), stage => stage.Tap("Take")) { Seconds = 4 };

    static GameScreen Dialog(string name, DialogType type) =>
        new(name, () => WordStage.Start(level: 12), _ => DialogController.Instance.ShowDialog(type));
}
