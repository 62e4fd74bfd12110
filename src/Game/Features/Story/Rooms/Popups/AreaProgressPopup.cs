/*
 * Builds the sheet once and afterwards refills only its page part whenever a room is chosen. Build
 * creates the page and the passport, which Navigate both uses, and only then calls Navigate for
 * the popup's own room; later calls come from the passport's badges and arrows. Buttons that spend
 * stars appear for the popup's own room alone, while other rooms get a status line and their list
 * of tasks. Purchases go through the room screen, and the sheet closes only when that reports
 * success.
 */
using System.Collections;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>A room's task sheet: how far it has come, what is next, and the badges of all rooms to leaf through.</summary>
sealed class AreaProgressPopup(RoomUI screen, RoomData room) : TurningPopup
{
    const double CLOSE_COOLDOWN = 0.5;
    const float ColumnWidth = 860;

    readonly double showTime = Time.Now;
    /// <summary>
    /// Navigate empties and refills this part. The passport lies beside it on the card, so it
    /// survives a change of room.
    /// </summary>
    Node page = null!;
    Passport passport = null!;
    /// <summary>
    /// Set by PopulateTaskList only when the popup's own room has an open task. Build reads it
    /// right after the first Navigate, so null there means that there is nothing to renovate and no
    /// tutorial step to show.
    /// </summary>
    Button? renovateButton;

    /// <summary>Raised with a task that was bought here.</summary>
    public Listeners<TaskData> OnTaskCompleted { get; } = new();

    /// <summary>
    /// Worked out anew at each read. The affordable task is the next one of the room in progress,
    /// which RoomManager finds itself, not necessarily of the room this popup was given.
    /// </summary>
    static bool ShouldBlockTutorialInput =>
        !TutorialProgress.IsTutorialComplete() && TutorialProgress.HasOpenedTasks() && RoomManager.Instance.CanAffordNextTask();

    // The second half of a double tap must not close it again.
    public override void OnAndroidBackButtonPressed()
    {
        if (Time.Now - showTime >= CLOSE_COOLDOWN && !ShouldBlockTutorialInput)
            CloseWindow();
    }

    protected override void Build()
    {
        var card = Sheet("Tasks", IsWide ? (1840, 880) : (960, 1480));
        page = card.Part("Page", Fill());
        passport = card.Part("Flags_Layout", IsWide ? BottomRight(50, 44) : Bottom(44), (ColumnWidth, 160))
            .Add(new Passport(room, Navigate));
        Navigate(room);
        if (renovateButton is not null && TutorialOverlay.Instance is { } overlay)
            this.Run(CheckTutorial(overlay, renovateButton));
    }

    IEnumerator CheckTutorial(TutorialOverlay overlay, Button button)
    {
        // The tap that opens the sheet ends the step before this one.
        yield return null;
        if (!ShouldBlockTutorialInput)
            yield break;
        // Input stays blocked while the sheet is still opening; the highlight follows only when
        // the button has reached its final position.
        overlay.BlockInputWhileLoading();
        yield return Wait.Until(() => FinishedOpen);

        // The step is stored with the task that the button buys.
        overlay.ShowHighlight(button, "Tap here to renovate!", onClicked: () => { });
    }

    void Navigate(RoomData shown)
    {
        // Chapter 2 puts "2. " before the name; chapter 0, the default when a room's file gives
        // none, leaves the name alone.
        CardTitle!.Text = shown.chapter >= 1 ? $"{shown.chapter}. {shown.displayName}" : shown.displayName;
        page.DestroyChildren();
        var snapshot = page.RoomSnapshot(shown.LoadCurrentPicture(), TopLeft(50, 116), (ColumnWidth, IsWide ? 710 : 540));
        snapshot.Icon(shown.LoadBadge(), BottomLeft(-18, -20), 170);

        var tasks = page.Part("Tasks", TopRight(50, IsWide ? 116 : 700), (ColumnWidth, 540));
        var (value, text) = RoomBottomBar.ProgressOf(shown);
        tasks.ProgressBar(TopLeft(0, 16), ColumnWidth - 70, value, text, onCard: true)
            .Node.Picture("Icons/Gift", Right(-70, up: 8), 120);
        PopulateTaskList(tasks.Plate(Inset, Top(120), (ColumnWidth, 220)).Node, shown);
        // With one task left the row's own button already buys it, so the bulk offer needs at
        // least two. Open tasks of 2 and 3 stars bring the offer at 5 stars or more; with 4 the
        // outlook is shown instead.
        if (shown == room && RoomManager.GetRemainingTasks(room, out var remaining, out var cost) && remaining.Count > 1)
            tasks.PriceButton(Skin.Gold, "Complete area", "UI/star_icon", cost, Bottom(10), OnCompleteAreaClicked, ColumnWidth);
        else
            BuildOutlook(tasks.Part("Outlook", Bottom(10), (ColumnWidth, 170)), shown);
        passport.Select(shown);
    }

    void PopulateTaskList(Node row, RoomData shown)
    {
        // Takes the first open task in the order of the room's list. Completion is tested before
        // ownership, so another room that is finished reads as complete and not as locked.
        if (RoomManager.GetOpenTasks(shown) is not [var task, ..])
        {
            BuildStatus(row, "Icons/Popper", "Area complete!");
        }
        else if (shown != room)
        {
            BuildStatus(row, "UI/lock_icon", "Keep playing to unlock this destination.");
        }
        else
        {
            renovateButton = TaskItem.Setup(row, room, task, () => OnRenovateClicked(task));
        }
    }

    static void BuildStatus(Node row, string picture, string message)
    {
        row.Picture(picture, Left(36), 124);
        row.Text(message, at => at.Fill(180, 16, 40, 16), 50);
    }

    // All tasks of the room: ticked off, or with their cost.
    static void BuildOutlook(Node part, RoomData shown)
    {
        // Max keeps the divisor at 1 for a room without tasks. Four tasks on a width of 860 give a
        // step of 215 and marks centred at -322.5, -107.5, 107.5 and 322.5.
        var step = part.Width / Math.Max(1, shown.tasks.Count);
        foreach (var (place, task) in shown.tasks.Index())
        {
            var mark = part.Plate(Inset with { Corner = 0.5f }, Middle(right: (place + 0.5f) * step - part.Width / 2),
                (128, 128)).Node;
            if (RoomManager.IsTaskCompleted(shown.roomId, task.taskId))
            {
                mark.Tick(Middle(), 104);
                continue;
            }
            mark.Picture("UI/star_icon", Top(10), 60);
            mark.Heading($"{task.starCost}", Bottom(6), 44);
        }
    }

    void OnRenovateClicked(TaskData task)
    {
        // A refusal leaves the sheet open and raises nothing.
        if (!screen.RenovateNextTask())
            return;
        Log.Info($"[AreaProgressPopup] Renovating: {task.description} for {task.starCost} stars");
        OnTaskCompleted.Raise(task);
        CloseWindow();
    }

    void OnCompleteAreaClicked()
    {
        // OnTaskCompleted is not raised on this path, so its listeners hear only of single
        // purchases.
        if (screen.OnCompleteRoomConfirmed())
            CloseWindow();
        else
            Log.Info("[AreaProgressPopup] Cannot afford complete area");
    }
}
