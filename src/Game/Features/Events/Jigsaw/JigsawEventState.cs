namespace Kestrane.Game.Features.Events.Jigsaw;

public enum JigsawEventState
{
    Locked,
    Active,
    Completed,

    /// <summary>No window is running, and none is to come.</summary>
    Expired,
    BetweenEvents,
}
