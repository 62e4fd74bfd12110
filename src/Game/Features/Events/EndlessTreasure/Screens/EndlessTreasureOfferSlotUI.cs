using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.EndlessTreasure.Screens;

/// <summary>The card of one deal: its rewards or its chest on the colour of its rarity, and the button that takes it.</summary>
sealed class EndlessTreasureOfferSlotUI : Component
{
    public static readonly (float Width, float Height) Size = (1000, 350);

    static readonly SKColor[] rarityColors = [0xFFF4C04B, 0xFFDA1158, 0xFF6B23CB];

    EndlessTreasureDealView deal;
    PushButton claimButton = null!;

    public int DealIndex => deal.Index;

    public FadeGroup Fade { get; private set; } = null!;

    /// <param name="view">What it shows from now on.</param>
    /// <param name="isLinked">Whether it hangs from a card above it.</param>
    public void Bind(EndlessTreasureDealView view, bool isLinked)
    {
        (deal, Fade.Alpha) = (view, 1);
        Node.DestroyChildren();
        if (isLinked)
            BuildLinks();
        var color = rarityColors[(int)view.Definition.Rarity];
        var face = new FramedPanel(color.Mix(Palette.White, 0.25f), color.Mix(0xFF802000, 0.2f));
        var isOpen = view.State == EndlessTreasureDealState.Available;
        Node.Framed(isOpen ? face with { RaysAt = new(0.34f, 0.5f) } : face, Middle(), Size);
        var shade = Plate.Flat(color.Mix(0xFF701800, 0.6f).Fade(0.5f)) with { Corner = 32 };
        var shelf = Node.Plate(shade, Left(26), (630, 290)).Node;
        if (view.Definition.displayAsChest)
            BuildChest(shelf);
        else
            BuildRewards(shelf);
        Node.Plaque(EndlessTreasurePopup.Lagoon, $"Deal {view.Index + 1}", TopRight(56, 44), 260);
        BuildButton();
    }

    public void ShowClaimedState()
    {
        (claimButton.Interactable, claimButton.Label.Text) = (false, "COMPLETE");
        Node.Tick(Left(256), 170).PopIn();
        Sound.Play("Chime");
    }

    protected override void OnCreated() => Fade = Node.Add<FadeGroup>();

    void BuildLinks()
    {
        foreach (var x in (float[])[-330, 330])
        {
            Node.Plate(Plate.Flat(SKColors.Transparent) with { Rim = 0xFFFFD15C, RimWidth = 9 }, Top(-58, x), (44, 76));
            Node.Plate(Plate.Flat(0xFFF0941F), Top(-66, x), (14, 34));
        }
    }

    void BuildRewards(Node shelf)
    {
        var rewards = RewardHelper.ConvertRewards(deal.Definition.rewards);
        var width = (shelf.Width - 20) / Math.Max(1, rewards.Count);
        foreach (var (i, reward) in rewards.Index())
        {
            var x = (i - (rewards.Count - 1) / 2f) * width;
            shelf.Icon(reward.Icon, Middle(x, 32), Math.Min(200, width - 30));
            shelf.Outlined(reward.Amount, Middle(x, -94), rewards.Count > 1 ? 50 : 64, Palette.Night, width - 16);
        }
    }

    void BuildChest(Node shelf)
    {
        var picture = deal.Definition.Rarity == EndlessTreasureDealRarity.Epic ? "UI/chest_gold" : "UI/chest_silver";
        var chest = shelf.Part("Chest", Middle(), (270, 270));
        var face = chest.Picture(picture, Middle(), 270).Node;
        Buttons.Pressable(chest, face, ShowContents);
        chest.SignButton(EndlessTreasurePopup.Lagoon.Skin, Sign.Info, "Contents", TopRight(0, 16), ShowContents, 76);

        void ShowContents() => ChestContentTooltip.Show(chest, deal.Definition.rewards);
    }

    void BuildButton()
    {
        var isFree = deal.Definition.isFree;
        var text = isFree ? "Free" : EndlessTreasureManager.GetPriceTierForDeal(deal.Index)?.displayPrice ?? "BUY";
        claimButton = Node.Button(Skin.Green, text, BottomRight(36, 44), Take, 290, 140);
        claimButton.Interactable = deal.State == EndlessTreasureDealState.Available;
        if (deal.State == EndlessTreasureDealState.Locked)
            claimButton.Node.Picture("UI/lock_icon", TopRight(-26, -40), 96);
    }

    void Take()
    {
        var button = claimButton;
        button.Interactable = false;
        if (deal.Definition.isFree)
            EndlessTreasureManager.ClaimFreeDeal(deal.Index);
        else
            EndlessTreasureManager.PurchasePaidDeal(deal.Index, isBought => button.Interactable = !isBought);
    }
}
