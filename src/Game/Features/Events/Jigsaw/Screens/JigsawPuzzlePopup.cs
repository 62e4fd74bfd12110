using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Host;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>The jigsaw's window: the row of stages, the board, and the tray that pieces are dragged from.</summary>
public sealed partial class JigsawPuzzlePopup : EventWindow
{
    const double AdmireSeconds = 1.5;

    StageStrip strip = null!;
    Label stageLabel = null!;
    JigsawBoardUI boardUI = null!;
    JigsawTray tray = null!;
    Node headerPieces = null!;
    Node restPicture = null!;
    Node farewell = null!;
    Picture? picture;
    (JigsawEventState State, string EventId, int Stage) shown;

    /// <summary>Counts the set-ups, so that a picture which comes too late is dropped.</summary>
    int loadVersion;

    public Action? OnInfo { get; init; }

    /// <summary>Runs when it is destroyed, closed or with its scene.</summary>
    public Action? OnGone { get; init; }

    static (JigsawEventState, string, int) Progress =>
        (JigsawPuzzleManager.CurrentState, JigsawPuzzleUserData.CurrentEventId, JigsawPuzzleManager.CurrentStageNumber);

    protected override void OnCreated()
    {
        Build(EventTheme.Jigsaw, "Jigsaw", headerHeight: 370, summaryHeight: 236, OnInfo);
        headerPieces = Scenery.Part("Pieces", Bottom(250));
        Props("Jigsaw/Circus", "Jigsaw/FerrisWheel");
        ShowTimer(TimerText);
        BuildStrip();
        var table = Board(1080, 1314);
        boardUI = table.Part("Picture", Top(52), (JigsawBoardUI.FrameSide, JigsawBoardUI.FrameSide)).Add<JigsawBoardUI>();
        BuildRestPictures(table);
        stageLabel = table.Plaque(Theme, "", Top(14));
        tray = table.Part("Tray", Bottom(28), (1016, JigsawTray.Height)).Add(new JigsawTray(Theme, boardUI, WindowRect));
        SetupCurrentStage();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();

        // The event may end, or the next one begin, while the player looks at it.
        if (Time.Frame % 30 == 0 && !isProcessingPlacement && shown != Progress)
            SetupCurrentStage();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnGone?.Invoke();
    }

    static string TimerText() =>
        JigsawPuzzleManager.CurrentState == JigsawEventState.BetweenEvents
            ? EventTimerHelper.FormatNext(JigsawPuzzleManager.TimeUntilNextEvent)
            : JigsawPuzzleManager.Config?.GetTimeRemaining() is { } left ? EventTimerHelper.FormatTimeSpan(left) : "";

    static void LoadStageTextureWithFallback(JigsawStageDefinition stage, Action<Picture?> onComplete)
    {
        var callbacks = JigsawPuzzleManager.Callbacks!;
        var fallback = JigsawPuzzleManager.Config!.stages?.Find(common => common.stageNumber == stage.stageNumber)?.imageName;
        callbacks.LoadPuzzleImage(stage.imageName, found =>
        {
            if (found is null && !string.IsNullOrEmpty(fallback) && fallback != stage.imageName)
            {
                Log.Warning($"[JigsawPopup] Missing stage image '{stage.imageName}'. Falling back to '{fallback}'.");
                callbacks.LoadPuzzleImage(fallback, onComplete);
                return;
            }
            if (found is null)
                Log.Warning(
                    $"[JigsawPopup] Missing stage image '{stage.imageName}' with no fallback available. Using placeholder.");
            onComplete(found);
        });
    }

    void BuildStrip()
    {
        strip = Summary.StageStrip(Theme, Bottom(4));
        strip.IconOf = stage => KestraneJigsawRewardDisplayHelper.GetStageChest(stage, JigsawPuzzleManager.Config!.totalStages);
        strip.CaptionOf = stage => $"Puzzle {stage}";
        strip.Describe = KestraneJigsawRewardDisplayHelper.ConvertRewards;
    }

    /// <summary>What stands in place of the board between two events, and of the tray when all is done.</summary>
    void BuildRestPictures(Node table)
    {
        restPicture = table.Part("Rest", Middle(up: 40));
        restPicture.Sunburst(Middle(), 1040, 0xA0F0B0FF);
        restPicture.Picture("Icons/Puzzle", Middle(up: 60), 440);
        restPicture.Picture("UI/chest_gold", Middle(-230, -190), 280).Node.Rotation = 8;
        restPicture.Picture("Icons/Stopwatch", Middle(230, -180), 250).Node.Rotation = -10;
        farewell = table.Framed(Theme.DarkPanel, Bottom(28), (1016, JigsawTray.Height)).Node;
        farewell.Sunburst(Left(10), 250, Skin.Gold.Top);
        farewell.Picture("Icons/Trophy", Left(40), 190);
        farewell.Text("New puzzles come with the next event!", at => at.Fill(270, 20, 40, 20), 52, Palette.White, lines: 2);
    }

    void SetupCurrentStage()
    {
        var config = JigsawPuzzleManager.Config!;
        var (state, _, number) = shown = Progress;
        var version = ++loadVersion;
        isProcessingPlacement = false;
        strip.Show(config.totalStages, number, stage => config.GetStage(stage)?.rewards);
        var stage = state is JigsawEventState.Active or JigsawEventState.Completed
            ? config.GetStage(Math.Min(number, config.totalStages))
            : null;
        ShowState(state, $"Stage {number} / {config.totalStages}", hasBoard: stage is not null);
        if (stage is null)
            return;
        LoadStageTextureWithFallback(stage, loaded =>
        {
            if (!IsDestroyed && version == loadVersion)
                SetupBoardForStage(stage, loaded);
        });
    }

    void ShowState(JigsawEventState state, string stageText, bool hasBoard)
    {
        stageLabel.Text = state switch
        {
            JigsawEventState.Active => stageText,
            JigsawEventState.Completed => "All Puzzles Complete!",
            JigsawEventState.BetweenEvents => "Next event coming soon!",
            _ => "Event Ended",
        };
        var plaque = stageLabel.Node.Parent!;
        plaque.Size = plaque.Size with { X = state == JigsawEventState.Active ? 360 : 780 };
        guide?.Destroy();
        if (hasBoard)
            boardUI.ShowWaiting();
        else
            boardUI.Clear();
        tray.Refresh();
        (boardUI.Node.ActiveSelf, restPicture.ActiveSelf) = (hasBoard, !hasBoard);
        tray.Node.ActiveSelf = hasBoard && state == JigsawEventState.Active;
        farewell.ActiveSelf = state == JigsawEventState.Completed;
    }

    void SetupBoardForStage(JigsawStageDefinition stage, Picture? loaded)
    {
        picture?.Release();
        picture = loaded;

        // Not in the frame that paints the board.
        this.Schedule(0.15, ShowHeaderPieces);
        if (shown.State == JigsawEventState.Completed)
        {
            boardUI.Clear();
            boardUI.ShowWhole(picture, 0.4);
            return;
        }
        boardUI.SetupBoard(stage.gridSize, picture, JigsawPuzzleManager.GetPlacedPieceSet());
        tray.Refresh();

        // The game may have been ended between the last piece and its reward.
        if (JigsawPuzzleManager.IsStageFull)
            CompleteStage();
        else if (!JigsawPuzzleUserData.FtueSeen)
            ShowFirstMove();
    }

    void ShowHeaderPieces()
    {
        headerPieces.DestroyChildren();
        var pieces = JigsawPieceShapeGenerator.GenerateAllPieces(picture, 4);
        foreach (var (index, right, up, turn) in new[] { (5, -142, 4, 18), (10, 142, 4, -20), (6, 0, 26, -6) })
        {
            var piece = headerPieces.Part("Piece", Middle(right, up), (92, 92));
            piece.Add(new Image { Painting = pieces[index] with { IsLoose = true }, CatchesTouches = false });
            piece.Rotation = turn;
            piece.PopIn();
        }
    }

    void CompleteStage()
    {
        isProcessingPlacement = true;
        Sound.Play("Chime");
        boardUI.ShowWhole(picture, AdmireSeconds);
        this.Schedule(AdmireSeconds, () =>
        {
            if (shown == Progress)
                JigsawPuzzleManager.ClaimStageRewardAndAdvance(shown.Stage, ShowNextStage);
            else
                SetupCurrentStage();
        });
    }

    void ShowNextStage()
    {
        if (!IsDestroyed)
            SetupCurrentStage();
    }
}
