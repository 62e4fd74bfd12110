using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>
/// An animation over time. It belongs to a target and ends silently with it, continues while the target is inactive, and can be
/// awaited by a routine. Its options are set right after it is created.
/// </summary>
public abstract class Tween : IWait
{
    /// <summary>The loop count of a tween that runs until it is stopped.</summary>
    /// <remarks>
    /// While the player is idle such a tween rests at its start, unless it is <see cref="Restless"/>, so that a window left open
    /// draws nothing.
    /// </remarks>
    public const int Endless = int.MaxValue;

    // The playhead of a tween that has not begun.
    private protected const double Before = -1;

    readonly object target;
    Ease ease = Motion.Ease.OutQuad;
    int rounds = 1;
    double delay;
    bool backwards;
    bool unscaled;
    bool restless;
    string name = "";
    Action? then;
    Action? atEnd;
    Action? onStep;

    private protected Tween(object target, double seconds)
    {
        this.target = target;
        Seconds = seconds;
        Tweens.Add(this);
    }

    private protected enum Rounds
    {
        Restart,
        Yoyo,
        Climb,
    }

    /// <summary>True once it has ended, for whatever reason.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The duration of one loop.</summary>
    public double Seconds { get; private protected set; }

    /// <summary>The total duration, including the delay.</summary>
    public double Length => rounds == Endless ? double.PositiveInfinity : delay + Seconds * rounds;

    // The playhead, in seconds from the start of the delay.
    internal double Place { get; private set; } = Before;

    // The sequence that drives this tween, if any.
    internal Sequence? Above { get; set; }

    private protected int Round { get; private set; }

    // The number of completed incremental loops, including the sequence's.
    private protected int Climbed => (Above?.Climbed ?? 0) + (Kind == Rounds.Climb ? Round : 0);

    private protected Rounds Kind { get; private set; }

    bool HasTarget => Alive.IsAlive(target);

    /// <summary>Sets the easing of each loop; <see cref="Motion.Ease.OutQuad"/> by default.</summary>
    public Tween Ease(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Delays the start. The start value is read after the delay.</summary>
    public Tween Delay(double seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Reverses the tween: the target jumps to the end value and moves back to its current one.</summary>
    public virtual Tween From()
    {
        backwards = true;
        Show(1);
        return this;
    }

    /// <summary>Restarts after each loop.</summary>
    public Tween Loop(int rounds = Endless) => Repeat(Rounds.Restart, rounds);

    /// <summary>Plays every second loop backwards: 2 loops are once there and back.</summary>
    public Tween Yoyo(int rounds = Endless) => Repeat(Rounds.Yoyo, rounds);

    /// <summary>Starts each loop where the previous one ended.</summary>
    public Tween Climb(int rounds = Endless) => Repeat(Rounds.Climb, rounds);

    /// <summary>Runs on real time, ignoring the time scale.</summary>
    public Tween Unscaled()
    {
        unscaled = true;
        return this;
    }

    /// <summary>Keeps an endless tween running while the player is idle, as a spinner must.</summary>
    public Tween Restless()
    {
        restless = true;
        return this;
    }

    /// <summary>Names it, so that it can be stopped by name. A running tween of the same name and target is stopped.</summary>
    public Tween Named(string name)
    {
        Tweens.Stop(name, target);
        this.name = name;
        return this;
    }

    /// <summary>Runs an action after each step.</summary>
    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }

    /// <summary>Runs an action when the tween completes; not when it is stopped or its target is destroyed.</summary>
    public Tween Then(Action action)
    {
        then += action;
        return this;
    }

    /// <summary>Runs an action when the tween is over, for whatever reason.</summary>
    public Tween Finally(Action action)
    {
        atEnd += action;
        return this;
    }

    /// <summary>Ends it where it is.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        Release();
        if (atEnd is not null)
            Log.Guard("[Motion]", atEnd);
    }

    /// <summary>Completes it at once; an endless one just stops.</summary>
    public void Complete()
    {
        if (rounds != Endless)
            Seek(Length);
        Stop();
    }

    internal bool BelongsTo(object? target, string? name = null) =>
        (target is null || this.target == target) && (name is null || this.name == name);

    internal void Advance(GameClock clock)
    {
        var place = Math.Max(0, Place) + (unscaled ? clock.UnscaledDelta : clock.Delta);
        if (rounds == Endless && !restless && clock.IsUnattended && place > GameClock.AmbientSeconds)
            place = Math.Min(place, NextRest());
        if (HasTarget && (place != Place || rounds != Endless))
            Seek(place + GameClock.Epsilon < Length ? place : Length);
        if (!HasTarget || Place >= Length)
            Stop();
    }

    /// <summary>Moves the playhead, forwards or backwards, and applies the state there.</summary>
    internal void Seek(double place)
    {
        var (last, length) = (Place, Length);
        Place = place;
        if (IsOver || !HasTarget || (place < delay && last < delay))
            return;
        try
        {
            var passed = place >= length ? rounds : Seconds > 0 ? Math.Max(0, place - delay) / Seconds : 0;
            var round = Math.Min((int)passed, rounds - 1);
            while (Round < round)
                NextRound();
            Round = round;
            var progress = (float)(passed - Round);
            progress = ease.At(Kind == Rounds.Yoyo && Round % 2 == 1 ? 1 - progress : progress);
            Show(backwards ? 1 - progress : progress);
            onStep?.Invoke();
            if (place >= length && last < length && !IsOver && HasTarget)
                then?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error($"[Motion] A tween of {target} failed", e);
            Stop();
        }
    }

    /// <summary>Applies the state at a progress from 0, the start of a loop, to 1, its end.</summary>
    private protected abstract void Show(float progress);

    private protected virtual void NextRound() => Round++;

    /// <summary>Releases what the tween holds when it is over.</summary>
    private protected virtual void Release()
    {
    }

    // The next time at which an endless tween is back at its start.
    double NextRest()
    {
        var cycle = Math.Max(Seconds * (Kind == Rounds.Yoyo ? 2 : 1), GameClock.Epsilon);
        return delay + Math.Ceiling((Place - delay - GameClock.Epsilon) / cycle) * cycle;
    }

    Tween Repeat(Rounds kind, int rounds)
    {
        Kind = kind;
        this.rounds = Math.Max(1, rounds);
        return this;
    }
}
