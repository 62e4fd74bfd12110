using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Cup.Host;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>What the screens of the cup share.</summary>
static class CupParts
{
    public const int MedalPlaces = 3;

    static readonly string[] metals = ["gold", "silver", "bronze"];

    public static EventTheme Theme => EventTheme.Cup;

    static string BundleState =>
        $"bundle='{KestraneCupMode.SharedAssetBundleName}', loaded={KestraneCupMode.IsSharedAssetBundleReady()}, "
        + $"assetManagerAvailable={AssetManager.Available}";

    /// <summary>A picture of the cup's bundle; null when it is missing.</summary>
    public static Picture? Sprite(string name)
    {
        Log.Info($"[KestraneCupMode] Load sprite request asset='{name}', {BundleState}");
        var sprite = AssetManager.Instance.LoadSprite(KestraneCupMode.SharedAssetBundleName, name);
        if (sprite is null)
            Log.Warning($"[KestraneCupMode] Failed to load Cup sprite '{name}'. {BundleState}");
        return sprite;
    }

    /// <summary>The resource with the medal of one of the first three places.</summary>
    public static string MedalOf(int place) => $"CupMode/Assets/rank_{place}_{metals[place - 1]}";

    public static Picture? ChestOf(int place) => RewardHelper.LoadIcon($"chest_{metals.ElementAtOrDefault(place - 1) ?? "blue"}");

    public static Picture? AvatarOf(CupLeaderboardUser user, bool isPlayer) =>
        isPlayer ? AvatarProvider.LoadPlayerAvatar() : AvatarProvider.LoadAvatarBesidePlayer(user.avatarId);

    /// <summary>Keeps the banner ad away from a window, and frees the cup's pictures when it is the last to close.</summary>
    public static void BelongsToCup(this QVWindow window)
    {
        window.Node.GetOrAdd<HideBannerWhenEnable>();
        window.ReleasesPictures(KestraneCupMode.SharedAssetBundleName);
    }

    /// <summary>The card packs of the first places, each with its medal.</summary>
    public static Node PrizeShelf(this Node parent, Place place, float width)
    {
        var shelf = parent.Framed(Theme.DarkPanel, place, (width, 310)).Node;
        var prizes = CupModeController.GetRewardItems().Take(MedalPlaces).ToList();
        var packs = CupModeController.GetRewards();
        foreach (var (index, prize) in prizes.Index())
        {
            var spot = shelf.Part("Prize", Middle(FromMiddle(index, prizes.Count) * width * 0.32f, 26), (220, 220));
            spot.Sunburst(Middle(), 270, 0xC0FFD15C);
            spot.Icon(RewardHelper.ConvertReward(prize).Icon, Middle(), 206);
            spot.Picture(MedalOf(index + 1), TopLeft(-16, -4), 96);
            if (packs.Find(pack => pack.id == prize.itemId) is { cardCount: > 1 } known)
                spot.Text($"{known.cardCount} cards", Bottom(-54), 40, Palette.White, 250).MinSize = 30;
            spot.GrowIn(0.1 + index * 0.08);
        }

        return shelf;
    }

    /// <summary>The three steps of a cup, and a button below them.</summary>
    public static void HowTo(this QVWindow window, string button, Action confirm)
    {
        window.BelongsToCup();
        var card = window.StepsCard(
            Theme, "How to Play",
            (Sprite("htp1_1"), "Win levels: a point for every word on the board!"),
            (Sprite("htp2_1"), "Climb above your rivals before time runs out!"),
            (Sprite("img_htp3_1"), "The top players win card packs!"));
        card.StepsButton(Skin.Green, button, confirm);
    }
}
