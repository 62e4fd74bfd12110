/*
 * Checks the order in which component hooks run, a node's world placement across a change of
 * parent, and that a throwing hook holds up nothing else. Witness components append each hook to a
 * list shared with the test, which steps the stage and then compares the list.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Objects;

public class ObjectTests
{
    [Fact]
    public void Hooks_run_in_their_order()
    {
        var calls = new List<string>();
        using var stage = Stage.Start(() =>
        {
            Scenes.Register("First", root =>
            {
                new Node("A", root).Add(new Witness("A", calls));
                new Node("B", root).Add(new Witness("B", calls));
                new Node("Asleep", root) { ActiveSelf = false }.Add(new Witness("C", calls));
            });
            Scenes.Open("First");
        });

        // Created and enabled run in pairs, component by component, while start, update and late
        // each pass over all components before the next begins. The inactive node adds nothing.
        Assert.Equal("A created, A enabled, B created, B enabled, A start, B start, A update, B update, A late, B late", Told());

        Find.Named("A")!.Hide();
        Scenes.Active.Root.Child("Asleep")!.Show();
        stage.Frames();
        // C is created only now, when its node is first shown, and still starts before B's update
        // in the same frame.
        Assert.Equal("A disabled, C created, C enabled, C start, B update, C update, B late, C late", Told());

        Scenes.Open("First");
        stage.Frames();
        // A is absent because it was disabled already. Only the beginning is compared, as the
        // reopened scene adds its own calls.
        Assert.StartsWith("B disabled, C disabled, ", Told());

        string Told()
        {
            // Emptying the list lets each assertion see only the calls since the one before.
            var text = string.Join(", ", calls);
            calls.Clear();
            return text;
        }
    }

    [Fact]
    public void A_node_keeps_its_world_position_under_a_rotated_and_mirrored_parent()
    {
        using var stage = Stage.Start();
        // The constructor sets both axes to -2 and the initializer puts Y back to 2, so only X is
        // mirrored.
        var mirrored = new Node("Mirrored") { Position = new(300, -50), Rotation = 70, Scale = new(-2) { Y = 2 } };
        var card = new Node("Card") { Position = new(40, 90), Size = new(200, 100), Rotation = 30, Pivot = new(0.2f, 0.7f) };
        var place = card.Corners();

        card.SetParent(mirrored, keepPlace: true);
        // Two opposite corners are needed: one alone would also match a card turned about that
        // corner.
        Assert.Equal(0, Vector2.Distance(place.UpperRight, card.Corners().UpperRight), 0.01);
        Assert.Equal(0, Vector2.Distance(place.LowerLeft, card.Corners().LowerLeft), 0.01);

        card.WorldRotation = 45;
        Assert.Equal(45, card.WorldRotation, 0.01);
    }

    [Fact]
    public void A_failing_hook_stops_nothing_else()
    {
        using var stage = Stage.Start().Expect("[Witness] failed on 'Bad'");
        var calls = new List<string>();
        // Bad is added first, so its update throws before Good has its turn.
        new Node("Bad").Add(new Witness("Bad", calls) { Fails = true });
        new Node("Good").Add(new Witness("Good", calls));

        stage.Frames();

        Assert.Contains("Good update", calls);
        Assert.Contains(stage.Errors, line => line.Contains("[Witness] failed on 'Bad'"));
    }

    sealed class Witness(string name, List<string> calls) : Component
    {
        public bool Fails { get; init; }

        protected override void OnCreated() => calls.Add($"{name} created");

        protected override void OnEnabled() => calls.Add($"{name} enabled");

        protected override void OnStart() => calls.Add($"{name} start");

        protected override void OnUpdate()
        {
            if (Fails)
                throw new InvalidCastException("broken");
            calls.Add($"{name} update");
        }

        protected override void OnLateUpdate() => calls.Add($"{name} late");

        protected override void OnDisabled() => calls.Add($"{name} disabled");

        protected override void OnDestroyed() => calls.Add($"{name} destroyed");
    }
}
