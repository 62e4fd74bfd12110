/*
 * Builds the room screen, listens to the story, room and star managers, and decides when the
 * controls are visible. OnCreated makes the controls, OnStart subscribes and then runs
 * CheckReturnFromGame, and until that sets hasEntered the screen counts as busy. Each running
 * sequence raises its own flag, and IsBusy joins them with the playing episode. A dialogue start
 * hides the controls, but its end only makes the next check due: OnUpdate regularly calls
 * EnsureRoomControlsVisibleWhenStoryIdle, which shows the room again once nothing stands against
 * it.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Packs;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>The story's home: the room with its controls. It decides what is on screen when no episode plays.</summary>
sealed partial class RoomUI(RoomPicture picture) : Component, IRoomScreen
{
    /// <summary>
    /// Also the delay before the bottom bar enters, and before ShowRoom sets a first picture behind
    /// an episode.
    /// </summary>
    const double FadeInDuration = 0.5;
    const double VisibilityRecoveryInterval = 0.25;

    /// <summary>
    /// These parts are filled in OnCreated and must not be touched before it.
    /// </summary>
    FadeGroup controls = null!;
    TopBarUI topBar = null!;
    RoomBottomBar bottomBar = null!;
    EventCorner events = null!;
    RoomTutorial tutorial = null!;
    ConfettiManager confetti = null!;
    /// <summary>
    /// Set by CheckReturnFromGame once the reached rooms are loaded and no level was opened
    /// directly.
    /// </summary>
    bool hasEntered;
    /// <summary>
    /// Set by LoadLevel and GoHome just before the scene changes, so that nothing new starts
    /// meanwhile.
    /// </summary>
    bool isLeaving;
    /// <summary>
    /// In unscaled time; 0 makes the check due at the next update.
    /// </summary>
    double nextRecoveryTime;

    public static RoomUI? Instance => Find.First<RoomUI>();

    public string? CurrentRoomId => CurrentRoom?.roomId;

    /// <summary>Whether the controls are there.</summary>
    public bool IsShowing { get; private set; }

    /// <summary>Whether a sequence runs during which the player must not start another.</summary>
    public bool IsBusy => !hasEntered || isRenovating || isCompleting || isWaitingForRoom || isLeaving || Story.IsEpisodePlaying;

    public string? NextTaskDescription => CurrentTask?.description;

    // Null while no room could be loaded.
    RoomData? CurrentRoom { get; set; }

    static StoryManager Story => StoryManager.Instance;

    static RoomManager Rooms => RoomManager.Instance;

    static CharacterSpriteController? Cast => CharacterSpriteController.Instance;

    /// <summary>
    /// Worked out anew on each read, so it moves on as soon as a task is completed. Null without a
    /// room or when no task is open.
    /// </summary>
    TaskData? CurrentTask => CurrentRoom is { } room ? RoomManager.GetOpenTasks(room).FirstOrDefault() : null;

    /// <summary>
    /// Stricter than not being busy: the controls must be in and nothing may cover the screen.
    /// </summary>
    bool IsCalm => IsShowing && !IsBusy && !BackKey.IsScreenCovered;

    public RoomData? GetCurrentRoom() => CurrentRoom;

    /// <summary>
    /// With no open task the cost is -1, and CanAffordNextTask is then true even at a balance of 0.
    /// </summary>
    public int GetNextTaskStarCost() => CurrentTask?.starCost ?? -1;

    public bool CanAffordNextTask() => StarManager.Instance.CanAfford(GetNextTaskStarCost());

    public IReadOnlyList<SKRect> GetActiveHomeEventObstacleRects(Node container) => events.GetObstacleRects(container);

    protected override void OnCreated()
    {
        var frame = Node.Frame();
        // Hidden and letting touches through, which matches IsShowing being false until Show runs.
        // The event corner and both bars are built inside this group and so fade with it; the
        // confetti and the tutorial are not.
        controls = frame.Part("Controls", Fill()).Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        events = controls.Node.Part("Events", Fill()).Add<EventCorner>();
        bottomBar = controls.Node.Part("BottomBar", Fill()).Add(new RoomBottomBar(OnLevelButtonClicked, OnAreaButtonClicked));
        topBar = TopBarUI.Build(controls.Node, GoHome);
        confetti = Node.Add<ConfettiManager>();
        tutorial = new(TutorialOverlay.Build(Scenes.Active.Root), bottomBar);
    }

    protected override void OnStart()
    {
        // Done before the handlers are added, so whatever the repair announces starts no
        // renovation flow here.
        Rooms.RepairRoomCompletionStates();
        Rooms.OnRoomUnlocked.Add(HandleRoomUnlocked);
        Rooms.OnTaskMarkedComplete.Add(HandleTaskMarkedComplete);
        StarManager.Instance.OnStarsChanged.Add(_ => UpdateUI(), this);
        Story.OnDialogStart.Add(HandleDialogStart);
        Story.OnDialogEnd.Add(HandleDialogEnd);
        Story.OnEpisodeReported.Add(GameAnalyticsHelper.SendStoryAchievement, this);
        Story.OnEpisodeCompleteWithRoom.Add((_, roomId) => Rooms.UnlockRoom(roomId), this);
        // What the last level has brought comes first, then the tutorial, and offers last.
        Attention.HoldWhile(this, () => IsBusy || !IsShowing || tutorial.IsShowing || events.IsDelivering);
        PopupQueue.HoldOffersWhile(this, () => tutorial.IsDue);
        // The answer is true even where GoHome declines to leave, as in the middle of a
        // renovation.
        BackKey.Add(this, () =>
        {
            GoHome();
            return true;
        });
        // Comes last because it may deliver rewards, start an episode or leave for a level, and
        // the handlers and holds above must be in place by then.
        this.Run(CheckReturnFromGame());
    }

    protected override void OnUpdate()
    {
        // Called every frame, ahead of the timed check. Being ready asks for more than waiting:
        // the bottom bar has arrived, no reward is in flight and no popup is queued ahead of the
        // offers.
        tutorial.Update(
            isWaiting: IsShowing && !IsBusy,
            isReady: IsCalm && bottomBar.HasArrived && !events.IsDelivering && !PopupQueue.HasBefore(PopupTurn.Offer));
        if (Time.UnscaledNow < nextRecoveryTime)
            return;
        nextRecoveryTime = Time.UnscaledNow + VisibilityRecoveryInterval;
        // Goes before the busy test, since showing the room can start an episode, and the features
        // must then not be told.
        EnsureRoomControlsVisibleWhenStoryIdle();
        if (!IsBusy)
            Feature.TellAll(feature => feature.OnEntriesTick());
    }

    void HandleDialogStart()
    {
        Log.Info("[RoomUI] Dialog started, hiding top UI");
        Hide();
        confetti.HideWinEffect();
    }

    // The controls return in the next frame, unless a listener has started another episode by then.
    void HandleDialogEnd()
    {
        Log.Info("[RoomUI] Dialog ended, showing top UI");
        controls.Node.IgnoreStrayTaps(seconds: 2); // They arrive in half of that, where the player has read on.
        nextRecoveryTime = 0;
    }

    // Brings the controls back after any sequence, also one that was cut short.
    void EnsureRoomControlsVisibleWhenStoryIdle()
    {
        // These are the conditions of IsBusy without isRenovating: a renovation leaves the
        // controls on screen, and only the task buttons have to wait for its end.
        if (!hasEntered || isCompleting || isWaitingForRoom || isLeaving || Story.IsEpisodePlaying)
            return;
        // ShowRoom may play an episode instead of showing the controls; IsShowing then stays false
        // and a later check tries again. With the controls in, a missing cast matches neither
        // pattern below and nothing is done.
        if (!IsShowing)
            ShowRoom(CurrentRoomId ?? RoomManager.GetCurrentRoomFromProgress());
        else if (!isRenovating && Cast is { UsingRoomContainer: false } or { TaskButtonsEnabled: false })
            ShowTaskButton();
    }

    void GoHome()
    {
        // A pack may take long, or never come.
        var isCutShort = isRenovating || isCompleting || Story.IsEpisodePlaying;
        // A running renovation, completion or episode keeps the player here, unless the spinner
        // shows that it waits for a pack. Waiting for a room is not among them, so the Home button
        // of the download dialog works.
        if (isLeaving || (isCutShort && !StoryLoadingSpinner.IsShowing))
            return;
        isLeaving = true;
        StoryModeSceneLoader.LoadHome();
    }

    void OnAreaButtonClicked()
    {
        Log.Info("[RoomUI] Area button clicked - opening progress popup");
        // The popup needs a room to show, and while busy the tap is only logged.
        if (CurrentRoom is { } room && !IsBusy)
            new AreaProgressPopup(this, room).Open();
    }
}
