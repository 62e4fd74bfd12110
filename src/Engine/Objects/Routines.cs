using System.Collections;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>Something that a routine can wait for; asked once a frame.</summary>
public interface IWait
{
    /// <summary>True when the wait has ended.</summary>
    bool IsOver { get; }
}

/// <summary>
/// What a routine can hand to <c>yield return</c>, beside null (the next frame), another routine's steps, a
/// <see cref="Routine"/>, a <see cref="Task"/> and any <see cref="IWait"/>.
/// </summary>
public static class Wait
{
    internal static readonly object FrameEnd = new();

    /// <summary>Until this frame is drawn; without anyone watching, until the next frame.</summary>
    public static object? EndOfFrame => GameInstance.Current.Options.Batch ? null : FrameEnd;

    /// <summary>For seconds of game time.</summary>
    public static IWait Seconds(double seconds)
    {
        var end = Time.Now + seconds - GameClock.Hair;
        return new Condition(() => Time.Now >= end);
    }

    /// <summary>For seconds that pass whatever the time scale says.</summary>
    public static IWait RealSeconds(double seconds)
    {
        var end = Time.UnscaledNow + seconds - GameClock.Hair;
        return new Condition(() => Time.UnscaledNow >= end);
    }

    /// <summary>Until a condition holds.</summary>
    public static IWait Until(Func<bool> condition) => new Condition(condition);

    sealed class Condition(Func<bool> holds) : IWait
    {
        public bool IsOver => holds();
    }
}

/// <summary>
/// Work that is spread over frames. It ends early when its component is destroyed or its object deactivated; its
/// clean-up blocks run in any case.
/// </summary>
public sealed class Routine : IWait
{
    readonly Stack<IEnumerator> steps = [];
    object? waiting;
    int lastFrame;
    bool isStepping;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        this.steps.Push(steps);
    }

    /// <summary>True once it has ended, for whatever reason.</summary>
    public bool IsOver { get; private set; }

    internal Component Owner { get; }

    /// <summary>Ends it here.</summary>
    public void Stop()
    {
        IsOver = true;
        if (!isStepping) // else it stops itself, and cleans up when it comes to a halt
            CleanUp();
    }

    internal void Step(bool endOfFrame)
    {
        // One started by this frame's steps has had its turn.
        if (!IsOver && endOfFrame == (waiting == Wait.FrameEnd) && (endOfFrame || lastFrame != Time.Frame))
            Advance();
    }

    /// <summary>Runs on to the next wait, if the present one is over.</summary>
    internal void Advance()
    {
        isStepping = true;
        try
        {
            if (waiting is not (IWait { IsOver: false } or Task { IsCompleted: false }))
            {
                lastFrame = Time.Frame;
                RunOn();
            }
        }
        catch (Exception e)
        {
            Log.Error($"[Routines] A routine of {Owner.GetType().Name} failed", e);
            IsOver = true;
        }
        isStepping = false;
        if (IsOver)
            CleanUp();
    }

    void RunOn()
    {
        while (!IsOver && steps.TryPeek(out var step))
        {
            if (!step.MoveNext())
                (steps.Pop() as IDisposable)?.Dispose();
            else if ((waiting = step.Current) is IEnumerator nested)
                steps.Push(nested);
            else
                return;
        }
        IsOver = true;
    }

    void CleanUp()
    {
        while (steps.TryPop(out var step))
        {
            if (step is IDisposable cleanUp)
                Log.Guard("[Routines]", cleanUp.Dispose);
        }
    }
}

/// <summary>Starts and stops routines.</summary>
public static class Routines
{
    static readonly PerGame<List<Routine>> running = new(() => []);

    /// <summary>Starts a routine; what comes before its first wait runs inside this call.</summary>
    /// <returns>Its handle; one that is already over when the component's object is not active.</returns>
    public static Routine Run(this Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Node.IsActive)
        {
            Log.Warning($"[Routines] {owner.GetType().Name} is not active: its routine does not start.");
            routine.Stop();
            return routine;
        }
        running.Value.Add(routine);
        routine.Advance();
        return routine;
    }

    /// <summary>Stops all routines of a component.</summary>
    public static void StopRoutines(this Component owner) => Stop(routine => routine.Owner == owner);

    /// <summary>Runs an action after seconds of game time, in the next frame for 0, unless the object goes to sleep before.</summary>
    public static Routine Schedule(this Component owner, double seconds, Action action)
    {
        return owner.Run(Steps());

        IEnumerator Steps()
        {
            yield return seconds > 0 ? Wait.Seconds(seconds) : null;
            action();
        }
    }

    internal static void StopOf(Node node) => Stop(routine => routine.Owner.Node == node);

    internal static void Step()
    {
        var routines = running.Value;
        for (int i = 0, count = routines.Count; i < count; i++)
            routines[i].Step(endOfFrame: false);
        routines.RemoveAll(static routine => routine.IsOver);
    }

    internal static void StepEndOfFrame()
    {
        var routines = running.Value;
        for (int i = 0, count = routines.Count; i < count; i++)
            routines[i].Step(endOfFrame: true);
    }

    static void Stop(Predicate<Routine> which)
    {
        var routines = running.Value;
        for (var i = 0; i < routines.Count; i++)
        {
            if (which(routines[i]))
                routines[i].Stop();
        }
    }
}
