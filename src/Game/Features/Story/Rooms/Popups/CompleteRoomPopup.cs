using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Offers a player who has the stars to finish a room at once; once in a run of the game.</summary>
sealed class CompleteRoomPopup(RoomData room, int taskCount, int cost, Func<bool> complete, Action? onLater) : StoryPopup
{
    static readonly PerGame<bool> shownThisSession = new(() => false);

    /// <param name="room">What would be finished.</param>
    /// <param name="complete">Buys the open tasks, and returns whether that worked.</param>
    /// <param name="onLater">What follows when the player declines, in whichever way.</param>
    public static bool TryShow(RoomData room, Func<bool> complete, Action? onLater)
    {
        if (!CanCompleteRoom(room, out var cost, out var remainingTaskCount))
            return false;
        if (shownThisSession.Value)
        {
            Log.Info("[CompleteRoomPopup] TryShow: already shown — suppressing");
            return false;
        }
        Log.Info($"[CompleteRoomPopup] Showing for {room.roomId}: {remainingTaskCount} tasks, {cost} stars");
        shownThisSession.Value = true;
        new CompleteRoomPopup(room, remainingTaskCount, cost, complete, onLater).Open();
        return true;
    }

    /// <summary>Whether tasks are open and the player's stars pay for them all.</summary>
    public static bool CanCompleteRoom(RoomData room, out int cost, out int remainingTaskCount)
    {
        var canComplete = RoomManager.GetRemainingTasks(room, out var remaining, out cost);
        remainingTaskCount = remaining.Count;
        return canComplete;
    }

    public override void OnAndroidBackButtonPressed() => OnLaterClicked();

    // It comes in place of the level that the player has asked for.
    protected override void OnCreated()
    {
        Node.IgnoreStrayTaps();
        var (preview, offer) = Sheets($"Complete {room.displayName}?", 620, 500);
        CardTitle!.LineHeight = 1.05f;
        CardTitle.Node.Fill(30, 8, 30, 30);
        preview.RoomSnapshot(room.LoadPicture(room.GetCompletedSprite()), Middle(), (preview.Width, preview.Height - 10))
            .Glitter();
        var message = $"You have enough stars to finish all {taskCount} remaining {(taskCount == 1 ? "task" : "tasks")}!";
        offer.Text(message, Top(10), 50, width: 800, lines: 2);
        offer.PriceButton(Skin.Green, "Complete Now!", "UI/star_icon", cost, Bottom(150), OnCompleteClicked, 800);
        offer.Button(Skin.Violet, "Maybe Later", Bottom(), OnLaterClicked, 480, 120);
    }

    void OnLaterClicked()
    {
        Log.Info("[CompleteRoomPopup] User chose to complete later");
        CloseWindow();
        onLater?.Invoke();
    }

    void OnCompleteClicked()
    {
        if (complete())
            CloseWindow();
    }
}
