/*
 * Builds the premium offer from two joined cards: the upper one has the ticket, the time left and
 * the totals of the premium track, the lower one the perks and the buy button. Everything is laid
 * out once in OnCreated. Activate starts the purchase and reports only a failure, while the
 * purchase event of BattlePassManager closes the window.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>What the premium pass brings, and the button that buys it. It stays open when the purchase fails.</summary>
sealed class PassOfferPanel : QVWindow
{
    const float RewardStep = 160;
    const float PerkStep = 178;

    static readonly EventTheme theme =
        PassLook.Theme with { Ribbon = PassLook.Premium, Skin = PassLook.Premium, Ground = 0xFF5A22A0, Ink = 0xFF2A1060 };

    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        // Only a config that turns the bank off hides it; a missing config counts as having one.
        var hasBank = BattlePassManager.Config is not { enableBonusBank: false };
        // Without the bank's perk the lower card loses one row: 720 - 178 = 542.
        var (top, foot) = this.PairCard(theme, "Premium Pass", 720, hasBank ? 720 : 720 - PerkStep);
        var ticket = top.Sunburst(Top(-90), 540, Palette.Sunlight).Node.Icon(PassLook.Ticket, Middle(), 420).Node;
        ticket.PopIn(0.1);
        ticket.TurnTo(4, 1.6).Ease(Ease.InOutSine).Yoyo();
        top.TimerPill(theme, Top(322), PassLook.TimeLeft);
        ShowTotals(top.Framed(PassLook.PremiumCard, Bottom(8), (EventCards.BlockWidth, 296)).Node);

        AddPerk(foot, 0, PassBundle.LoadBundledUiSprite("no_ads_1"), "No ads", "For as long as this season lasts.");
        AddPerk(foot, 1, RewardHelper.LoadIcon("heart_icon"), "8 lives", "Three more for the story, filled right away.");
        if (hasBank)
            AddPerk(foot, 2, RewardHelper.LoadIcon("coins_5"), "Bonus Bank", "After the last tier, words earn coins.");
        AddButton(foot);
        // Closing hangs on the event and not on the button's callback, so a failed purchase leaves
        // the offer open.
        BattlePassManager.OnPremiumPurchased.Add(CloseWindow, this);
    }

    // All that the premium track holds, with its chests opened and its card packs of all kinds counted together.
    static List<RewardItem> PremiumTotals() =>
    [
        .. from tier in BattlePassManager.SeasonDefinition?.tiers ?? []
           from reward in tier.RewardsOf(isPremium: true)
           from item in reward.Unpack()
           group item by item.rewardType into kind
           let total = kind.Sum(item => item.amount)
           orderby total descending
           select new RewardItem(kind.Key, total, kind.Last().itemId),
    ];

    static void ShowTotals(Node shelf)
    {
        shelf.Text("A second, richer reward on every tier.", Top(18), 42, Palette.White, 790).MinSize = 30;
        // Keeps as many totals as fit at 160 each, rounded down: a shelf 900 wide takes 5. The
        // list is sorted by amount, so the smallest totals are the ones dropped.
        var totals = PremiumTotals().Take((int)(shelf.Width / RewardStep)).ToList();
        foreach (var (index, total) in totals.Index())
        {
            var spot = shelf.Part("Total", Middle(FromMiddle(index, totals.Count) * RewardStep, -34), (RewardStep, 190));
            spot.Icon(RewardHelper.ConvertReward(total).Icon, Top(), 132);
            spot.Outlined($"{total.amount:N0}", Bottom(), 50, PassLook.Premium.Lip, RewardStep);
            // Each total starts 0.06 after the one before: 0.2, 0.26, 0.32.
            spot.GrowIn(0.2 + index * 0.06);
        }
    }

    static void AddPerk(Node block, int index, Picture? picture, string heading, string text)
    {
        var look = theme.LightPanel with { Corner = 36, RimWidth = 5 };
        // Rows are 154 high at a step of 178, which leaves a gap of 24 between them.
        var row = block.Framed(look, Top(index * PerkStep), (EventCards.BlockWidth, 154)).Node;
        row.Icon(picture, Left(24), 128);
        var title = row.Heading(heading, TopLeft(174, 14), 54, theme.Ink, 640);
        var sentence = row.Text(text, TopLeft(174, 84), 38, theme.Skin.Lip, 636);
        (title.Align, title.MinSize) = (Align.Left, 36);
        (sentence.Align, sentence.MinSize, sentence.Wrap, sentence.Face) = (Align.Left, 26, false, Texts.Plain);
    }

    void AddButton(Node block)
    {
        var button = block.Button(Skin.Green, "Activate", Bottom(), Activate, 720, 166).Guard();
        // The right inset keeps the label clear of the price plate, which takes 24 + 240 = 264
        // from that edge.
        button.Label.Node.Fill(left: 24, right: 280);
        button.Label.MinSize = 44;
        button.Sheen();
        button.Face.Node.Plate(Plate.Flat(Skin.Green.Lip) with { Corner = 34 }, Right(24), (240, 108)).Node
            .Outlined(KestraneBattlePassBridge.PriceText, Fill(10), 64, Skin.Green.Lip);
    }

    void Activate() =>
        KestraneBattlePassBridge.PurchasePremiumPass(isBought =>
        {
            if (!isBought)
                Toast.ShowMessage("Purchase failed. Please try again.");
        });
}
