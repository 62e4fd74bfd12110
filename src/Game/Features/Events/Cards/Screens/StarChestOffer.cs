/*
 * Offers one chest for sparks, with its picture, contents, price button and a bar of the sparks
 * saved towards it. OnCreated builds the parts once and ends with Refresh, which sets picture,
 * button and bar from the current balance and is to be called again when that changes. The
 * purchase itself is left to onBuy; SpringOpen just plays the opening, as a coroutine that the
 * caller runs.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>A chest that card stars buy: what it holds, its price, and how near the player is to it.</summary>
sealed class StarChestOffer(DuplicatesStoreChestConfig chest, Action onBuy) : Component
{
    const double RattleSeconds = 0.3;
    const double OpenSeconds = 0.45;

    public static readonly Vector2 RowSize = new(900, 290);
    public static readonly Vector2 ColumnSize = new(440, 700);

    Image picture = null!;
    PushButton button = null!;
    ProgressBar saved = null!;

    public Node Chest => picture.Node;

    /// <summary>
    /// Names the icon after the tier: Silver gives "chest_silver", and SpringOpen adds "_open" to
    /// it.
    /// </summary>
    string ChestName => "chest_" + $"{chest.tier}".ToLowerInvariant();

    public void Refresh()
    {
        // Also closes the chest again after SpringOpen, which leaves the open picture in place.
        picture.Picture = RewardHelper.LoadIcon(ChestName);
        button.Interactable = StampCollectionManager.CanAffordChest(chest.tier);
        // Capped at the price, so a balance of 800 towards a price of 500 shows as 500 of 500.
        saved.ShowProgress(Math.Min(StampCollectionUserData.SparksBalance, chest.sparksCost), chest.sparksCost);
    }

    public IEnumerator SpringOpen()
    {
        Sound.Play("ChestRattle");
        yield return Chest.ShakeRotation(8, RattleSeconds, vibrato: 20);
        Sound.Play("ChestOpen");
        picture.Picture = RewardHelper.LoadIcon(ChestName + "_open");
        Chest.Bump(0.3f);
        Chest.Burst(Skin.Gold.Top, 800);
        // Keeps the caller waiting while the open chest is in view.
        yield return Wait.Seconds(OpenSeconds);
    }

    protected override void OnCreated()
    {
        var skin = chest.tier switch
        {
            DuplicatesStoreChestTier.Bronze => EventTheme.SurvivalRun.Skin,
            DuplicatesStoreChestTier.Silver => Skin.Violet,
            _ => EventTheme.Shop.Skin,
        };
        Node.Framed(FramedPanel.Of(skin), Fill());
        var stand = Node.Part("Chest", Middle()).Turns(Left(150), Top(150));
        stand.Sunburst(Middle(), 300);
        picture = stand.Icon(RewardHelper.LoadIcon(ChestName), Middle(), 280);
        BuildContents(Node.Plate(Plate.Flat(skin.Lip.Fade(0.6f)) with { Corner = 30 }, Middle()).Node, skin);

        saved = Node.ProgressBar(Middle(), 270, height: 58);
        saved.Node.Turns(TopRight(26, 40), Bottom(168));
        saved.Label.Outline = new(skin.Lip, 0.12f);
        button = Node.Button(Skin.Gold, $"{chest.sparksCost:N0}", Middle(), onBuy, 270, 126).Guard(TapGuard.Buying);
        button.Node.Turns(BottomRight(26, 40), Bottom(30));
        button.Face.Node.Picture(CardLooks.CardStar, Left(16), 84);
        button.Label.Node.Fill(left: 96, right: 20);
        Refresh();
    }

    void BuildContents(Node tray, Skin skin)
    {
        tray.Turns(Left(300).Sized(286, 210), Top(286).Sized(360, 168));
        // The pack that comes with the chest is listed first, ahead of the additional rewards.
        var contents =
            RewardHelper.ConvertRewards([new("card_pack", 1, chest.includedPackType.PackTypeToId()), .. chest.additionalRewards]);
        // The rewards share a width of 276 evenly: three get 92 each, and their icons shrink from
        // 132 to 92 to fit.
        var width = 276f / contents.Count;
        foreach (var (index, reward) in contents.Index())
        {
            var slot = tray.Part("Reward", Middle(FromMiddle(index, contents.Count) * width), (width, 164));
            slot.Icon(reward.Icon, Top(), Math.Min(132, width));
            slot.Outlined(reward.Amount, Bottom(-2), 48, skin.Lip);
        }
    }
}
