using System.Collections;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// A coroutine: work that is spread over frames. It ends early when its component is destroyed or its node deactivated; its
/// finally blocks run in any case.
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
        if (!isStepping) // Otherwise it is stopping itself, and cleans up at its next yield.
            CleanUp();
    }

    internal void Step(bool endOfFrame)
    {
        // One started by this frame's steps has had its turn.
        if (!IsOver && endOfFrame == (waiting == Wait.FrameEnd) && (endOfFrame || lastFrame != Time.Frame))
            Advance();
    }

    /// <summary>Runs to the next yield, if the current wait is over.</summary>
    internal void Advance()
    {
        isStepping = true;
        try
        {
            if (waiting is not (IWait { IsOver: false } or Task { IsCompleted: false }))
            {
                lastFrame = Time.Frame;
                RunOn();

                // A test stage holds its frames back for the tasks that the main thread knows of.
                if (waiting is Task { IsCompleted: false } task)
                    MainThread.Post(task, static _ => { });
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
