/*
 * Lays out the win screen as separate blocks, which WinLayout then places and scales for the
 * window. The build order matters: the hero block sets the trophy and the card sets the goal bar,
 * the words and the prize icon, and the layout and the celebration work on these. The top bar is
 * added last and sets the counter to which coins fly. The values shown, such as stars, shares and
 * the set's reward, must be known before Build is called.
 */
using System.Numerics;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using SkiaSharp;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <content>
/// The screen's layout: title and trophy, a card with the level's rewards, the features' entries and the buttons.
/// </content>
sealed partial class WinDialogRebranded
{
    const float CardWidth = 920;
    const float Margin = 40;
    const float PrizeHeight = 140;
    const float PrizePicture = 116; // Its middle, from the left.
    const float AdWidth = 420;
    const double SecondsToTitle = 0.2;
    const int MostRowsOfWords = 3;

    // A saturated dimming keeps the landscape festive; the usual one greys it.
    static readonly SKColor wash = 0xC84218A4;
    /// <summary>
    /// The shared base of the prize plate. BuildCard copies it to place the rays, because that
    /// place depends on the plate's width.
    /// </summary>
    static readonly FramedPanel prizeLook = new(0xFF8A4FE8, 0xFF4A24B0) { Corner = 70 };

    Counter balance = null!;
    TrophyStand trophy = null!;
    Node prize = null!;
    Label prizeAmount = null!;
    Node words = null!;
    PackProgressPanel? progress;
    ShareRow shareRow = null!;

    void Build()
    {
        TurnWithWindow();
        Node.Child("Dim")!.Get<Image>()!.Color = wash;
        var page = WindowRect.Part("Page", Fill());
        var hero = BuildHero(page);
        var card = BuildCard(page);
        shareRow = page.Part("Shares", Top()).Add(new ShareRow(shares));
        // A hidden row takes no room, since WinLayout skips inactive blocks.
        shareRow.Node.ActiveSelf = shares.Count > 0;
        var next = page.NextButton(Bottom(), NextClick);
        page.Add(new WinLayout(hero, trophy.Node, card, shareRow.Node, next));
        BuildTopBar();
        WindowRect.Confetti();
    }

    void BuildTopBar()
    {
        // Coins the counter still has to gain by animation. The counter gets the amount at once
        // and follows it through the lambda, so a later change of the field is seen there.
        coinsToCome = Level.Prize?.Coins ?? packRewardCoins;
        balance = WindowRect.PrizeCounter(TopRight(36, 40), coinsToCome);
        FollowBalance(balance, () => coinsToCome);
        WindowRect.RoundButton("Icons/ThumbUp", TopLeft(36, 40), ShowRateDialog, plate: Plates.Token with { RimWidth = 4 });
        if (!Is2026 && Level.IsProgress && QVGameManager.Instance.ShowAds)
            WindowRect.NoAdsButton(TopLeft(160, 40), ShowNoAdsPopup);
    }

    Node BuildHero(Node page)
    {
        var hero = page.Part("Hero", Top(), (960, WinLayout.LowestHero));
        hero.Shine(Middle(up: -70));
        // Lowered by half the title's 170, which centres the trophy in the space under the ribbon:
        // in a hero 590 high, at 295 + 85 = 380, midway between 170 and 590.
        trophy = hero.Part("Trophy", Middle(up: -WinLayout.TitleHeight / 2), (820, TrophyStand.Height))
            .Add(new TrophyStand(starsWon > 0 ? Level.Title : Level.WinInscription, Level.WinPicture, starsWon));
        var title = hero.Ribbon(Skin.Crimson, Level.WinTitle, Top(10), 840, 170).Node.Parent!;
        title.GrowIn(SecondsToTitle);
        return hero;
    }

    // The prize sits on the card's upper edge.
    Node BuildCard(Node page)
    {
        const float inner = CardWidth - 2 * Margin;
        var block = page.Part("Summary", Top());
        // Starts without height, because only the laid-out words tell how high the card must be.
        // It is sized further down.
        var card = block.Card("", (CardWidth, 0), Top(PrizeHeight / 2));
        var top = PrizeHeight / 2 + 14;
        if (Level.WinGoal is { } goal)
        {
            progress = card.Part("Set", Top(top), (inner, PackProgressPanel.Height)).Add(new PackProgressPanel(goal));
            top += PackProgressPanel.Height;
        }

        words = BuildWords(card.Part("Found words", Top(top + 20), (inner, 0)));
        // Without a goal and with one row of words, top is 70 + 14 = 84 and the tray 82 + 32 =
        // 114, so the card becomes 84 + 20 + 114 + 40 = 258 high. The block adds 70 for the half
        // of the prize that stands above the card.
        card.Size = new(CardWidth, top + 20 + words.Height + Margin);
        block.Size = card.Size + new Vector2(0, PrizeHeight / 2);
        var offer = Offer(RewardedClick);
        // Makes room for the ad button. A coin plate of 440 centred at -220 ends at 0, and the
        // button of 420 centred at 230 starts at 20.
        var place = offer is null ? Top() : Top(right: -AdWidth / 2 - 10);
        var width = Level.WinNote is null ? 440f : 680;
        // The rays' centre is a share of the width: 116 / 440 is about 0.26, right behind the
        // picture.
        var look = prizeLook with { RaysAt = new(PrizePicture / width, 0.5f) };
        prize = BuildPrize(block.Framed(look, place, (width, PrizeHeight)).Node);
        if (offer is not null)
            block.AdButton(Top(-4, right: 220 + 10), offer, AdWidth);
        return block;
    }

    Node BuildWords(Node tray)
    {
        const float padding = 16;
        var face = tray.Plate(Plates.Inset, Fill()).Node;
        var chips = face.Part("Words", Top(padding), (tray.Width - padding, 0));
        WordChips.Fill(chips, FoundWords, FoundExtraWords, MostRowsOfWords);
        // The chips appear one after another, 0.05 seconds apart: the first after 0.25, the third
        // after 0.35.
        foreach (var (place, chip) in chips.Children.Index())
            chip.GrowIn(0.25 + place * 0.05);
        // Fill has set the chips' height by now, so the tray can close around them. BuildCard
        // reads this height next.
        tray.Size = tray.Size with { Y = chips.Height + 2 * padding };
        Buttons.Pressable(tray, face, OpenFoundWordsPanel);
        return tray;
    }

    /// <summary>
    /// Hands back the icon instead of the plate, so that the coins later fly from the picture.
    /// </summary>
    Node BuildPrize(Node plate)
    {
        var isCoins = Level.WinNote is null;
        var (picture, text) = (isCoins ? "UI/coins_2" : Level.WinPicture!, Level.WinNote ?? $"+{CoinsToReward}");
        prizeAmount = plate.Title(text, at => at.Fill(200, 0, 40, 6), isCoins ? 108 : 64, Palette.Night);
        (prizeAmount.Color, prizeAmount.Wrap, prizeAmount.MinSize) = (Palette.PaleGold, false, 36);
        var icon = plate.Picture(picture, Middle(PrizePicture - plate.Width / 2, 16), isCoins ? 210 : 160).Node;
        prizeAmount.Node.GrowIn(0.45);
        icon.GrowIn(0.35).Then(plate.Glitter);
        return icon;
    }

    /// <summary>
    /// Null means no ad button. The words panel asks again when it opens, so its offer follows what
    /// is loaded then.
    /// </summary>
    WinButtonBuilders.AdOffer? Offer(Action watch) => HasRewardedAd ? new(RewardedCoinsToReward, CoinsToReward, watch) : null;

    /// <summary>
    /// A press during the way out is ignored, so no panel opens over a closing screen.
    /// </summary>
    void OpenFoundWordsPanel()
    {
        if (!IsLeaving)
            new FoundWordsPopUp(FoundWords, FoundExtraWords, NextClick, Offer(RewardedClick)).Open();
    }
}
