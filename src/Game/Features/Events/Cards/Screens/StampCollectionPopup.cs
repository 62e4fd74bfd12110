using System.Numerics;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards.Screens;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The sets of the album, a page each, with their cards. Only the pages in sight hold any.</summary>
sealed class StampCollectionPopup(int firstIndex, Action<string>? onCardClicked) : EventWindow
{
    const int Columns = 3;
    const double StarsDelay = 0.05;

    static readonly Vector2 pitch = new(344, 432);

    static readonly EventTheme sunset = CardLooks.Theme with
    {
        Sky = (0xFFFF7E5C, 0xFFFFB470, 0xFFFFE08A),
        Land = (0xFFE8935A, 0xFFEC9A5C, 0xFFF0C456),
    };

    FAScrollSnapBehaviour pager = null!;
    ProgressBar progress = null!;
    Node facts = null!;
    Node cover = null!;
    Label albumProgressText = null!;
    Button prevSetButton = null!;
    Button nextSetButton = null!;
    int currentSetIndex = -1;

    static List<SetDefinition> Sets => CardLooks.Album.sets;

    /// <summary>Without a callback, a tap on a card inspects it.</summary>
    public static void ShowPopup(string? setId, Action<string>? onCardClicked = null) =>
        ShowAtIndex(StampCollectionManager.AlbumDefinition?.sets.FindIndex(set => set.setId == setId) ?? -1, onCardClicked);

    public static void ShowAtIndex(int setIndex, Action<string>? onCardClicked = null)
    {
        if (!StampCollectionManager.IsInitialized)
            Log.Warning("[StampCollectionPopup] StampCollectionManager not initialized");
        else if (CardLooks.Album.GetSet(setIndex) is null)
            Log.Warning($"[StampCollectionPopup] Set not found: {setIndex}");
        else
            new StampCollectionPopup(setIndex, onCardClicked).Open();
    }

    protected override void OnCreated()
    {
        Build(sunset, "", headerHeight: 330, summaryHeight: 120);
        TitleLabel.AsName();
        progress = Summary.EventBar(Theme, Middle(right: 30), 600);
        progress.Node.Add(new ProgressBarAutoAnimate(progress) { PopScale = 1.04f });
        facts = Summary.Part("Facts", Fill());
        BuildMedal();
        BuildPages(Board(PaneWidth, 1460));
        ShowSet(firstIndex);
        foreach (var (index, card) in Find.Below<StampCardItem>(pager.Node).Index())
            card.Stars.PlayAnimation(WinSeqOpenLength + index * StarsDelay);
    }

    void BuildMedal()
    {
        var medal = Header.Framed(Theme.Panel with { Corner = 94, RimWidth = 10 }, Middle(), (188, 188)).Node;
        medal.Turns(BottomLeft(36, -116), Bottom(220)).Add(new Orientation_LocalScale(new(1, 2.2f)));
        cover = medal.Part("Cover", Fill(10)).Add(new Mask { Radius = 84 }).Node;
    }

    void BuildPages(Node board)
    {
        var snapper = new FAScrollSnapBehaviour { ForcedShare = 1, SnapToFirst = true, DecelerationRate = 12 };
        snapper.StartingPage = firstIndex;
        pager = board.Pager(snapper, Top(), (PaneWidth, 1330));
        Sets.ForEach(set => pager.View.Content.Part(set.setId, Middle()));
        pager.OnScrollToPage.Add(ShowSet);
        pager.OnScrollStarted.Add(() => Array.ForEach([currentSetIndex - 1, currentSetIndex + 1], FillPage));
        pager.OnScrollEnded.Add(EmptyOtherPages);
        albumProgressText = board.Plate(Theme.Pill, Bottom(28), (260, 80)).Node.Text("", Fill(), 52, Palette.White);
        prevSetButton = board.SignButton(Theme.Skin, Sign.Back, "Previous", Bottom(14, right: -220), pager.PreviousScreen, 108);
        nextSetButton = board.SignButton(Theme.Skin, Sign.Next, "Following", Bottom(14, right: 220), pager.NextScreen, 108);
    }

    void ShowSet(int index)
    {
        if (index == currentSetIndex)
            return;
        var set = Sets[currentSetIndex = index];
        (TitleLabel.Text, albumProgressText.Text) = (set.displayName, $"{index + 1} / {Sets.Count}");
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);
        progress.ShowProgress(collected, total);
        progress.Node.Get<ProgressBarAutoAnimate>()!.AnimateToValue(progress.Value);
        Offer(prevSetButton, index > 0);
        Offer(nextSetButton, index < Sets.Count - 1);
        ShowFacts(set);
        FillPage(index);

        static void Offer(Button button, bool isOffered) =>
            (button.Interactable, button.Node.GetOrAdd<FadeGroup>().Alpha) = (isOffered, isOffered ? 1 : 0.35f);
    }

    // The old ones go last, so that a sheet that both covers lie on stays decoded.
    void ShowFacts(SetDefinition set)
    {
        List<Node> old = [.. facts.Children, .. cover.Children];
        SeasonPicture.Show(cover, CardLooks.Album.CoverSpriteOf(set), Middle(), (252, 168));
        var rewards = CardLooks.RewardsOf(set);
        var prize = facts.Part("Set reward", Right(100, up: 2), (120, 120));
        var disc = prize.Framed(new(Palette.White, Palette.Paper) { Corner = 60 }, Fill(4)).Node;
        disc.Icon(rewards.FirstOrDefault()?.Icon, Middle(), 96);
        if (StampCollectionManager.GetSetState(set.setId) >= SetState.Completed)
            disc.Tick(BottomRight(-20, -10));
        Buttons.Pressable(prize, disc, () => ChestContentTooltip.Show(prize, rewards));
        old.ForEach(part => part.Destroy());
    }

    void FillPage(int index)
    {
        if (pager.View.Content.Children.ElementAtOrDefault(index) is not { Children.Count: 0 } page)
            return;
        foreach (var (place, card) in Sets[index].cards.Index())
        {
            var info = StampCollectionUserData.GetCardInfo(card);
            var cell = Top(44 + place / Columns * pitch.Y, right: (place % Columns - 1) * pitch.X);
            var slot = page.Part("Slot", cell, CardLooks.CardSize);
            var item = StampCardItem.Build(slot, Middle(), card, info.Collected, info.CardCount);
            Buttons.Pressable(slot, item.Node, () => OnCardItemClicked(card));
        }
    }

    void EmptyOtherPages(int shown)
    {
        foreach (var page in pager.Pages.Where((_, index) => index != shown))
            page.DestroyChildren();
    }

    void OnCardItemClicked(StampDefinition card)
    {
        if (onCardClicked is null)
            new CardInspectionScreen(card).Open();
        else
            onCardClicked(card.cardId);
    }
}
