/*
 * Opens stored packs and shows what came out. OpenPacks first has the manager open them, gathering
 * the cards and the sets completed on the way, and only then creates the screen. A small single
 * pack starts with CardPackDisplay and goes on to ShowPage when it has torn; otherwise the first
 * page comes at once. Each page gets a new PackContentsShowcaseController, and AdvanceStage moves
 * on through the remaining pages, then the completed sets, and then closes. The FTUE stage is a
 * separate short path that builds none of this.
 */
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>
/// Plays back the opening of a pack, whose cards and rewards are stored already: the pack tears, its cards fly out and turn over,
/// and the sets that it has completed are celebrated one by one. Ending it early loses nothing.
/// </summary>
sealed class OpenCardPackController : QVWindow
{
    const int CardsPerPage = 6;

    // Null when the cards come in pages, without a pack that tears.
    readonly CardPackType? packType;
    /// <summary>
    /// Holds at least one page, even an empty one, so that the first ShowPage has something to
    /// dequeue. 14 cards give pages of 6, 6 and 2.
    /// </summary>
    readonly Queue<CardRevealResult[]> resultPages;
    readonly Queue<SetDefinition> setsCompleted;
    Node content = null!;
    Node counters = null!;
    Counter? sparksCounter;
    Label heading = null!;
    Node collectButton = null!;
    CardPackDisplay? packDisplay;
    PackContentsShowcaseController? showcase;

    OpenCardPackController(CardPackType? packType, List<CardRevealResult> results, List<SetDefinition> sets)
    {
        // More cards than one page holds drop the pack: 6 cards still tear out of it, 7 start
        // directly with the first page.
        this.packType = results.Count <= CardsPerPage ? packType : null;
        (resultPages, setsCompleted) = (new(results.Chunk(CardsPerPage).DefaultIfEmpty([])), new(sets));
    }

    public enum Stage
    {
        FTUE,
        Pack,
        Summary,
        SetComplete,
    }

    /// <summary>
    /// ForceDisplayFTUE sets another stage before Open, because the overrides below and OnCreated
    /// depend on it. Without a pack, ShowPage moves it to Summary during creation.
    /// </summary>
    public Stage CurrentStage { get; private set; } = Stage.Pack;

    protected override bool ClosesWhenTouchedBeside => CurrentStage == Stage.FTUE;

    protected override float EndBGTransparency => CurrentStage == Stage.FTUE ? base.EndBGTransparency : 0;

    protected override float StartScale => CurrentStage == Stage.FTUE ? base.StartScale : 1;

    /// <summary>Opens the pack that was awarded last.</summary>
    /// <param name="openedCallback">Runs when its cards are stored and the screen starts.</param>
    /// <param name="dismissedCallback">Runs when the screen has closed.</param>
    public static void OpenAnyPack(Action? openedCallback = null, Action? dismissedCallback = null) =>
        OpenPacks(
            [.. StampCollectionUserData.GetUnopenedPacks().TakeLast(1)], isTorn: true, openedCallback, dismissedCallback);

    /// <summary>Opens every pack, and shows all their cards in pages.</summary>
    public static void OpenAllPacks() => OpenPacks(StampCollectionUserData.GetUnopenedPacks(), isTorn: false);

    /// <summary>Only explains the collection.</summary>
    public static void ForceDisplayFTUE() => new OpenCardPackController(null, [], []) { CurrentStage = Stage.FTUE }.Open();

    /// <summary>
    /// The one way forward, for the collect button and the back button. With 8 cards and one
    /// completed set, the first press shows page two, the second the set, and the third closes the
    /// window.
    /// </summary>
    public void AdvanceStage()
    {
        if (CurrentStage == Stage.FTUE)
            CloseWindow();
        else if (CurrentStage == Stage.Pack)
            TearPack();
        else if (resultPages.Count > 0)
            ShowPage();
        else if (setsCompleted.TryDequeue(out var set))
            ShowCompletedSet(set);
        else
            CloseWindow();
    }

    public override void OnAndroidBackButtonPressed()
    {
        // While the cards still move, the first press only finishes them; the next one moves on.
        if (showcase is { IsAnimating: true })
            SkipToSummaryEnd();
        else
            AdvanceStage();
    }

    protected override void OnCreated()
    {
        if (CurrentStage == Stage.FTUE)
        {
            // The fields for the heading, content, counters and button stay unset on this path, so
            // nothing that uses them may run in the FTUE stage.
            Node.Add(new StampFTUEController(this));
            return;
        }
        TurnWithWindow();
        Node.Add<HideBannerWhenEnable>();
        CardLooks.BackdropOf(packType ?? CardPackType.Basic).ShowBehind(this);
        content = WindowRect.Part("Stage", Fill());
        counters = WindowRect.Part("Counters", Fill());
        heading = WindowRect.Ribbon(CardLooks.Theme.Skin, "", Top(), 760, 150);
        heading.Node.Parent!.Turns(Top(160), Top(30));
        collectButton = WindowRect.Button(Skin.Green, "COLLECT", Bottom(), AdvanceStage, 560, 160)
            .Node.Turns(Bottom(110), Bottom(30));
        // It appears once the cards have landed or are skipped, or at once when no pack is torn.
        collectButton.Hide();

        if (packType is { } type)
            ShowPack(type);
        else
            ShowPage();
    }

    protected override void OnUpdate()
    {
        // A press anywhere ends the card animation, but not when another window lies on top.
        if (Pointer.WentDown && showcase is { IsAnimating: true } && IsTopModal())
            SkipToSummaryEnd();
    }

    static void OpenPacks(
        List<CardPackInstance> packs, bool isTorn, Action? openedCallback = null, Action? dismissedCallback = null)
    {
        if (packs.Count == 0)
        {
            Log.Info("[OpenCardPackController] No packs to open");
            return;
        }
        var sets = new List<SetDefinition>();
        // Listens only while the packs are being opened, so the list holds just the sets that
        // these packs complete, in the order reported.
        StampCollectionManager.OnSetCompleted.Add(sets.Add);
        // ToList makes the opening happen here. Left lazy, it would run after the listener is
        // removed and the completed sets would be missed. OfType drops the packs that gave null.
        var opened = packs.Select(StampCollectionManager.OpenPack).OfType<List<CardRevealResult>>().ToList();
        StampCollectionManager.OnSetCompleted.Remove(sets.Add);
        // Nothing was opened, so there is no screen and neither callback runs.
        if (opened.Count == 0)
            return;
        // A pack screen that is still up gives way to the new one.
        Find.First<OpenCardPackController>()?.Node.Destroy();
        var screen = new OpenCardPackController(isTorn ? packs[0].packType : null, [.. opened.SelectMany(cards => cards)], sets)
            .Open();
        screen.OnClosed.Add(() => dismissedCallback?.Invoke());
        screen.OnClosed.Add(() => StampCollectionManager.ClaimGrandPrize());
        openedCallback?.Invoke();
    }

    void ShowPack(CardPackType type)
    {
        ShowHeading(CardLooks.GetPackTypeName(type));
        var stage = content.Part("Pack stage", Fill());
        // OnCardFlyAnimationComplete looks for this group above the pack, to fade out the pack and
        // all that is left of its stage.
        stage.Add<FadeGroup>();
        packDisplay = stage.Part("Pack display", Middle(up: -10)).Add(new CardPackDisplay(type));
        packDisplay.Node.Add(new Orientation_LocalScale(new(1.35f, 0.9f)));
        var caption = stage.Title("Tap to open!", Bottom(), 92, width: 900);
        caption.Node.Turns(Bottom(190), Bottom(36)).Pulse();
        stage.Add<Touchable>().Node.Add(new Button { Precedence = 1 }).OnClick.Add(TearPack);
    }

    void TearPack()
    {
        // Does nothing once the pack is opening or has been removed, so repeated taps and back
        // presses are harmless.
        if (packDisplay is not { IsOpening: false })
            return;
        // The pack's parent is its stage, and the label found there is the caption.
        packDisplay.Node.Parent!.GetBelow<Label>()!.FadeTo(0, 0.3);
        packDisplay.OpenPack(ShowPage);
    }

    void ShowPage()
    {
        CurrentStage = Stage.Summary;
        showcase?.Node.Destroy();
        // Comes before the showcase for two reasons: its sum must still include the page that is
        // dequeued next, and the showcase reads the counter's value when it is created.
        ShowSparksCounter();
        showcase = BuildStage("Summary")
            .Add(new PackContentsShowcaseController(resultPages.Dequeue()) { SparksCounter = sparksCounter });
        ShowHeading("Your Cards");
        showcase.StartCardFlyAnimation(packDisplay?.GetCardSpawnTransform(), OnCardFlyAnimationComplete);
        // With a pack, the button waits for OnCardFlyAnimationComplete or a skip. Later pages have
        // no pack any more and show it at once.
        if (packDisplay is null)
            ShowCollectButton();
        else
            packDisplay.FadeOutFakeCardDisplay(0.3);
    }

    // It starts without the card stars of the cards that are still to be shown.
    void ShowSparksCounter()
    {
        // With a balance of 50 and pages that earned 5 and 3, the counter starts at 42 for the
        // first page and is set to 47 for the second.
        var toCome = resultPages.Sum(page => page.Sum(result => result.sparksEarned));
        if (toCome > 0)
            sparksCounter ??= counters.Counter(CardLooks.CardStar, TopLeft(36, 30), 0);
        sparksCounter?.Set(StampCollectionUserData.SparksBalance - toCome);
    }

    /// <summary>The room between the heading and the button.</summary>
    Node BuildStage(string name) =>
        content.Part(name, Fill()).Turns(at => at.Fill(16, 340, 16, 290), at => at.Fill(40, 200, 40, 200));

    void OnCardFlyAnimationComplete()
    {
        packDisplay?.Node.GetAbove<FadeGroup>()!.FadeTo(0, 0.5).Then(RemovePack);
        ShowCollectButton();
    }

    void SkipToSummaryEnd()
    {
        // Skipping stops the routine that would have reported the landing, so the pack is removed
        // and the button shown from here. Both steps may also have been done already and then do
        // nothing.
        showcase!.SkipAnimations();
        RemovePack();
        ShowCollectButton();
    }

    void RemovePack()
    {
        // Destroys the whole stage, with its caption and its tap area. The cleared field tells the
        // later pages that there is no pack to fly from.
        packDisplay?.Node.Parent!.Destroy();
        packDisplay = null;
    }

    void ShowCompletedSet(SetDefinition set)
    {
        (CurrentStage, showcase, packDisplay) = (Stage.SetComplete, null, null);
        // The fields that point into this content are cleared first, so that a press or OnUpdate
        // does not reach a destroyed showcase.
        content.DestroyChildren();
        foreach (var counter in counters.Children)
            counter.Hide(); // What still flies to it needs a goal.
        ShowHeading("Set Complete!");
        // This prize and the rewards of the sets still queued go along as what is yet to come, for
        // the counters of this stage.
        var prize = RewardHelper.ConvertRewards(News.Untold<RewardItem>(StampCollectionUserData.PrizeNews));
        BuildStage("Set").Add(new SetCompleteStage(
            set, counters.Part("Set counters", Fill()), [.. setsCompleted.SelectMany(CardLooks.RewardsOf), .. prize]));
        Node.IgnoreStrayTaps();
    }

    void ShowHeading(string text)
    {
        heading.Text = text;
        heading.Node.Parent!.PopIn();
    }

    void ShowCollectButton()
    {
        // A skip can follow a landing that has already shown the button; without this test it
        // would fade in a second time.
        if (collectButton.ActiveSelf)
            return;
        collectButton.Show();
        collectButton.Add<FadeGroup>().FadeTo(0, 0.3).From();
        collectButton.IgnoreStrayTaps(); // Not the cards: a tap beside it turns them all.
    }
}
