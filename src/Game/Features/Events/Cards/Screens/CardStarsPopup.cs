using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Where the card stars of duplicates buy chests. Each can be bought again and again.</summary>
sealed class CardStarsPopup : QVWindow
{
    readonly Dictionary<DuplicatesStoreChestTier, Button> buttons = [];
    Counter yourStarsCount = null!;

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => 0.3;

    protected override double WinSeqCloseLength => 0.21;

    public static void ShowPopup() => new CardStarsPopup().Open();

    protected override void OnCreated()
    {
        var card = this.EventCard(CardLooks.Theme, "Card Stars", (1010, 1020));
        card.Text("Duplicate cards turn into stars. Trade them for chests!", Top(110), 44, Palette.White, 860, lines: 2);
        yourStarsCount = card.Counter(CardLooks.CardStar, Top(232), StampCollectionUserData.SparksBalance);
        foreach (var chest in CardLooks.Config.duplicatesStoreChests.DistinctBy(chest => chest.tier))
            AddChest(card, chest);
        Refresh();
    }

    static void SetTierPurchased(DuplicatesStoreChestTier tier)
    {
        StampCollectionUserData.BronzeTierChestOpened |= tier == DuplicatesStoreChestTier.Bronze;
        StampCollectionUserData.SilverTierChestOpened |= tier == DuplicatesStoreChestTier.Silver;
        StampCollectionUserData.GoldTierChestOpened |= tier == DuplicatesStoreChestTier.Gold;
    }

    void AddChest(Node card, DuplicatesStoreChestConfig chest)
    {
        var skin = chest.tier switch
        {
            DuplicatesStoreChestTier.Bronze => CardLooks.Theme.Skin,
            DuplicatesStoreChestTier.Silver => EventTheme.SeasonPass.Skin,
            _ => EventTheme.Jigsaw.Skin,
        };
        var look = FramedPanel.Of(skin) with { RaysAt = new(0.5f, 0.24f) };
        var column = card.Framed(look, Bottom(54, right: ((int)chest.tier - 2) * 316), (298, 600)).Node;
        column.Picture("UI/chest_" + $"{chest.tier}".ToLowerInvariant(), Top(24), 250);
        var contents =
            RewardHelper.ConvertRewards([new("card_pack", 1, chest.includedPackType.PackId()), .. chest.additionalRewards]);
        var tray = column.Plate(Plate.Flat(skin.Lip.Fade(0.6f)) with { Corner = 28 }, Top(278), (270, 170)).Node;
        foreach (var (index, reward) in contents.Index())
        {
            var slot = tray.Part("Reward", Left(index * tray.Width / contents.Count), (tray.Width / contents.Count, tray.Height));
            slot.Icon(reward.Icon, Top(6), Math.Min(122, slot.Width));
            slot.Outlined(reward.Amount, Bottom(4), 42, skin.Lip);
        }
        var button = column.Button(Skin.Gold, $"{chest.sparksCost}", Bottom(22), () => Buy(chest.tier), 262, 112);
        button.Face.Node.Picture(CardLooks.CardStar, Left(18), 76);
        button.Label.Node.Fill(left: 90, right: 20);
        buttons[chest.tier] = button;
    }

    void Buy(DuplicatesStoreChestTier tier)
    {
        if (StampCollectionManager.OpenDuplicatesChest(tier) is not null)
            SetTierPurchased(tier);
        Refresh();
    }

    void Refresh()
    {
        yourStarsCount.Set(StampCollectionUserData.SparksBalance);
        foreach (var (tier, button) in buttons)
            button.Interactable = StampCollectionManager.CanAffordChest(tier);
    }
}
