/*
 * Checks tweens, sequences, swings, delayed calls and routes by running a Stage for a known time
 * and reading the node's place. Many tests also collect words in a list from callbacks, which
 * shows what ended and in what order. Time.Scale and Time.Ambient are static, so they count for
 * the whole stage and not for a single node.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Motion;

public class MotionTests
{
    /// <summary>A tween from 0 to 100 in one second, and its value after some time.</summary>
    public static readonly TheoryData<string, Func<Tween, Tween>, double, float> Ways = new()
    {
        { "slows down unless told otherwise", way => way, 0.5, 75 },
        { "steady", way => way.Ease(Ease.Linear), 0.25, 25 },
        { "steady, at its end", way => way.Ease(Ease.Linear), 1, 100 },
        { "past its end and back", way => way.Ease(Ease.OutBack), 0.5, 108.76975f },
        { "along a curve's keys", way => way.Ease(Ease.Keys((0, 0, 0), (0.5f, 1.2f, 0), (1, 1, 0))), 0.5, 120 },
        { "waits", way => way.Ease(Ease.Linear).Delay(0.5), 0.4, 0 },
        { "goes after its delay", way => way.Ease(Ease.Linear).Delay(0.5), 0.75, 25 },
        { "turned round, it starts at its end", way => way.Ease(Ease.Linear).Delay(0.5).From(), 0.4, 100 },
        { "turned round, it comes home", way => way.Ease(Ease.Linear).From(), 0.75, 25 },
        { "starts over", way => way.Ease(Ease.Linear).Loop(), 7.25, 25 },
        { "goes back", way => way.Ease(Ease.Linear).Yoyo(), 7.25, 75 },
        { "there and back", way => way.Ease(Ease.Linear).Yoyo(2), 9, 0 },
        { "rests at its start while the player is away", way => way.Ease(Ease.Linear).Yoyo(), 27.25, 0 },
        { "restless, it goes on", way => way.Ease(Ease.Linear).Yoyo().Restless(), 27.25, 75 },
        { "climbs", way => way.Ease(Ease.Linear).Climb(3), 2.25, 225 },
        { "climbs to its end", way => way.Ease(Ease.Linear).Climb(3), 9, 300 },
    };

    /// <summary>
    /// The rows hold functions, which a test runner can't store as text, so they are not listed one
    /// by one before the run.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ways), DisableDiscoveryEnumeration = true)]
    public void A_tween_follows_its_options(string what, Func<Tween, Tween> options, double seconds, float expected)
    {
        using var stage = Stage.Start();
        var node = new Node();

        // Some values worked out: without an ease, half the time gives 1 - 0.5 * 0.5 = 0.75 of the
        // way. A yoyo at 7.25 is a quarter into its eighth leg, which runs backwards, so it stands
        // at 75. At 27.25 an ordinary yoyo has come to rest at 0.
        options(node.MoveXTo(100, 1));
        stage.Seconds(seconds);

        Assert.True(MathF.Abs(expected - node.Position.X) < 0.01f, $"{what}: {node.Position.X} instead of {expected}");
    }

    [Fact]
    public void Decorations_move_again_when_the_player_is_back()
    {
        using var stage = Stage.Start();
        var node = new Node();
        node.MoveXTo(100, 1).Ease(Ease.Linear).Yoyo();
        stage.Seconds(60);
        // Ambient time stops after 20 seconds without input, and with it the yoyo, at the start of
        // a leg.
        Assert.Equal(20, Time.Ambient, 0.1);

        stage.Move(new(5, 5)).Seconds(0.5);

        // The yoyo goes on from where it rested, so half a second of its one-second leg gives 50.
        Assert.Equal(50, node.Position.X, 2f);
        Assert.Equal(20.5, Time.Ambient, 0.1);
    }

    [Fact]
    public void A_sequence_plays_its_parts_at_their_times_and_over_again()
    {
        using var stage = Stage.Start();
        var (node, told) = (new Node(), new List<string>());

        // One round takes 3 seconds: x moves from 0 to 1, the pause lasts until 2, and x moves
        // back until 3. Join starts y together with the first move, and Insert puts the turn at
        // 0.5 without moving the parts after it.
        var sequence = node.Sequence()
            .Append(node.MoveXTo(100, 1).Ease(Ease.Linear).Then(() => told.Add("there")))
            .Join(node.MoveYTo(10, 0.5))
            .Pause(1)
            .Call(() => told.Add("home"))
            .Append(node.MoveXTo(0, 1).Ease(Ease.Linear))
            .Insert(0.5, node.TurnTo(90, 0.5))
            .Loop(2)
            .Then(() => told.Add("over"));

        stage.Seconds(0.5);
        Assert.Equal((new Vector2(50, 10), 0), (Vector2.Round(node.Position), node.Rotation));
        stage.Seconds(1.4);
        Assert.Equal((100, 90, "there"), (node.Position.X, node.Rotation, string.Join(" ", told)));
        stage.Seconds(1.6);
        // At 3.5 seconds the second round is half a second old, so the turn made in the first has
        // been undone.
        Assert.Equal((50, 0), (MathF.Round(node.Position.X), node.Rotation));
        // A single frame now passes the end of the whole sequence. The calls it skips over must
        // still come, each once and in order.
        stage.FrameSeconds = 10;
        stage.Frames();
        Assert.True(sequence.IsOver);
        Assert.Equal((0, "there home there home over"), (node.Position.X, string.Join(" ", told)));
    }

    [Fact]
    public void Only_a_tween_that_reaches_its_end_completes()
    {
        using var stage = Stage.Start();
        var told = new List<string>();
        Node Start(string name)
        {
            var node = new Node(name);
            node.MoveXTo(100, 1).Then(() => told.Add(name + " arrived")).Finally(() => told.Add(name + " over"));
            return node;
        }

        // Then is only for a tween that arrives, Finally for one that ends in whatever way. Hiding
        // a node does not stop its tween, so sleeping arrives half a second after the others and
        // is told last.
        var (sleeping, stopped, completed, destroyed) =
            (Start("sleeping"), Start("stopped"), Start("completed"), Start("destroyed"));
        stage.Seconds(0.5);
        sleeping.Hide();
        stopped.StopTweens();
        completed.CompleteTweens();
        destroyed.Destroy();
        stage.Seconds(1);

        Assert.Equal(
            ["stopped over", "completed arrived", "completed over", "destroyed over", "sleeping arrived", "sleeping over"],
            told);
        Assert.Equal((100, 75, 100), (sleeping.Position.X, MathF.Round(stopped.Position.X), completed.Position.X));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Swings_leave_a_node_exactly_at_rest()
    {
        using var stage = Stage.Start();
        var node = new Node { Position = new(0.1f, 0.7f), Scale = new(0.9f) };

        node.ShakePosition(new(10), 0.2);
        node.PunchScale(0.3f, 0.3, vibrato: 1, elasticity: 0.5f);
        stage.Seconds(0.1);
        Assert.NotEqual(new(0.1f, 0.7f), node.Position);
        Assert.InRange(node.Scale.X, 1.1f, 1.2f);

        // Starts while the first swings still run. If it took the swung place for the place of
        // rest, the node would end up beside it.
        node.ShakePosition(new(10), 0.3);
        var stopped = node.PunchScale(5, 1);
        stage.Seconds(0.2);
        stopped.Stop();
        stage.Seconds(0.2);
        // Compared without a tolerance, so rounding left over from the swings would show.
        Assert.Equal((new Vector2(0.1f, 0.7f), new Vector2(0.9f)), (node.Position, node.Scale));

        // A move and a shake share the position, and the node must still end exactly where the
        // move leads.
        node.MoveTo(new(50, 60), 0.3);
        node.ShakePosition(new(10), 0.5);
        stage.Seconds(0.5);
        Assert.Equal(new(50, 60), node.Position);
    }

    [Fact]
    public void A_delayed_call_survives_deactivation_and_is_replaced_by_name()
    {
        using var stage = Stage.Start();
        var (node, told) = (new Node(), new List<string>());

        node.After(0.5, () => told.Add("first")).Named("hide");
        // Has the same name on the same node, so it takes the place of the first call.
        node.After(0.5, () => told.Add("second")).Named("hide");
        node.After(0.5, () => told.Add("real time")).Unscaled();
        node.Hide();
        // Stops scaled time, so only the unscaled call comes during the next second. The second
        // one still has its full half second to wait.
        Time.Scale = 0;
        stage.Seconds(1);
        Assert.Equal(["real time"], told);

        Time.Scale = 1;
        stage.Seconds(0.5);
        Assert.Equal(["real time", "second"], told);
    }

    [Fact]
    public void A_route_meets_its_points_at_an_even_speed()
    {
        using var stage = Stage.Start();
        var route = new Route(new(0, 0), new(3, 4), new(6, 0));
        var node = new Node();

        // The time is the length divided by 5, so the node covers 5 units a second, or 5 / 60 in a
        // frame.
        node.MoveAlong(route, route.Length / 5).Ease(Ease.Linear);
        var (last, steps) = (node.WorldPosition, new List<float>());
        // Ends short of the last point, because the final step may be shorter than the others.
        while (node.WorldPosition.X < 5.9f)
        {
            stage.Frames();
            steps.Add(Vector2.Distance(last, node.WorldPosition));
            last = node.WorldPosition;
        }

        Assert.All(steps, step => Assert.Equal(5 / 60f, step, 0.006));
        Assert.True(Vector2.Distance(new(3, 4), route.At(0.5f)) < 0.01f);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        using var stage = Stage.Start();
        var route = Route.Arc(new(0, 0), new(100, 100));
        // The tweens loop, or last 100 seconds, so they are still running when the step is
        // measured.
        for (var i = 0; i < 100; i++)
        {
            var node = new Node();
            node.MoveTo(new(100), 1).Yoyo();
            node.MoveAlong(route, 1).Loop();
            node.ShakeRotation(15, 100);
            node.Sequence().Append(node.ScaleTo(2, 0.1)).Append(node.ScaleTo(1, 0.1)).Loop();
        }
        // Start-up costs fall into this second, and the sequences of 0.2 seconds start over
        // several times before anything is measured.
        stage.Seconds(1);

        Assert.Equal(0, Allocations.Of(() => stage.Game.Step(1 / 600.0)));
    }
}
