/*
 * Runs the event's window on top of HiddenPuzzleManager, which decides what a tap does. Refresh
 * rebuilds door, strip and board from the manager's state; a tap goes through HandleTileTapped,
 * the tile's animation and, for a finished gem, ProcessDiscoveryAfterDelay. FinishReveal ends a
 * tap by taking new taps again or by claiming the stage, after which OnStageClaimed refreshes or
 * closes the window. WatchSchedule looks for a change of run each second, and isProcessingReveal
 * keeps it and further taps out meanwhile.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>
/// The window of the hidden treasure: the stage's door above, the strip of all stages, and the board to dig in.
/// </summary>
public sealed class HiddenPuzzlePopup : EventWindow
{
    const float HeaderHeight = 680;
    const double DiscoveryDelay = 0.3;

    /// <summary>Golden rewards stand out better on jade than on the event's sand.</summary>
    static readonly EventTheme jade = EventTheme.HiddenTreasure with { Skin = new(0xFF4CCDBE, 0xFF1E948E, 0xFF125A62) };

    HiddenBoardUI board = null!;
    HiddenGemSlotDisplayUI door = null!;
    StageStrip strip = null!;
    Label stageLabel = null!;
    Node notice = null!;
    Label noticeText = null!;
    /// <summary>
    /// State and event id as Refresh last drew them; IsOutdated compares them with the current
    /// ones.
    /// </summary>
    HiddenEventState shownState;
    string shownEventId = "";
    /// <summary>
    /// Set from an accepted tap, or a reward still to be claimed, until FinishReveal or Refresh
    /// clears it.
    /// </summary>
    bool isProcessingReveal;

    public static void OpenIfReady()
    {
        if (HiddenPuzzleManager.IsInitialized)
            new HiddenPuzzlePopup().Open();
    }

    protected override void OnCreated()
    {
        // The schedule comes first, so that the first Refresh draws the current run. Refresh in
        // turn needs all the parts built below.
        HiddenPuzzleManager.FollowSchedule();
        Build(EventTheme.HiddenTreasure, "Hidden Treasure", HeaderHeight, summaryHeight: 230, onInfo: ShowTutorial);
        BuildHeader();
        strip = Summary.StageStrip(jade, Bottom());
        stageLabel = Header.Plaque(jade with { Ink = 0xFF0C4348 }, "", Bottom(-42));
        var site = Board(1080, 1130);
        board = site.Part("Grid", Bottom(18), (1080, 1070)).Add(new HiddenBoardUI(HandleTileTapped));
        BuildNotice(site);
        Refresh();
        this.Run(WatchSchedule());
        OnFinishOpen.Add(ShowTutorialOnce);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HiddenPuzzleManager.ReleaseSprites();
    }

    protected override Painting Backdrop(Vector2 sun, float horizon) => new DigSite(sun, horizon, Sprite("palm"), Sprite("bush"));

    static Picture? Sprite(string? name) => HiddenPuzzleManager.LoadSprite(name);

    static void ShowTutorial() => new HiddenPuzzleFTUE().Open();

    static void ShowTutorialOnce()
    {
        if (HiddenPuzzleUserData.FtueSeen)
            return;
        // Marked before the tutorial is queued, so it is not queued again if the player leaves
        // before it opens. The info button does not touch this mark.
        HiddenPuzzleUserData.FtueSeen = true;
        PopupQueue.OpenUnasked(ShowTutorial);
    }

    /// <summary>How much of a gem is uncovered, up to 1; 0 for an empty tile.</summary>
    static float UncoveredShare(int treasureIndex)
    {
        // A gem on six tiles with three of them revealed gives 0.5. A negative index means no gem
        // and gives 0, whatever tiles were counted.
        var tiles = HiddenPuzzleManager.CurrentLayout!.TilesWhere(content => content == treasureIndex).ToList();
        return treasureIndex < 0 ? 0 : (float)tiles.Count(HiddenPuzzleUserData.IsTileRevealed) / tiles.Count;
    }

    // The temple takes the ribbon's usual place, so the ribbon and the timer move up.
    void BuildHeader()
    {
        Bottom(505)(TitleLabel.Node.Parent!);
        Bottom(440)(ShowTimer(() => HiddenPuzzleManager.Config?.FormatCountdown() ?? "").Node);
        Scenery.Icon(Sprite("pyramid"), Bottom(440).Sized(820, 410), 0);
        var temple = Scenery.Part("Temple", Bottom(-6), (1020, 472));
        door = temple.Add(new HiddenGemSlotDisplayUI(WindowRect.Part("HiddenPuzzleFlyIcons", Fill())));
        Scenery.Icon(Sprite("bush"), Bottom(-90, right: -495), 330);
        Scenery.Icon(Sprite("bush"), Bottom(-90, right: 495), 330);
    }

    /// <summary>What stands in place of the board when there is nothing to dig.</summary>
    void BuildNotice(Node site)
    {
        notice = site.Part("Notice", Middle(), (960, 900));
        notice.Add(new Image { Painting = new Pit() });
        notice.Sunburst(Middle(up: 90), 700, Skin.Gold.Top.Fade(0.8f));
        notice.Picture("HiddenTreasure/Icon", Middle(up: 100), 480);
        noticeText = notice.Outlined("", Bottom(70), 72, Theme.Ink, 840);
    }

    // A run may end, or the next one begin, while the window is open.
    IEnumerator WatchSchedule()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (!isProcessingReveal && IsOutdated())
                Refresh();
        }
    }

    /// <summary>
    /// Not a pure question: it moves the manager along its schedule first. The event id is compared
    /// too, since one active run may follow another.
    /// </summary>
    bool IsOutdated()
    {
        HiddenPuzzleManager.FollowSchedule();
        return (shownState, shownEventId) != (HiddenPuzzleManager.CurrentState, HiddenPuzzleUserData.CurrentEventId);
    }

    void Refresh()
    {
        (shownState, shownEventId) = (HiddenPuzzleManager.CurrentState, HiddenPuzzleUserData.CurrentEventId);
        // Cleared at the start, because SetupCurrentStage may set it again at the end.
        isProcessingReveal = false;
        HiddenPuzzleManager.EnsureBoardLayout();
        var config = HiddenPuzzleManager.Config!;
        // A stage number past the end still shows the last door: 11 of 10 becomes 10. The strip
        // gets the number as it is.
        var stage = config.GetStage(Math.Min(HiddenPuzzleManager.CurrentStageNumber, config.totalStages));
        strip.Show(config.totalStages, HiddenPuzzleManager.CurrentStageNumber, number => config.GetStage(number)?.rewards);
        // Setup empties all slots, so gems found earlier are put back afterwards, in
        // SetupCurrentStage.
        door.Setup(HiddenPuzzleManager.LoadPrefab(stage?.doorPrefabName), Sprite(stage?.doorPrefabName));
        // Only an active run shows its board; in other states, or without a layout, the notice
        // takes its place.
        var layout = shownState == HiddenEventState.Active ? HiddenPuzzleManager.CurrentLayout : null;
        board.Node.ActiveSelf = stageLabel.Node.Parent!.ActiveSelf = layout is not null;
        notice.ActiveSelf = layout is null;
        noticeText.Text = shownState switch
        {
            HiddenEventState.Completed => "All Stages Complete!",
            HiddenEventState.Expired => "Event Ended",
            _ => "Next event coming soon!",
        };
        if (stage is not null && layout is not null)
            SetupCurrentStage(stage, layout, config.totalStages);
    }

    void SetupCurrentStage(HiddenStageDefinition stage, HiddenBoardLayout layout, int totalStages)
    {
        stageLabel.Text = $"Stage {stage.stageNumber} / {totalStages}";
        var covers = HiddenPuzzleManager.LoadPrefab(stage.doorPrefabName)?.coverPrefix;
        board.SetupBoard(layout, HiddenPuzzleManager.GetRevealedTileSet(), stage.treasures ?? [], covers);
        board.Counter.Refresh();
        var gems = layout.Placements.Select(gem => gem.TreasureIndex);
        // Needs the new board and the new door, as it moves gem nodes from one to the other. A gem
        // without an image still counts as a filled slot.
        foreach (var index in gems.Where(HiddenPuzzleManager.IsTreasureFullyRevealed))
            door.PlaceGem(index, board.GetGemImage(index)?.Node);

        // The window was closed, or the game ended, between the last gem and its reward.
        if (!HiddenPuzzleManager.AreAllTreasuresFound())
            return;
        isProcessingReveal = true;
        // Deferred, so that the claim, which can lead to another Refresh, does not start inside
        // this one.
        Node.After(0, FinishReveal);
    }

    void HandleTileTapped(int tileIndex)
    {
        if (isProcessingReveal)
            return;
        // A tap may come before the next check of WatchSchedule. It then only brings up the new
        // state and digs nothing.
        if (IsOutdated())
        {
            Refresh();
            return;
        }
        // The outcome is settled here, before any animation; what follows only shows it.
        var result = HiddenPuzzleManager.TryRevealTile(tileIndex);
        if (result == TileRevealResult.NoPicks)
            board.PlayNoPicksFeedback();
        if (result is TileRevealResult.NoPicks or TileRevealResult.AlreadyRevealed)
            return;
        // Must precede RevealTileAt, which calls back at once for a missing tile; set afterwards,
        // it would stay on and block the board.
        isProcessingReveal = true;
        var gem = HiddenPuzzleManager.CurrentLayout!.TileContents[tileIndex];
        board.RevealTileAt(tileIndex, UncoveredShare(gem), () =>
        {
            // Digging goes on while a gem flies; only the reward waits for the last one to open the door.
            var isLastGem = result == TileRevealResult.TreasureComplete && HiddenPuzzleManager.AreAllTreasuresFound();
            if (result == TileRevealResult.TreasureComplete)
                this.Run(ProcessDiscoveryAfterDelay(gem, isLastGem));

            if (!isLastGem)
                FinishReveal();
        });
    }

    IEnumerator ProcessDiscoveryAfterDelay(int treasureIndex, bool isLastGem)
    {
        // Fetched before the wait, since afterwards the same index could name a gem of a new
        // board.
        var gem = board.GetGemImage(treasureIndex)?.Node;
        yield return Wait.Seconds(DiscoveryDelay);

        // The next run may have brought another board meanwhile.
        if (gem is { IsDestroyed: true })
            yield break;

        var hasLanded = false;
        board.PlayTreasureFoundAnimation(treasureIndex);
        door.AnimateGemToSlot(treasureIndex, gem, () => hasLanded = true);
        if (!isLastGem)
            yield break;

        // Without a gem or an open slot the callback has already run, so this wait cannot hang on
        // a missing picture.
        yield return Wait.Until(() => hasLanded);
        yield return door.Open();
        FinishReveal();
    }

    void FinishReveal()
    {
        // A closed window claims nothing; the next opening finds the gems complete and claims
        // then.
        if (!IsShowing)
            return;
        if (HiddenPuzzleManager.AreAllTreasuresFound())
        {
            // isProcessingReveal stays set during the claim, so no tap reaches the finished board;
            // the Refresh in OnStageClaimed clears it.
            HiddenPuzzleManager.ClaimStageRewardAndAdvance(HiddenPuzzleManager.CurrentStageNumber, OnStageClaimed);
            return;
        }
        isProcessingReveal = false;
        board.Counter.Refresh();
    }

    void OnStageClaimed()
    {
        if (!IsShowing)
            return;
        // After the last stage, or when the run has ended, there is no board to go on with.
        if (HiddenPuzzleManager.CurrentState != HiddenEventState.Active)
        {
            Close();
            return;
        }
        Refresh();
        door.Node.PopIn();
        board.Node.PopIn();
    }
}
