using Kestrane.Game.Core.Online.Social;

namespace Kestrane.Game.App.Gallery;

/// <summary>What the player can buy or get for an ad, and the friends whom they can tell of it.</summary>
static class OfferPages
{
    [GalleryPage("Offers", NeedsGame = true)]
    static void Offers(Node page)
    {
        var dialogs = page.Add<DialogController>();
        Choice(Skin.Gold, "Shop", 0, DialogType.Shop);
        Choice(Skin.Violet, "Starter pack", 1, DialogType.StarterSale);
        Choice(Skin.Violet, "No ads", 2, DialogType.NoAds);
        Choice(Skin.Green, "Free Coins", 3, DialogType.RewardedVideo);

        void Choice(Skin skin, string name, int place, DialogType type) =>
            page.Button(skin, name, Top(60 + 240 * place), () => dialogs.ShowDialog(type), 760);
    }

    [GalleryPage("Friends", NeedsGame = true)]
    static void Friends(Node page)
    {
        page.Add<DialogController>();
        var friends = page.Add<FacebookManager>();
        page.Button(Skin.Gold, "Invite Friends", Top(60), friends.OnInviteFriendClick, 760);
        page.Button(Skin.Violet, "Share", Top(300), friends.OnShareGameClick, 760);

        // A little map, on which friends appear once they are known.
        var map = page.Panel(Top(580), (960, 560));
        var levels = new List<Node>();
        for (var i = 0; i < 20; i++)
            levels.Add(map.Tile($"{i + 1}", TopLeft(40 + 180 * (i % 5), 40 + 125 * (i / 5)), 90).Node);
        map.Add(new FriendAvatars(levels));
    }
}
