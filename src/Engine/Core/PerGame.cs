namespace Kestrane.Engine.Core;

/// <summary>
/// A value that lives and dies with the running game; the place for everything that a static class must remember.
/// A value that can be disposed is, in reverse order of creation, when its game ends.
/// </summary>
public sealed class PerGame<T>(Func<T> create)
    where T : class
{
    readonly int slot = PerGameSlots.Take();

    /// <summary>The running game's value, created at first use.</summary>
    public T Value => GameInstance.Current.Slot(slot, create);

    /// <summary>The value of a given game.</summary>
    public T Of(GameInstance game) => game.Slot(slot, create);
}

static class PerGameSlots
{
    static int taken;

    public static int Take() => Interlocked.Increment(ref taken) - 1;
}
