namespace Kestrane.Game.Dormant.Foundation.Tasks;

/// <summary>Waits until a condition holds or game time has run out. The game uses <c>Wait</c>.</summary>
public sealed class WaitUntilWithTimeout(Func<bool> condition, int seconds) : IWait
{
    readonly double end = Time.Now + seconds;

    public bool IsOver => condition() || Time.Now >= end;
}
