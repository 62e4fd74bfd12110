using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Core;

/// <summary>An event of a static class: its listeners live and die with the running game.</summary>
public sealed class Signal
{
    readonly PerGame<Listeners> listeners = new(() => new());

    /// <inheritdoc cref="ListenerList{T}.Add"/>
    public void Add(Action listener, Component? owner = null) => listeners.Value.Add(listener, owner);

    /// <inheritdoc cref="ListenerList{T}.Remove"/>
    public void Remove(Action listener) => listeners.Value.Remove(listener);

    /// <inheritdoc cref="ListenerList{T}.Clear"/>
    public void Clear() => listeners.Value.Clear();

    /// <inheritdoc cref="Listeners.Raise"/>
    public void Raise() => listeners.Value.Raise();
}

/// <summary>An event of a static class with one argument.</summary>
public sealed class Signal<T>
{
    readonly PerGame<Listeners<T>> listeners = new(() => new());

    /// <inheritdoc cref="ListenerList{T}.Add"/>
    public void Add(Action<T> listener, Component? owner = null) => listeners.Value.Add(listener, owner);

    /// <inheritdoc cref="ListenerList{T}.Remove"/>
    public void Remove(Action<T> listener) => listeners.Value.Remove(listener);

    /// <inheritdoc cref="ListenerList{T}.Clear"/>
    public void Clear() => listeners.Value.Clear();

    /// <inheritdoc cref="Listeners{T}.Raise"/>
    public void Raise(T value) => listeners.Value.Raise(value);
}

/// <summary>An event of a static class with two arguments.</summary>
public sealed class Signal<T1, T2>
{
    readonly PerGame<Listeners<T1, T2>> listeners = new(() => new());

    /// <inheritdoc cref="ListenerList{T}.Add"/>
    public void Add(Action<T1, T2> listener, Component? owner = null) => listeners.Value.Add(listener, owner);

    /// <inheritdoc cref="ListenerList{T}.Remove"/>
    public void Remove(Action<T1, T2> listener) => listeners.Value.Remove(listener);

    /// <inheritdoc cref="ListenerList{T}.Clear"/>
    public void Clear() => listeners.Value.Clear();

    /// <inheritdoc cref="Listeners{T1,T2}.Raise"/>
    public void Raise(T1 first, T2 second) => listeners.Value.Raise(first, second);
}
