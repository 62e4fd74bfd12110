/*
 * Checks how routines end, wait and fail. Each test runs local iterators on an Actor, steps the
 * stage by frames or seconds, and compares what the iterators wrote into the shared list. Their
 * finally blocks write too, which shows whether an abandoned iterator was disposed.
 */
using System.Collections;

namespace Kestrane.Engine.Tests.Objects;

public class RoutineTests
{
    /// <summary>
    /// xUnit creates the class anew for each case, so the list starts empty without being cleared.
    /// </summary>
    readonly List<string> told = [];

    /// <summary>What can end a routine early.</summary>
    public static readonly TheoryData<string, Action<Actor, Routine>> Ends = new()
    {
        { "stopped", (_, routine) => routine.Stop() },
        { "all of its component stopped", (actor, _) => actor.StopRoutines() },
        { "object above switched off", (actor, _) => actor.Node.Parent!.Hide() },
        { "component destroyed", (actor, _) => actor.Destroy() },
        { "object destroyed", (actor, _) => actor.Node.Destroy() },
    };

    /// <summary>
    /// Delegates cannot be serialized for test discovery, so enumeration is turned off and the
    /// cases are made when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void An_abandoned_routine_cleans_up(string what, Action<Actor, Routine> end)
    {
        using var stage = Stage.Start();
        var actor = new Node("Actor", new Node("Above")).Add<Actor>();
        var routine = actor.Run(Outer());
        // This takes Outer past its first yield and leaves Inner in a wait that cannot finish.
        stage.Frames(2);

        end(actor, routine);
        // Showing the parent again proves that a hidden routine does not resume. A destroyed actor
        // may have no node left, hence the null checks.
        actor.Node?.Parent?.Show();
        stage.Frames(2);

        Assert.True(routine.IsOver, what);
        // The inner iterator is cleaned up before the outer one, and each just once.
        Assert.Equal(["outer", "inner", "inner cleaned", "outer cleaned"], told);

        IEnumerator Outer()
        {
            told.Add("outer");
            try
            {
                yield return null;
                yield return Inner();
                told.Add("never");
            }
            finally
            {
                told.Add("outer cleaned");
            }
        }

        IEnumerator Inner()
        {
            told.Add("inner");
            try
            {
                yield return Wait.Until(() => false);
            }
            finally
            {
                told.Add("inner cleaned");
            }
        }
    }

    [Fact]
    public void Waits_take_their_time()
    {
        Actor actor = null!;
        var pause = new TaskCompletionSource();
        using var stage = Stage.Start(() => (actor = new Node().Add<Actor>()).Run(Steps()));

        // The routine runs to its first yield in frame 0, during setup, and goes on in frame 1.
        Assert.Equal("start 0, next frame 1", Told());
        stage.Frames();
        Assert.Equal("after updates, end of frame 2", Told());
        stage.Seconds(0.5);
        // Half a second is 30 frames, so frame 2 becomes 32.
        Assert.Equal("half a second 32", Told());
        Time.Scale = 0;
        stage.Seconds(0.5);
        // Real time goes on at a scale of 0: 32 and another 30 frames make 62.
        Assert.Equal("half a real second 62", Told());
        pause.SetResult();
        stage.Frames(2);
        Assert.Equal("task 63, motion 64", Told());

        string Told()
        {
            var text = string.Join(", ", told);
            told.Clear();
            return text;
        }

        IEnumerator Steps()
        {
            told.Add($"start {Time.Frame}");
            yield return null;
            told.Add($"next frame {Time.Frame}");
            yield return null;
            // The actor updates once a frame from frame 1. In frame 2 the count is 2 if this runs
            // after the update, and would still be 1 before it.
            told.Add(actor.Updates == Time.Frame ? "after updates" : "before updates");
            yield return Wait.EndOfFrame;
            told.Add($"end of frame {Time.Frame}");
            yield return Wait.Seconds(0.5);
            told.Add($"half a second {Time.Frame}");
            yield return Wait.RealSeconds(0.5);
            told.Add($"half a real second {Time.Frame}");
            yield return pause.Task;
            told.Add($"task {Time.Frame}");
            var motion = actor.Node.MoveXTo(1, 1);
            // The motion is over before it is waited for, so the wait costs one frame, from 63 to
            // 64, even with time standing still.
            motion.Complete();
            yield return motion;
            told.Add($"motion {Time.Frame}");
        }
    }

    [Fact]
    public void A_routine_may_end_itself_or_fail_without_harm()
    {
        using var stage = Stage.Start().Expect("A routine of Actor failed");
        var (first, second) = (new Node().Add<Actor>(), new Node().Add<Actor>());
        first.Run(HidesItself());
        second.Run(Fails());
        // Belongs to the same actor as the failing routine, and must run all the same.
        second.Schedule(0, () => told.Add("next"));
        stage.Frames(3);

        Assert.Equal(["hidden", "failing", "cleaned", "next"], told);
        Assert.Contains("[Routines] A routine of Actor failed", Assert.Single(stage.Errors));
        // The first actor's node is still hidden, and a routine run on it is over at once.
        Assert.True(first.Run(HidesItself()).IsOver);

        IEnumerator HidesItself()
        {
            yield return null;
            try
            {
                // This ends the routine while its iterator is running, so the finally block can
                // run only once the next yield is reached.
                first.Node.Hide();
                yield return null;
                told.Add("never");
            }
            finally
            {
                told.Add("hidden");
            }
        }

        IEnumerator Fails()
        {
            try
            {
                // An exception cannot be thrown into a waiting iterator, so this finally block
                // runs only if the outer iterator is disposed after Failing throws.
                yield return Failing();
            }
            finally
            {
                told.Add("cleaned");
            }
        }

        IEnumerator Failing()
        {
            yield return null;
            told.Add("failing");
            throw new InvalidCastException();
        }
    }

    public sealed class Actor : Component
    {
        public int Updates { get; private set; }

        protected override void OnUpdate() => Updates++;
    }
}
