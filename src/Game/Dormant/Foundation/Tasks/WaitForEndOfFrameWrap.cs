namespace Kestrane.Game.Dormant.Foundation.Tasks;

/// <summary>Waits in routines until the frame is drawn. The game uses <c>Wait</c>.</summary>
public static class WaitForEndOfFrameWrap
{
    /// <summary>Null when nothing is drawn, so that the routine continues in the next frame.</summary>
    public static object? QVWaitForEndOfFrame() => Wait.EndOfFrame;
}
