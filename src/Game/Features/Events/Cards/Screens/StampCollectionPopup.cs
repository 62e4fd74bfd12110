/*
 * Shows the album's sets as pages to scroll or step through with arrows, under a header, progress
 * bar and reward that follow the page. ShowPopup and ShowAtIndex both go through Show, which looks
 * the set up and opens the window. ShowSet is the hub: it runs for the first page and when the
 * pager reaches another, and updates what depends on currentSetIndex. Pages start as bare nodes;
 * FillPage puts cards on them as they come into sight, and EmptyOtherPages takes them off once a
 * scroll has ended.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The sets of the album, a page each, with their cards. Only the pages in sight hold any.</summary>
sealed class StampCollectionPopup(int firstIndex, Action<string>? onCardClicked) : EventWindow
{
    const string Tag = "[StampCollectionPopup]";
    const int Columns = 3;
    const double DealDelay = 0.05;

    /// <summary>
    /// The step from one card to the next, across and down.
    /// </summary>
    static readonly Vector2 pitch = new(344, 432);

    static readonly EventTheme sunset = CardLooks.Theme with
    {
        Sky = (0xFFFF7E5C, 0xFFFFB470, 0xFFFFE08A),
        Land = (0xFFE8935A, 0xFFEC9A5C, 0xFFF0C456),
    };

    FAScrollSnapBehaviour pager = null!;
    ProgressBar progress = null!;
    Node facts = null!;
    SetHeader header = null!;
    Label albumProgressText = null!;
    Button prevSetButton = null!;
    Button nextSetButton = null!;
    /// <summary>
    /// Stays -1 until the first ShowSet, so that index 0 doesn't pass for a page that is already
    /// shown.
    /// </summary>
    int currentSetIndex = -1;

    protected override double WinSeqOpenLength => CollectionPopup.OpenSeconds;

    protected override double WinSeqCloseLength => CollectionPopup.CloseSeconds;

    static List<SetDefinition> Sets => CardLooks.Album.sets;

    /// <summary>Without a callback, a tap on a card inspects it. Null when there is no such set.</summary>
    public static QVWindow? ShowPopup(string? setId, Action<string>? onCardClicked = null) =>
        Show(album => album.GetSetById(setId), $"{setId}", onCardClicked);

    /// <inheritdoc cref="ShowPopup"/>
    public static QVWindow? ShowAtIndex(int setIndex, Action<string>? onCardClicked = null) =>
        Show(album => album.GetSet(setIndex), $"{setIndex}", onCardClicked);

    protected override void OnCreated()
    {
        Build(sunset, "", headerHeight: 330, summaryHeight: 120);
        TitleLabel.AsName();
        var row = Summary.Part("Row", Middle(), (PaneWidth, 120));
        progress = row.EventBar(Theme, Middle(right: -14), 520);
        progress.Node.Add(new ProgressBarAutoAnimate(progress) { PopScale = 1.04f });
        facts = row.Part("Facts", Fill());
        header = WindowRect.Add(new SetHeader(Header, Scenery, row));
        BodyGround();
        // ShowSet uses the pager and both arrow buttons, and the arrows call the pager, so the
        // order must be pages, arrows, set.
        BuildPages(Board(PaneWidth, 1460));
        BuildArrows();
        ShowSet(firstIndex);
        OnClosing.Add(ForgetNews);
        CloseWhen(() => StampCollectionManager.HasSeasonEnded);
    }

    static QVWindow? Show(Func<AlbumDefinition, SetDefinition?> find, string name, Action<string>? onCardClicked)
    {
        if (!StampCollectionManager.IsInitialized || find(CardLooks.Album) is not { } set)
        {
            var reason =
                StampCollectionManager.IsInitialized ? $"Set not found: {name}" : "StampCollectionManager not initialized";
            Log.Warning($"{Tag} {reason}");
            return null;
        }

        // One that is open already is kept, and turns to the set.
        var popup = (StampCollectionPopup)new StampCollectionPopup(Sets.IndexOf(set), onCardClicked).Open();
        // A new window starts at the set, so this moves just one that was open before. Such a
        // window goes on with the callback it was opened with.
        popup.NavigateToSet(set);
        return popup;
    }

    void NavigateToSet(SetDefinition set)
    {
        if (Sets.IndexOf(set) != currentSetIndex)
            pager.JumpToPage(Sets.IndexOf(set));
    }

    void BuildPages(Node board)
    {
        var snapper = new FAScrollSnapBehaviour { ForcedShare = 1, SnapToFirst = true, DecelerationRate = 12 };
        snapper.StartingPage = firstIndex;

        // In a wide window the arrows stand at the left, and the cards take their room.
        var frame = board.Part("Pages", Top(), (PaneWidth, 1330)).Turns(Top(), Middle());
        frame.Add(new Orientation_LocalScale(new(1, 1.1f)));
        pager = frame.Pager(snapper, Middle(), (PaneWidth, 1330));
        // One empty page for each set, in the order of Sets, so that a page's index is also the
        // index of its set.
        Sets.ForEach(set => pager.View.Content.Part(set.setId, Middle()));
        pager.OnScrollToPage.Add(ShowSet);
        // Both neighbours are filled, so either direction finds its cards. At the ends one index
        // is -1 or Sets.Count, which FillPage passes over.
        pager.OnScrollStarted.Add(() => Array.ForEach([currentSetIndex - 1, currentSetIndex + 1], FillPage));
        pager.OnScrollEnded.Add(EmptyOtherPages);
    }

    void BuildArrows()
    {
        var row = Body.Part("Arrows", Bottom(), (560, 108)).Turns(Bottom(16), Bottom(10, right: -2 * EventLayout.ColumnOffset));
        albumProgressText = row.Plate(Theme.Pill, Middle(), (260, 80)).Node.Text("", Fill(), 52, Palette.White);
        prevSetButton = row.SignButton(Theme.Skin, Sign.Back, "Previous", Left(), pager.PreviousScreen, 108).ForQuickTaps();
        nextSetButton = row.SignButton(Theme.Skin, Sign.Next, "Following", Right(), pager.NextScreen, 108).ForQuickTaps();
    }

    void ShowSet(int index)
    {
        if (index == currentSetIndex)
            return;
        // Must run before currentSetIndex changes, since it forgets the cards of the set that is
        // being left. Those of the set that comes up stay unseen for now, so AddCard can still
        // mark them as new.
        ForgetNews();
        var set = Sets[currentSetIndex = index];
        (TitleLabel.Text, albumProgressText.Text) = (set.displayName, $"{index + 1} / {Sets.Count}");
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);
        progress.ShowProgress(collected, total);
        progress.Node.Get<ProgressBarAutoAnimate>()!.AnimateToValue(progress.Value);
        Offer(prevSetButton, index > 0);
        Offer(nextSetButton, index < Sets.Count - 1);
        header.Show(set);
        ShowReward(set);
        // Does nothing when the start of a scroll has filled the page already; the first page is
        // still empty here.
        FillPage(index);
        static void Offer(Button button, bool isOffered) =>
            (button.Interactable, button.Node.GetOrAdd<FadeGroup>().Alpha) = (isOffered, isOffered ? 1 : 0.35f);
    }

    void ShowReward(SetDefinition set)
    {
        facts.DestroyChildren();
        // An empty list leads to a null icon and a blank amount below.
        var rewards = CardLooks.RewardsOf(set);
        var prize = facts.Part("Set reward", Right(160, up: 2), (120, 120));
        var disc = prize.Framed(new(Palette.White, Palette.Paper) { Corner = 60 }, Fill(4)).Node;
        disc.Icon(rewards.FirstOrDefault()?.Icon, Middle(), 96);
        facts.Outlined(rewards.FirstOrDefault()?.Amount ?? "", Right(16), 46, Theme.Ink, 130);
        if (StampCollectionManager.GetSetState(set.setId) >= SetState.Completed)
            disc.Tick(BottomRight(-20, -10));
        Buttons.Pressable(prize, disc, () => ChestContentTooltip.Show(prize, rewards));
    }

    void FillPage(int index)
    {
        // Passes over an index outside the pages as well as a page that has cards already, so that
        // none are dealt twice.
        if (pager.View.Content.Children.ElementAtOrDefault(index) is not { Children.Count: 0 } page)
            return;
        foreach (var (place, card) in Sets[index].cards.Index())
        {
            // Rows fill from the left: place 5 is in row 5 / 3 = 1 and column 5 % 3 = 2, which
            // gives 44 + 432 = 476 from the top and 344 to the right of the middle.
            var cell = Top(44 + place / Columns * pitch.Y, right: (place % Columns - 1) * pitch.X);
            var slot = page.Part("Slot", cell, CardLooks.CardSize);
            if (FinishedOpen)
            {
                AddCard(slot, card);
                continue;
            }
            // While the window is still opening, the cards are dealt one after another: place 4
            // waits 4 * 0.05 = 0.2 seconds.
            slot.PopIn(place * DealDelay);
            slot.After(place * DealDelay, () => AddCard(slot, card).Stars.PlayAnimation(WinSeqOpenLength));
        }
    }

    StampCardItem AddCard(Node slot, StampDefinition card)
    {
        var info = StampCollectionUserData.GetCardInfo(card);
        var item = StampCardItem.Build(slot, Middle(), card, info.Collected, info.CardCount);
        Buttons.Pressable(slot, item.Node, () => OnCardItemClicked(item));
        if (UnseenCards.Contains(card))
        {
            item.ShowNewBadge();
            item.PlayCollectAnimation();
        }
        return item;
    }

    /// <summary>
    /// Clears the neighbours that were filled when the scroll started, and the page that was left;
    /// the one shown keeps its cards.
    /// </summary>
    void EmptyOtherPages(int shown)
    {
        foreach (var page in pager.Pages.Where((_, index) => index != shown))
            page.DestroyChildren();
    }

    void ForgetNews()
    {
        // Before the first ShowSet there is no set to forget.
        if (currentSetIndex >= 0)
            Sets[currentSetIndex].cards.ForEach(UnseenCards.Forget);
    }

    void OnCardItemClicked(StampCardItem item)
    {
        Log.Info($"{Tag} Card clicked: {item.Card.cardId}");
        item.MarkAsViewed();
        if (onCardClicked is null)
            new CardInspectionScreen(item.Card).Open();
        else
            onCardClicked(item.Card.cardId);
    }
}
