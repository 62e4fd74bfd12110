using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback;

/// <summary>What playback and the cast need of the screen that shows the room.</summary>
public interface IRoomScreen
{
    /// <summary>Null before a room is shown.</summary>
    string? CurrentRoomId { get; }

    /// <summary>Shows a room's picture without the controls, as the background of a scene.</summary>
    void ShowRoomBackgroundOnly(string roomId);

    bool IsCurrentRoomCompletedWithNoNext();

    /// <summary>
    /// The event buttons that characters must stand clear of, in a container's coordinates; Top is the lower y.
    /// </summary>
    IReadOnlyList<SKRect> GetActiveHomeEventObstacleRects(Node container);

    /// <summary>Null when no task is open.</summary>
    string? NextTaskDescription { get; }

    /// <summary>-1 when no task is open.</summary>
    int GetNextTaskStarCost();

    bool CanAffordNextTask();

    /// <summary>Pays for the next task, or completes a room that has none left. False when nothing began.</summary>
    bool RenovateNextTask();
}
