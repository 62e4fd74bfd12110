/*
 * Runs a frame in a fixed order: Step advances the clock, takes input and loads, starts waiting
 * components, then updates them before layout and pointer work. End handles what waits for the
 * frame's end. Add and Remove maintain the start queue and the hook lists that these passes read.
 */
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Layouts;
using Kestrane.Engine.Motion;

namespace Kestrane.Engine.Objects;

/// <summary>The order of a frame.</summary>
sealed class FrameLoop(GameInstance game)
{
    readonly HookList updates = new(Hook.Update, static component => component.OnUpdate());
    readonly HookList lateUpdates = new(Hook.LateUpdate, static component => component.OnLateUpdate());
    readonly HookList resizes = new(Hook.Resized, static component => component.NotifyResized());
    readonly List<Component> starting = [];
    double tidiedAt;

    public void Step(double seconds)
    {
        game.Clock.Advance(seconds);
        InputQueue.Step();
        MainThread.Step();
        game.World.StepLoads();
        Start();
        updates.Pass();
        Routines.Step();
        Tweens.Step();
        lateUpdates.Pass();
        Layout.Step(resizes);
        Selection.Step();
        Pointer.Step();
    }

    public void End()
    {
        Routines.StepEndOfFrame();
        Frames.OnEnd.Raise();
        // Tidies at most once per second of unscaled time, however many frames pass.
        if (game.Clock.UnscaledNow - tidiedAt < 1)
            return;
        tidiedAt = game.Clock.UnscaledNow;
        Renderer.Tidy();
    }

    public void Add(Component component)
    {
        if (!component.Started && component.Hooks.Present.HasFlag(Hook.Start))
            starting.Add(component);
        updates.Add(component);
        lateUpdates.Add(component);
        resizes.Add(component);
    }

    public void Remove(Component component)
    {
        starting.Remove(component);
        updates.Remove(component);
        lateUpdates.Remove(component);
        resizes.Remove(component);
    }

    // What a start hook creates or activates starts in the same frame, before its first update.
    void Start()
    {
        while (starting.Count > 0)
        {
            // The lowest order is searched afresh each round, because a start hook may add or
            // remove entries. The strict comparison keeps the earlier of equals: with orders 5, 0,
            // 0 the second entry goes first.
            var next = 0;
            for (var i = 1; i < starting.Count; i++)
            {
                if (starting[i].Hooks.Order < starting[next].Hooks.Order)
                    next = i;
            }
            var component = starting[next];
            starting.RemoveAt(next);
            // Set before the hook runs, so that adding the component again from inside it does not
            // queue a second start.
            component.Started = true;
            component.Run(static component => component.OnStart());
        }
    }
}
