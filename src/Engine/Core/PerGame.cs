namespace Kestrane.Engine.Core;

/// <summary>
/// A value with the lifetime of the running game; static classes keep all their state in these. Disposable values are disposed
/// when their game ends, in reverse order of creation.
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
