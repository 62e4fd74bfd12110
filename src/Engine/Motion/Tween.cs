using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>
/// A motion: something that changes over time. It belongs to a target and ends quietly with it, goes on while the target
/// is switched off, and can be waited for by a routine. Its options are set right where it is created.
/// </summary>
public abstract class Tween : IWait
{
    /// <summary>The number of rounds of a motion that goes on until it is stopped.</summary>
    /// <remarks>
    /// While the player is away such a motion rests where it began, unless it is <see cref="Restless"/>: a window that is left
    /// open draws nothing.
    /// </remarks>
    public const int Endless = int.MaxValue;

    // The place of a motion that has not begun.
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

    /// <summary>How long one round takes.</summary>
    public double Seconds { get; private protected set; }

    /// <summary>How long all of it takes, with its delay.</summary>
    public double Length => rounds == Endless ? double.PositiveInfinity : delay + Seconds * rounds;

    // Where it stands, in seconds from the start of its delay.
    internal double Place { get; private set; } = Before;

    // The sequence that moves this one, if any.
    internal Sequence? Above { get; set; }

    private protected int Round { get; private set; }

    // How many rounds lie below this one, the sequence's counted too.
    private protected int Climbed => (Above?.Climbed ?? 0) + (Kind == Rounds.Climb ? Round : 0);

    private protected Rounds Kind { get; private set; }

    bool HasTarget => Alive.IsAlive(target);

    /// <summary>Sets how the motion spreads over a round; <see cref="Motion.Ease.OutQuad"/> unless set.</summary>
    public Tween Ease(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Waits before the start. Where the motion starts from is read after that.</summary>
    public Tween Delay(double seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Turns the motion round: it jumps to its end at once, and moves from there to where the target is now.</summary>
    public virtual Tween From()
    {
        backwards = true;
        Show(1);
        return this;
    }

    /// <summary>Starts over after each round.</summary>
    public Tween Loop(int rounds = Endless) => Repeat(Rounds.Restart, rounds);

    /// <summary>Goes back in every second round: 2 rounds are once there and back.</summary>
    public Tween Yoyo(int rounds = Endless) => Repeat(Rounds.Yoyo, rounds);

    /// <summary>Begins each round where the one before ended.</summary>
    public Tween Climb(int rounds = Endless) => Repeat(Rounds.Climb, rounds);

    /// <summary>Runs on real time, whatever the time scale says.</summary>
    public Tween Unscaled()
    {
        unscaled = true;
        return this;
    }

    /// <summary>Keeps an endless motion going while the player is away: for the sign of life during a wait.</summary>
    public Tween Restless()
    {
        restless = true;
        return this;
    }

    /// <summary>Gives it a name to stop it by. One that runs under this name on the same target is stopped.</summary>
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

    /// <summary>Runs an action when the motion has come to its end; not when it is stopped or its target is gone.</summary>
    public Tween Then(Action action)
    {
        then += action;
        return this;
    }

    /// <summary>Runs an action when the motion is over, for whatever reason.</summary>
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

    /// <summary>Brings it to its end at once; an endless one just stops.</summary>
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
            Seek(place + GameClock.Hair < Length ? place : Length);
        if (!HasTarget || Place >= Length)
            Stop();
    }

    /// <summary>Shows the motion as it is at a place, which may lie before the present one.</summary>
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
            Log.Error($"[Motion] A motion of {target} failed", e);
            Stop();
        }
    }

    /// <summary>Shows the state at a progress that is 0 at the start and 1 at the end of a round.</summary>
    private protected abstract void Show(float progress);

    private protected virtual void NextRound() => Round++;

    /// <summary>Lets go of what the motion holds when it is over.</summary>
    private protected virtual void Release()
    {
    }

    // The next place at which an endless motion shows its start again.
    double NextRest()
    {
        var cycle = Math.Max(Seconds * (Kind == Rounds.Yoyo ? 2 : 1), GameClock.Hair);
        return delay + Math.Ceiling((Place - delay - GameClock.Hair) / cycle) * cycle;
    }

    Tween Repeat(Rounds kind, int rounds)
    {
        Kind = kind;
        this.rounds = Math.Max(1, rounds);
        return this;
    }
}
