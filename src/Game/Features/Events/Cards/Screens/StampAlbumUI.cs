/*
 * Shows the season's progress, a scrolling grid of set tiles and a foot with buttons for chests
 * and packs. ShowAlbum opens the window, and OnCreated builds the parts, fills them through
 * RefreshUI and subscribes that method to changes of the packs. The tiles arrive one per frame
 * from DealSets, so setItems grows while the window is already in use. A tap on a tile opens the
 * popup of that set, whose closing refreshes the album again.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The season's album: all its sets, the grand prize, the way to the card-star chests and to the next pack.</summary>
sealed class StampAlbumUI(Action<string>? onSetClicked) : EventWindow
{
    const float FootHeight = 156;

    readonly List<SetItemDisplay> setItems = [];
    ProgressBar progress = null!;
    ProgressBarAutoAnimate filling = null!;
    Node grandPrizeClaimed = null!;
    Label sparksText = null!;
    PushButton openPackButton = null!;
    Image waitingPack = null!;
    Badge packBadge = null!;
    Badge chestBadge = null!;

    /// <summary>Null while it is closed.</summary>
    public static StampAlbumUI? Instance => OpenModals.OfType<StampAlbumUI>().FirstOrDefault();

    protected override double WinSeqOpenLength => CollectionPopup.OpenSeconds;

    protected override double WinSeqCloseLength => CollectionPopup.CloseSeconds;

    /// <summary>
    /// The last one in the list of unopened packs. With none left, Basic stands in, so that the
    /// button still has a picture.
    /// </summary>
    static CardPackType NextPack => StampCollectionUserData.GetUnopenedPacks().LastOrDefault()?.packType ?? CardPackType.Basic;

    public static void ShowAlbum(Action<string>? onSetClicked = null)
    {
        if (StampCollectionManager.IsInitialized)
            new StampAlbumUI(onSetClicked).Open();
        else
            Log.Warning("[StampAlbumUI] StampCollectionManager not initialized");
    }

    /// <summary>
    /// Brings what can change up to date from the stored data. It runs at the end of OnCreated,
    /// after changes of the packs and when a set's popup closes, so it must bear repeated calls.
    /// </summary>
    public void RefreshUI()
    {
        var (collected, packs) = (StampCollectionUserData.UniqueCardsCollected, StampCollectionUserData.GetUnopenedPackCount());
        // The text still holds the count of the last refresh here, so the bar is animated just
        // when that has changed, say from 12 to 14 cards. Setting the text first would make the
        // two equal, and the bar would stay where it was.
        if (progress.Text != $"{collected}/{CardLooks.Config.TotalCards}")
            filling.AnimateToValue(StampCollectionManager.CompletionPercentage / 100);
        progress.Text = $"{collected}/{CardLooks.Config.TotalCards}";
        sparksText.Text = $"{StampCollectionUserData.SparksBalance:N0}";
        // One affordable tier is enough for the mark.
        chestBadge.Show(Enum.GetValues<DuplicatesStoreChestTier>().Any(StampCollectionManager.CanAffordChest) ? "!" : "");
        (packBadge.Count, openPackButton.Skin) = (packs, packs > 0 ? Skin.Gold : Skin.Off);
        ShowWaitingPack(isAny: packs > 0);
        grandPrizeClaimed.ActiveSelf = StampCollectionManager.CurrentState is AlbumState.Completed or AlbumState.Prestige;
        // Holds just the tiles dealt so far; one that is dealt later refreshes itself when it is
        // created.
        setItems.ForEach(item => item.Refresh());
    }

    /// <summary>
    /// The build steps set the fields that RefreshUI writes to, so they must run before it.
    /// </summary>
    protected override void OnCreated()
    {
        Build(CardLooks.Theme, CardLooks.Album.displayName, summaryHeight: 160, onInfo: OpenCardPackController.ForceDisplayFTUE);
        TitleLabel.AsName();
        CardLooks.Front?.Prepare(); // for the set that is opened next
        SeasonPicture.Show(Scenery, "header/0", Bottom(), (1080, 520));
        CardLooks.ShowFan(Crest(height: 330));
        ShowTimer(() => StampCollectionManager.GetTimeRemaining() is { } left ? EventTimerHelper.FormatRemaining(left) : "");
        BuildProgress();
        BuildSets();
        BuildFoot();
        RefreshUI();
        CloseWhen(() => StampCollectionManager.HasSeasonEnded);

        // Every pack and every purchase ends with this event, when all their cards and sets are stored.
        StampCollectionManager.OnPackInventoryChanged.Add(_ => RefreshUI(), this);
        OnFinishOpen.Add(Welcome);
    }

    // The prize of an album that was completed in a run that ended before the last pack's show did.
    static void Welcome()
    {
        // Until the tutorial has been seen, it is queued in place of the claim, which then waits
        // for a later opening of the album.
        if (StampCollectionUserData.HasSeenPackTutorial)
            StampCollectionManager.ClaimGrandPrize();
        else
            PopupQueue.OpenUnasked(OpenCardPackController.ForceDisplayFTUE);
    }

    void ShowWaitingPack(bool isAny)
    {
        waitingPack.Picture = RewardHelper.GetPackTypeSprite(NextPack.PackTypeToId());
        // Refreshes come repeatedly, so the old wiggle is stopped and its tilt undone first;
        // otherwise the pack could stay askew once none is left to open.
        waitingPack.Node.StopTweens();
        waitingPack.Node.Rotation = 0;
        if (isAny)
            waitingPack.Node.Wiggle(delay: 1);
    }

    void BuildProgress()
    {
        Summary.GrowIn(0.03);
        Summary.After(0.08, () => Summary.GrandPrizePanel(Middle(up: -76)).OnlyWhenWide().Scale = new(0.88f));
        var row = Summary.Part("Progress", Middle(), (PaneWidth, Summary.Height)).Turns(Middle(), Middle(up: 130));
        progress = row.EventBar(Theme, Middle(right: -20, up: -14), 780);
        filling = progress.Node.Add(new ProgressBarAutoAnimate(progress) { PopScale = 1.04f });
        row.Picture("UI/premium_pack", Left(40, up: -12), 130);
        var prize = row.Part("Grand prize", Right(44, up: -4), (170, 130));
        var look = prize.Part("Look", Fill());
        look.Sunburst(Middle(), 260, Skin.Gold.Top);
        look.Icon(CardLooks.Config.grandPrize?.GetRewardDisplay(), Middle(), 160);
        grandPrizeClaimed = look.Tick(BottomRight(0, 4));
        // Without a grand prize the tooltip gets an empty list.
        Buttons.Pressable(prize, look, () => ChestContentTooltip.Show(prize, CardLooks.Config.grandPrize?.GetRewards() ?? []));
    }

    void BuildSets()
    {
        BodyGround(bottom: -6);
        var grid = Body.Grid(at => at.Fill(bottom: FootHeight), SetItemDisplay.Size, spacing: 30);
        grid.Content.Get<GridLayout>()!.Padding = new(0, 22, 0, 36);
        // The slots for all sets are made at once, so the grid has its full length while the tiles
        // still arrive.
        this.Run(DealSets([.. CardLooks.Album.sets.Select(_ => grid.Content.Part("Slot", Middle()))]));
        var groove = Plate.Flat(SKColors.Black.Fade(0.25f));
        var track = Body.Plate(groove, at => at.Fill(PaneWidth - 22, 24, 12, FootHeight + 24)).Node;
        track.Add(new ScrollBar { View = grid, Handle = track.Plate(Plate.Flat(0xFF9BE8B8), Fill()).Node });
    }

    // One in each frame: painting them all at once would hold up the opening.
    IEnumerator DealSets(Node[] slots)
    {
        // Zip pairs slot and set by position, both being in the order of the album's sets.
        foreach (var (slot, set) in slots.Zip(CardLooks.Album.sets))
        {
            yield return null;
            setItems.Add(SetItemDisplay.Build(slot, Middle(), set, () => OnSetItemClicked(set.setId)));
            slot.PopIn();
        }
    }

    void OnSetItemClicked(string setId)
    {
        Log.Info($"[StampAlbumUI] Set clicked: {setId}");
        // The popup forgets the unseen cards of its set as it closes, and the tiles' new badges
        // depend on those. When no popup could be shown, no handler is added, yet the callback
        // below still runs.
        StampCollectionPopup.ShowPopup(setId)?.OnClosing.Add(RefreshUI, this);
        onSetClicked?.Invoke(setId);
    }

    static void OnOpenPackClicked()
    {
        if (StampCollectionUserData.GetUnopenedPackCount() == 0)
            Toast.ShowMessage("Win card packs in events and tear them open.");
        OpenCardPackController.OpenAnyPack();
    }

    void BuildFoot()
    {
        var foot = Body.Framed(Theme.DarkPanel, Bottom(14), (PaneWidth - 24, FootHeight - 4)).Node;
        foot.GrowIn(0.1);
        var store = foot.Button(Skin.Violet, "", Left(22), CardStarsPopup.ShowPopup, 430, 112);
        store.Node.Name = "Card stars";
        store.Face.Node.Picture(CardLooks.CardStar, Left(20), 88);
        store.Face.Node.Picture("UI/chest_blue", Right(18), 100);
        chestBadge = store.Node.Badge();
        // The button's own label serves as the display of the balance, which RefreshUI writes.
        sparksText = store.Label;
        sparksText.Node.Fill(left: 110, right: 120);
        openPackButton = foot.Button(Skin.Gold, "Open Pack", Right(22), OnOpenPackClicked, 550, 112);
        waitingPack = openPackButton.Face.Node.Picture("UI/basic_pack", Left(6, up: 8), 130);
        openPackButton.Label.Node.Fill(left: 130, right: 30);
        packBadge = openPackButton.Node.Badge();
    }
}
