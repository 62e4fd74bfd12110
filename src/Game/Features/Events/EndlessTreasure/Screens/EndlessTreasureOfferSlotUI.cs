/*
 * Draws one deal of the chain and passes taps on its button to EndlessTreasureManager. Bind must
 * come before the other calls: it throws away the old picture and builds links, frame, contents
 * and button anew from the deal's view. The card does not decide that it is claimed;
 * EndlessTreasurePopup hears that from the manager, then calls ShowClaimedState and AnimateOut,
 * and binds the same slot to another deal.
 */
using System.Globalization;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.EndlessTreasure.Screens;

/// <summary>The card of one deal: its rewards or its chest in the colour of its rarity, and the button that takes it.</summary>
sealed class EndlessTreasureOfferSlotUI : Component
{
    public static readonly (float Width, float Height) Size = (1000, 350);

    /// <summary>
    /// RarityColor indexes this by the number of the rarity, so the order must follow the enum, and
    /// a rarity numbered above 2 would throw.
    /// </summary>
    static readonly SKColor[] rarityColors = [0xFFF4C04B, 0xFFDA1158, 0xFF6B23CB];
    static readonly Plate link = Plate.Flat(SKColors.Transparent) with { Rim = 0xFFFFD15C, RimWidth = 10 };

    EndlessTreasureDealView deal;
    PushButton claimButton = null!;
    Node shelf = null!;

    /// <summary>Raised when the button of a locked deal is tapped.</summary>
    public Listeners OnLockTapped { get; } = new();

    public int DealIndex => deal.Index;

    public FadeGroup Fade { get; private set; } = null!;

    SKColor RarityColor => rarityColors[(int)deal.Definition.Rarity];

    bool IsOpen => deal.State == EndlessTreasureDealState.Available;

    /// <param name="view">What it shows from now on.</param>
    /// <param name="isLinked">Whether it hangs from a card above it.</param>
    public void Bind(EndlessTreasureDealView view, bool isLinked)
    {
        (deal, Fade.Alpha) = (view, 1);
        // The fade group is a component of the node and not a child, so it outlives this; its
        // alpha is set back to 1 because AnimateOut leaves it at 0. The links are built before the
        // frame, and the frame before the contents, which hang on the shelf that it creates.
        Node.DestroyChildren();
        if (isLinked)
            BuildLinks();

        BuildFrame();
        if (view.Definition.displayAsChest)
            BuildChest();
        else
            BuildRewards();

        Node.Title($"Deal {view.Index + 1}", TopRight(36, 40), 62, RarityColor.Mix(0xFF400A20, 0.6f), 290).MinSize = 40;
        BuildButton();
    }

    public void ShowClaimedState()
    {
        (claimButton.Interactable, claimButton.Label.Text) = (false, "COMPLETE");
        shelf.Tick(Middle(), 190).PopIn();
        shelf.Burst(Skin.Green.Top, 620);
        Sound.Play("Chime");
    }

    /// <summary>The lock springs off a deal that has just become the open one.</summary>
    public void PlayUnlock()
    {
        // Bind has already drawn the deal as open, without a lock, so this one is made only for
        // the animation. It fades during the second half of its 0.5 second flight and then
        // destroys itself.
        var padlock = Node.Picture("Icons/Unlocked", BottomRight(10, 128), 96);
        padlock.Node.MoveBy(new(30, 110), 0.5);
        padlock.Node.TurnTo(-30, 0.5);
        padlock.FadeTo(0, 0.25).Delay(0.25).Then(padlock.Node.Destroy);
        claimButton.Node.Burst(Skin.Gold.Top, 420);
        Sound.Play("Unlock");
    }

    /// <summary>
    /// Returns the tween so that the popup can move the chain up after it.
    /// </summary>
    public Tween AnimateOut(double seconds) => Fade.FadeTo(0, seconds);

    protected override void OnCreated() => Fade = Node.Add<FadeGroup>();

    // The store's own price; that of the tier is for a product which the store does not know.
    static string PriceText(EndlessTreasurePriceTier? tier)
    {
        if (tier is null)
            return "BUY";
        // Reads "$4.99" as 4.99 whatever the language of the device. Text that is no number leaves
        // the price at 0.
        _ = float.TryParse(tier.displayPrice.TrimStart('$'), CultureInfo.InvariantCulture, out var price);
        return Store.Find(tier.productId)?.PriceText ?? Products.PriceText(price);
    }

    void BuildLinks()
    {
        // Cards stand 70 apart (rows of 420, cards of 350), so links that begin 68 above this one
        // bridge the gap. The gold plate comes last, to lie over the joint of the two rings.
        foreach (var x in (float[])[-330, 330])
        {
            Node.Plate(link, Top(-68, x), (48, 44));
            Node.Plate(link, Top(-22, x), (48, 60));
            Node.Plate(Plate.Round(Skin.Gold), Top(-44, x), (16, 42));
        }
    }

    // The open deal is the brightest thing in the window; those behind it are in shade.
    void BuildFrame()
    {
        var color = IsOpen ? RarityColor : RarityColor.Mix(Palette.Night, 0.2f);
        Node.Framed(new(color.Mix(Palette.White, 0.25f), color.Mix(0xFFC03000, 0.15f)), Middle(), Size);
        var window = IsOpen
            ? new FramedPanel(0xFF5ADCE8, 0xFF1478B8) { RaysAt = new(0.5f, 0.42f) }
            : new FramedPanel(0xFF14607C, 0xFF0A3A54);
        window = window with { RimTop = color.Mix(Palette.DeepNight, 0.4f), RimFoot = color.Mix(Palette.White, 0.5f) };
        // The shelf takes 26 + 630 of the card's 1000, which leaves 344 on the right for the title
        // and the 290 wide button.
        shelf = Node.Framed(window with { Lip = SKColors.Transparent, RimWidth = 6, Corner = 32 }, Left(26), (630, 294)).Node;
    }

    void BuildRewards()
    {
        var rewards = RewardHelper.ConvertRewards(deal.Definition.rewards);
        // Shares the shelf out evenly: of its 630, two rewards get 305 each and icons of the full
        // 210, three get about 203 and icons of about 179. The lower bound of 1 keeps an empty
        // list from dividing by zero.
        var width = (shelf.Width - 20) / Math.Max(1, rewards.Count);
        foreach (var (i, reward) in rewards.Index())
        {
            var x = FromMiddle(i, rewards.Count) * width;
            HoverIfOpen(shelf.Icon(reward.Icon, Middle(x, 28), Math.Min(210, width - 24)).Node);
            shelf.Outlined(reward.Amount, Middle(x, -94), rewards.Count > 1 ? 52 : 72, Palette.Night, width - 28);
        }
    }

    void BuildChest()
    {
        var picture = deal.Definition.Rarity == EndlessTreasureDealRarity.Epic ? "UI/chest_gold" : "UI/chest_silver";
        var chest = shelf.Part("Chest", Middle(), (280, 280));
        var face = chest.Picture(picture, Middle(), 280).Node;
        // Only the picture hovers, not the part around it, so the tooltip is anchored to a node
        // that keeps still.
        HoverIfOpen(face);
        Buttons.Pressable(chest, face, ShowContents);
        chest.SignButton(EndlessTreasurePopup.Lagoon.Skin, Sign.Info, "Contents", TopRight(-50, 16), ShowContents, 96);

        void ShowContents() => ChestContentTooltip.Show(chest, deal.Definition.rewards);
    }

    void HoverIfOpen(Node reward)
    {
        if (IsOpen)
            reward.Hover(10);
    }

    void BuildButton()
    {
        var isFree = deal.Definition.isFree;
        // A free deal never asks for a price tier; a paid one without a tier reads "BUY".
        var text = isFree ? "Free" : PriceText(EndlessTreasureManager.GetPriceTierForDeal(deal.Index));
        var place = Node.Part("Button", BottomRight(36, 44), (290, 150));
        claimButton = place.Button(Skin.Green, text, Middle(), OnClaimOrBuyClicked, 290, 150);
        (claimButton.Interactable, claimButton.Guard) = (IsOpen, isFree ? null : TapGuard.Leaving);
        if (IsOpen)
        {
            claimButton.Sheen();
            return;
        }

        // Switched off, the button lets taps through to the lock.
        claimButton.Enabled = false;
        // Takes the taps of a locked deal: the lock shakes, and the popup points to the deal that
        // has to be taken first.
        var padlock = place.Picture("UI/lock_icon", TopRight(-26, -30), 96).Node;
        Buttons.Pressable(place, padlock, () =>
        {
            padlock.ShakeRotation(18, 0.35);
            OnLockTapped.Raise();
        });
    }

    void OnClaimOrBuyClicked()
    {
        // The store may answer after Bind has given this slot another button. The local keeps the
        // answer on the button that was tapped.
        var button = claimButton;
        // Switched off before the manager is called, so that a second tap cannot take the deal
        // again. Only a purchase that fails switches it back on.
        button.Interactable = false;
        if (deal.Definition.isFree)
            EndlessTreasureManager.ClaimFreeDeal(deal.Index);
        else
            EndlessTreasureManager.PurchasePaidDeal(deal.Index, isBought => button.Interactable = !isBought);
    }
}
