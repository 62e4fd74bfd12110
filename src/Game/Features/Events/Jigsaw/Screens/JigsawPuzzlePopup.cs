/*
 * Shows the event's current stage and follows it as it changes. SetupCurrentStage is the centre:
 * it records Progress in shown, lays out the window for that state, and loads the stage's picture,
 * which ShowPicture later turns into a board, a whole picture or a teaser. OnUpdate calls it again
 * when Progress no longer equals shown. A full board goes through CompleteStage, which celebrates,
 * claims the reward and returns to SetupCurrentStage. isProcessingPlacement holds off drops and
 * the regular check meanwhile.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>The jigsaw's window: the row of stages, the board, and the tray that pieces are dragged from.</summary>
public sealed partial class JigsawPuzzlePopup : EventWindow
{
    const int FramesBetweenChecks = 30;
    const float CrestHeight = 204;

    StageStrip strip = null!;
    Label stageLabel = null!;
    JigsawBoardUI boardUI = null!;
    JigsawTray tray = null!;

    Node notice = null!;
    Node teaser = null!;
    Node? guide;
    /// <summary>
    /// Held until ShowPicture receives a different one and releases it.
    /// </summary>
    Picture? picture;
    (JigsawEventState State, string EventId, int Stage) shown;

    /// <summary>Counts the set-ups, so that a picture which comes too late is dropped.</summary>
    int loadVersion;

    public Action? OnInfo { get; init; }

    /// <summary>Runs when it is destroyed, closed or with its scene.</summary>
    public Action? OnGone { get; init; }

    /// <summary>
    /// Tuples compare by value, so a change of state, event or stage alone makes this differ from
    /// shown.
    /// </summary>
    static (JigsawEventState State, string EventId, int Stage) Progress =>
        (JigsawPuzzleManager.CurrentState, JigsawPuzzleUserData.CurrentEventId, JigsawPuzzleManager.CurrentStageNumber);

    protected override void OnCreated()
    {
        Build(EventTheme.Jigsaw, "Jigsaw", headerHeight: 370, summaryHeight: 236, OnInfo);
        Crest(CrestHeight).Picture("Jigsaw/Crest", Bottom().Sized(CrestHeight * 2.1f, CrestHeight), 0).Node.PopIn(0.1);
        Props("Jigsaw/Circus", "Jigsaw/FerrisWheel");
        ShowTimer(() => JigsawPuzzleManager.Config?.FormatCountdown() ?? "");
        BuildStrip();
        var table = Board(1080, 1314);
        boardUI = table.Part("Picture", Top(52), (JigsawBoardUI.FrameSide, JigsawBoardUI.FrameSide)).Add<JigsawBoardUI>();
        notice = table.Part("Notice", Fill());
        stageLabel = table.Plaque(Theme, "", Top(14));
        tray = table.Part("Tray", Bottom(28), (1016, JigsawTray.Height)).Add(new JigsawTray(Theme, boardUI, WindowRect));
        // Comes last, because it fills the strip, label, board, notice and tray that are built
        // above.
        SetupCurrentStage();
    }

    /// <summary>
    /// The check waits while a piece is being placed or a stage is being paid, since a new set-up
    /// would clear the board in the middle of the animation.
    /// </summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();

        // The event may end, or the next one begin, while the player looks at it.
        if (Time.Frame % FramesBetweenChecks == 0 && !isProcessingPlacement && shown != Progress)
            SetupCurrentStage();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnGone?.Invoke();
    }

    /// <summary>
    /// Asks for the stage's own picture first, then for the one that the config's stages list under
    /// the same number. The second try is skipped when that name is empty or the same as the first.
    /// If nothing is found onComplete gets null, and the board is cut into grey pieces.
    /// </summary>
    static void LoadStageTextureWithFallback(JigsawStageDefinition stage, Action<Picture?> onComplete)
    {
        var callbacks = JigsawPuzzleManager.Callbacks!;
        var fallback = JigsawPuzzleManager.Config!.stages?.Find(common => common.stageNumber == stage.stageNumber)?.imageName;
        callbacks.LoadPuzzleImage(stage.imageName, found =>
        {
            if (found is null && !string.IsNullOrEmpty(fallback) && fallback != stage.imageName)
            {
                Log.Warning($"[JigsawPopup] Missing stage image '{stage.imageName}'. Falling back to '{fallback}'.");
                callbacks.LoadPuzzleImage(fallback, AnswerWithFallback);
                // Leaves the answer to AnswerWithFallback; going on would also report the missing
                // first picture as a result.
                return;
            }
            if (found is null)
                Log.Warning(
                    $"[JigsawPopup] Missing stage image '{stage.imageName}' with no fallback available. Using placeholder.");
            onComplete(found);
        });

        void AnswerWithFallback(Picture? found)
        {
            if (found is null)
                Log.Warning($"[JigsawPopup] Fallback stage image '{fallback}' is also missing. Using placeholder.");

            onComplete(found);
        }
    }

    void BuildStrip()
    {
        strip = Summary.StageStrip(Theme, Bottom(4));
        strip.IconOf = stage => KestraneJigsawRewardDisplayHelper.GetStageChest(stage, JigsawPuzzleManager.Config!.totalStages);
        strip.LockedTag = 0xFFC22E5A;
        strip.CaptionOf = stage => $"Puzzle {stage}";
        strip.Describe = KestraneJigsawRewardDisplayHelper.ConvertRewards;
    }

    /// <summary>
    /// Safe to repeat for any state: it lays out everything that needs no picture at once, and the
    /// rest when the picture arrives.
    /// </summary>
    void SetupCurrentStage()
    {
        var config = JigsawPuzzleManager.Config!;
        var (state, _, number) = shown = Progress;
        // Raised before the load starts, so an answer to an earlier set-up finds another number in
        // loadVersion and is ignored.
        var version = ++loadVersion;
        isProcessingPlacement = false;
        strip.Show(config.totalStages, number, stage => config.GetStage(stage)?.rewards);
        ShowState(state, $"Stage {number} / {config.totalStages}");
        // The number is capped at the last stage: with 10 stages, number 11 still gives the
        // picture of stage 10. Without a definition the window stays as ShowState left it.
        if (config.GetStage(Math.Min(number, config.totalStages)) is not { } stage)
            return;

        LoadStageTextureWithFallback(stage, loaded =>
        {
            if (!IsDestroyed && version == loadVersion)
                ShowPicture(stage, loaded);
        });
    }

    /// <summary>
    /// The board is visible while the event is active or completed, the tray only while it is
    /// active. In the other states the notice holds a teaser panel instead of the board, and
    /// whenever the event is not active it holds the farewell.
    /// </summary>
    void ShowState(JigsawEventState state, string stageText)
    {
        var isActive = state == JigsawEventState.Active;
        stageLabel.Text = state switch
        {
            JigsawEventState.Active => stageText,
            JigsawEventState.Completed => "All Puzzles Complete!",
            JigsawEventState.BetweenEvents => "Next event coming soon!",
            _ => "Event Ended",
        };
        var plaque = stageLabel.Node.Parent!;
        plaque.Size = plaque.Size with { X = isActive ? 360 : 780 };
        guide?.Destroy();
        boardUI.ShowWaiting();
        tray.RefreshTray();
        (boardUI.Node.ActiveSelf, tray.Node.ActiveSelf) = (isActive || state == JigsawEventState.Completed, isActive);
        // The teaser panel and the farewell are both children of the notice, so those of the
        // previous state go before new ones are built.
        notice.DestroyChildren();
        if (!boardUI.Node.ActiveSelf)
            teaser = notice.Framed(Theme.DarkPanel, Top(52), (1016, 944)).Node;
        if (!isActive)
            BuildFarewell(state == JigsawEventState.Completed ? "Icons/Trophy" : "Icons/Calendar");
    }

    /// <summary>What stands in place of the tray when there is nothing to lay.</summary>
    void BuildFarewell(string icon)
    {
        // Has the place and size of the tray, which is hidden whenever this is shown.
        var panel = notice.Framed(Theme.DarkPanel, Bottom(28), (1016, JigsawTray.Height)).Node;
        panel.Sunburst(Left(10), 250, Skin.Gold.Top);
        panel.Picture(icon, Left(40), 190);
        panel.Text("The puzzles come back with the next event!", at => at.Fill(270, 20, 40, 20), 52, Palette.White, lines: 2);
    }

    void ShowPicture(JigsawStageDefinition stage, Picture? loaded)
    {
        // The loader may answer with the picture already held, which must then stay loaded.
        if (picture != loaded)
            picture?.Release();

        picture = loaded;

        boardUI.ClearBoard();
        // shown still belongs to this picture, because it is set only in SetupCurrentStage, which
        // also raises loadVersion.
        if (shown.State == JigsawEventState.Active)
            SetupBoardForStage(stage);
        else if (shown.State == JigsawEventState.Completed)
            boardUI.ShowWhole(picture);
        else
            JigsawTeaser.Show(teaser, picture);
    }

    void SetupBoardForStage(JigsawStageDefinition stage)
    {
        // The board has to be cut before the tray is refreshed: without slots the tray asks for no
        // pieces, and its pieces take their look from the board.
        boardUI.SetupBoard(stage.gridSize, picture, JigsawPuzzleManager.GetPlacedPieceSet());
        tray.RefreshTray();

        // The game may have been ended between the last piece and its reward.
        if (JigsawPuzzleManager.IsStageFull)
        {
            CompleteStage();
        }
        else if (!JigsawPuzzleUserData.FtueSeen && tray.Pieces.FirstOrDefault() is { IsInteractable: true } first)
        {
            // Marked only when the guide really appears. A player without points has no piece to
            // move, so the guide waits for a later set-up.
            JigsawPuzzleUserData.FtueSeen = true;
            guide = JigsawGuide.Show(tray, boardUI, first);
        }
    }

    void CompleteStage()
    {
        // Stays set until SetupCurrentStage clears it, on either way out of the celebration.
        isProcessingPlacement = true;
        boardUI.Celebrate(picture);
        // The state is left out of the comparison below: if the event ended but its id and stage
        // are unchanged, the reward is still claimed. With another event or stage the window is
        // only set up anew.
        this.Schedule(JigsawBoardUI.CelebrationSeconds, () =>
        {
            // The event itself may have ended during the celebration.
            if (shown == Progress with { State = shown.State })
                JigsawPuzzleManager.ClaimStageRewardAndAdvance(shown.Stage, ShowNextStage);
            else
                SetupCurrentStage();
        });
    }

    /// <summary>
    /// The claim may answer after the window is gone, when there is nothing left to set up.
    /// </summary>
    void ShowNextStage()
    {
        if (!IsDestroyed)
            SetupCurrentStage();
    }
}
