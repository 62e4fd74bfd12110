/*
 * Checks background loading of scenes, the waking of nodes and templates, run order, and what
 * remains usable after destruction. Actor calls the delegates it is given from its created and
 * enabled hooks, so a test can hide, tag or destroy things in the middle of an activation. The
 * order of hooks is then read from a local list.
 */
namespace Kestrane.Engine.Tests.Objects;

public class SceneTests
{
    [Fact]
    public void A_scene_is_prepared_while_the_one_before_goes_on()
    {
        var prepared = new TaskCompletionSource();
        using var stage = Stage.Start(() =>
        {
            Scenes.Register("First", root =>
            {
                // Persist lets this node outlive its scene, unlike the Letter beside it.
                new Node("Music", root).Add<Actor>().Node.Persist();
                new Node("Letter", root).Add<Actor>();
            });
            Scenes.Register("Second", root => new Node("Letter", root).Add<Actor>(), () => prepared.Task);
            Scenes.Open("First");
        });
        // Both are looked up now because the second scene has a Letter too, and the old one must
        // be told from it later.
        var (music, letter) = (Find.Named("Music"), Find.Named("Letter"));
        Node? announced = null;
        Scenes.OnLoaded.Add(scene => announced = scene.Root.Child("Letter"));

        var load = Scenes.LoadInBackground("Second");
        stage.Frames(2);
        // Progress stays at 0 for as long as the preparation task is unfinished.
        Assert.Equal((0, "First", true), (load.Progress, Scenes.Active.Name, letter.IsAlive()));

        prepared.SetResult();
        // Loading halts at 0.9 until activation is allowed. The two extra frames show that it does
        // not go on by itself.
        stage.Until(() => load.Progress == 0.9f).Frames(2);
        Assert.Equal((false, "First"), (load.IsDone, Scenes.Active.Name));

        load.AllowActivation = true;
        stage.Frames();
        Assert.Equal((1, "Second"), (load.Progress, Scenes.Active.Name));
        Assert.Equal((false, true), (letter.IsAlive(), music.IsAlive()));
        // Announced is the new scene's Letter. It is found before the persistent node, and the old
        // Letter no longer at all.
        Assert.Equal([announced, music], Find.All<Actor>().Select(actor => actor.Node));
    }

    [Fact]
    public void A_node_may_deactivate_itself_while_it_is_activated()
    {
        using var stage = Stage.Start();
        var told = new List<string>();

        var shy = Node.Build("Shy", null, node =>
        {
            node.Add(new Actor { OnWake = () => told.Add("first created") });
            // Hiding the node from a created hook breaks off its activation: this component is not
            // enabled, and those after it and the child are not created.
            node.Add(new Actor { OnWake = node.Hide, OnShown = () => told.Add("enabled") });
            node.Add(new Actor { OnWake = () => told.Add("last created") });
            new Node("Child", node).Add(new Actor { OnWake = () => told.Add("child created") });
        });
        stage.Frames();
        Assert.Equal((false, "first created"), (shy.IsActive, string.Join(", ", told)));

        shy.Show();
        // Activation resumes where it broke off, so "first created" is there only once.
        Assert.Equal("first created, enabled, last created, child created", string.Join(", ", told));
    }

    [Fact]
    public void A_copy_of_a_template_is_activated_when_it_leaves_its_inactive_parent()
    {
        using var stage = Stage.Start();
        var told = new List<string>();
        var holder = new Node("Spares") { ActiveSelf = false };
        // Without ToArray the lazy query would build new tickets at each enumeration.
        var copies = new[] { "first", "second" }.Select(Ticket).ToArray();
        stage.Frames();
        Assert.Empty(told);

        // Board is active, so moving the copy there wakes it. The other copy stays silent under
        // its inactive parent.
        copies[1].SetParent(new Node("Board"));
        Assert.Equal("second", Assert.Single(told));

        Node Ticket(string text) => Node.Build("Ticket", holder, ticket =>
        {
            var stamp = new Node("Stamp", ticket);
            // The parent must wake before its child: this sets the tag that the stamp's own hook
            // reads.
            ticket.Add(new Actor { OnWake = () => stamp.Tag = text });
            stamp.Add(new Actor { OnWake = () => told.Add(stamp.Tag) });
        });
    }

    [Fact]
    public void Run_order_holds_while_components_come_and_go()
    {
        using var stage = Stage.Start();
        var told = new List<string>();
        new Node().Add(new Late { Told = told });
        // Hidden before its first frame, so it never reports an update.
        new Node().Add(new Late { Told = told }).Node.Hide();
        new Node().Add(new Early { Told = told });
        stage.Frames();
        Assert.Equal(["Early", "Late"], told);
    }

    [Fact]
    public void A_destroyed_component_counts_as_null()
    {
        using var stage = Stage.Start();
        var board = new Node("Board");
        var actor = new Node("Piece", board).Add<Actor>();
        // Typed as object to check that the test for life also works when the static type is not a
        // component.
        object service = actor;
        new Node("Other piece", board);

        actor.Node.Destroy();

        Assert.Equal((false, false, null), (actor.IsAlive(), Alive.IsAlive(service), actor.OrNull()));
        Assert.Equal("Other piece", Assert.Single(board.Children).Name);
        board.Children[0].Add<Actor>();
        new Node("Last piece", board).Add<Actor>();
        // Nodes are destroyed while the result is being walked, which must not disturb the loop.
        foreach (var found in Find.All<Actor>())
            found.Node.Destroy();
        Assert.Empty(board.Children);
        Assert.Throws<InvalidOperationException>(() => actor.Node.Add<Actor>());
        // Showing or destroying a dead node again is harmless, whereas adding to it throws. The
        // error list is checked at the end.
        actor.Node.Show();
        actor.Node.Destroy();
        Node.Build("Twins", null, node =>
        {
            var second = new Actor { OnWake = () => Assert.Fail("It was destroyed before it could wake.") };
            // The first component destroys the second during the node's waking, so the second's
            // hook must be skipped.
            node.Add(new Actor { OnWake = second.Destroy });
            node.Add(second);
        });
        Assert.Empty(stage.Frames().Errors);
    }

    sealed class Actor : Component
    {
        public Action? OnWake { get; init; }

        public Action? OnShown { get; init; }

        protected override void OnCreated() => OnWake?.Invoke();

        protected override void OnEnabled() => OnShown?.Invoke();
    }

    [RunOrder(-1)]
    sealed class Early : Late;

    class Late : Component
    {
        public required List<string> Told { get; init; }

        /// <summary>
        /// The runtime type gives "Early" for the derived class, which inherits this method.
        /// </summary>
        protected override void OnUpdate() => Told.Add(GetType().Name);
    }
}
