using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Offers a player who has the stars to finish a room at once; once in a run of the game.</summary>
sealed class CompleteRoomPopup(RoomData room, int taskCount, int cost, Func<bool> complete, Action? onLater) : StoryPopup
{
    static readonly PerGame<bool> shownThisSession = new(() => false);

    /// <param name="room">What would be finished.</param>
    /// <param name="complete">Buys the open tasks, and answers whether that worked.</param>
    /// <param name="onLater">What follows when the player declines, in whichever way.</param>
    public static bool TryShow(RoomData room, Func<bool> complete, Action? onLater)
    {
        if (shownThisSession.Value || !RoomManager.GetRemainingTasks(room, out var remaining, out var cost))
            return false;
        shownThisSession.Value = true;
        new CompleteRoomPopup(room, remaining.Count, cost, complete, onLater).Open();
        return true;
    }

    public override void OnAndroidBackButtonPressed()
    {
        CloseWindow();
        onLater?.Invoke();
    }

    protected override void OnCreated()
    {
        var card = Sheet($"Complete {room.displayName}?", (960, 1240));
        card.RoomSnapshot(room.LoadPicture(room.GetCompletedSprite()), Top(116), (860, 560));
        var message = $"You have enough stars to finish all {taskCount} remaining {(taskCount == 1 ? "task" : "tasks")}!";
        card.Text(message, Top(706), 50, width: 820, lines: 2);
        card.PriceButton(Skin.Green, "Complete Now!", "UI/star_icon", cost, Bottom(190), OnCompleteClicked, 800);
        card.Button(Skin.Violet, "Maybe Later", Bottom(50), OnAndroidBackButtonPressed, 460, 110);
    }

    void OnCompleteClicked()
    {
        if (complete())
            CloseWindow();
    }
}
