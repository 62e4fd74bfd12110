/*
 * Fills a row it is given and returns the pay button, so that the caller can point the tutorial at
 * it.
 */
using Kestrane.Game.Features.Story.Rooms.Scenery;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Builds the row of the next task: its result, its description, and the button that pays for it.</summary>
static class TaskItem
{
    /// <returns>The button.</returns>
    public static PushButton Setup(Node row, RoomData room, TaskData task, Action renovate)
    {
        row.Name = $"TaskItem_{task.taskId}";
        // Without a picture the hammer is left out too, while the text keeps its left margin.
        if (room.LoadPicture(task.roomSprite) is { } finished)
            row.CloseUp(finished, task.spot, Left(18, up: 4), 190).Picture("Icons/Hammer", BottomRight(-22, -14), 84);
        row.Text(task.description, at => at.Fill(236, 16, 304, 16), 48).Align = Align.Left;

        var isAffordable = StarManager.Instance.CanAfford(task.starCost);
        // Affordability is read once, as the row is built, and changes only the look: a violet
        // button still calls renovate, which has to handle the shortage itself.
        var button = row.Button(isAffordable ? Skin.Green : Skin.Violet, $"{task.starCost}", Right(22), renovate, 256, 150)
            .Guard(TapGuard.Buying);
        button.Node.Name = "RenovateButton";
        button.Label.Node.Fill(left: 116, right: 20);
        var star = button.Face.Node.Picture("UI/star_icon", Middle(-56, 2), 96).Node;
        if (isAffordable)
            star.Pulse(1.15f);
        return button;
    }
}
