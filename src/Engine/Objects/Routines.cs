using System.Collections;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>Starts and stops routines.</summary>
public static class Routines
{
    static readonly PerGame<List<Routine>> running = new(() => []);

    /// <summary>Starts a routine; what comes before its first wait runs inside this call.</summary>
    /// <returns>Its handle; one that is already over when the component's node is not active.</returns>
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

    /// <summary>
    /// Runs an action after seconds of game time, or in the next frame for 0, unless the node is deactivated first.
    /// </summary>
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
