namespace Kestrane.Engine.Core;

/// <summary>
/// A value that lives and dies with the running game; the place for everything that a static class must remember.
/// What it was created as is disposed, where it can be, when its game ends; the last one created goes first.
/// </summary>
public sealed class PerGame<T>(Func<T> create)
{
    readonly int slot = PerGameSlots.Take();

    /// <summary>The running game's value, created at first use.</summary>
    public T Value
    {
        get => GameInstance.Current.Slot(slot, create).Value!;
        set => GameInstance.Current.Slot(slot, create).Value = value;
    }

    /// <summary>The value of a given game.</summary>
    public T Of(GameInstance game) => game.Slot(slot, create).Value!;
}

static class PerGameSlots
{
    static int taken;

    public static int Take() => Interlocked.Increment(ref taken) - 1;
}
