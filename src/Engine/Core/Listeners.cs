using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Core;

/// <summary>
/// The listeners of one event of one object. Raising works on a snapshot, skips listeners whose component was
/// destroyed, and logs one that fails without stopping the others.
/// </summary>
public abstract class ListenerList<TListener>
    where TListener : Delegate
{
    (TListener Call, Component? Owner, bool IsFixed)[] items = [];

    /// <summary>The number of listeners.</summary>
    public int Count => items.Length;

    /// <summary>Whether one of them is fixed.</summary>
    public bool HasFixed => Array.Exists(items, static item => item.IsFixed);

    // Dead listeners are also dropped on adding: an event that is never raised would keep whole scenes in memory.
    IEnumerable<(TListener Call, Component? Owner, bool IsFixed)> Living =>
        items.Where(static item => item.Owner is not { IsDestroyed: true });

    /// <summary>Adds a listener; it is dropped when the component that it belongs to is destroyed.</summary>
    public void Add(TListener listener, Component? owner = null) =>
        items = [.. Living, (listener, owner ?? OwnerOf(listener.Target), false)];

    /// <summary>Adds a permanent listener, which <see cref="Clear"/> does not remove.</summary>
    public void AddFixed(TListener listener) => items = [.. items, (listener, OwnerOf(listener.Target), true)];

    /// <summary>Removes the most recently added equal listener, if any.</summary>
    public void Remove(TListener listener)
    {
        var index = Array.FindLastIndex(items, item => item.Call == listener);
        if (index >= 0)
            items = [.. items[..index], .. items[(index + 1)..]];
    }

    /// <summary>Removes all listeners but the fixed ones.</summary>
    public void Clear() => items = [.. items.Where(static item => item.IsFixed)];

    private protected void Each<TArgument>(TArgument argument, Action<TListener, TArgument> call)
    {
        foreach (var (listener, owner, _) in items)
        {
            if (owner is { IsDestroyed: true })
            {
                items = [.. Living];
                continue;
            }
            try
            {
                call(listener, argument);
            }
            catch (Exception e)
            {
                Log.Error($"[Events] A listener failed: {Log.PlaceOf(listener)}", e);
            }
        }
    }

    // A lambda that captures more than its component holds it in a compiler-generated field, or in the closure that it shares
    // with the lambdas of an outer block.
    static Component? OwnerOf(object? target)
    {
        if (target is null or Component)
            return target as Component;
        var field = Array.Find(target.GetType().GetFields(),
            field => field.Name is "<>4__this" || field.Name.StartsWith("CS$<>8__locals"));
        return OwnerOf(field?.GetValue(target));
    }
}

/// <summary>Listeners without arguments.</summary>
public sealed class Listeners : ListenerList<Action>
{
    /// <summary>Calls every listener.</summary>
    public void Raise() => Each(0, static (listener, _) => listener());
}

/// <summary>Listeners that receive one value.</summary>
public sealed class Listeners<T> : ListenerList<Action<T>>
{
    /// <summary>Calls every listener with <paramref name="value"/>.</summary>
    public void Raise(T value) => Each(value, static (listener, value) => listener(value));
}

/// <summary>Listeners that receive two values.</summary>
public sealed class Listeners<T1, T2> : ListenerList<Action<T1, T2>>
{
    /// <summary>Calls every listener with both values.</summary>
    public void Raise(T1 first, T2 second) =>
        Each((first, second), static (listener, values) => listener(values.first, values.second));
}
