/*
 * Checks what a touch, a drag, the mouse pointer and the back key reach. Each test starts a Stage,
 * puts touchable nodes on a canvas, mostly through Target, and sends input at the points where
 * they stand. The drag tests use small components that write each call they get into a shared
 * list, so one joined string shows both which calls came and in what order.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Interaction;

public class TouchTests
{
    [Fact]
    public void A_touch_finds_the_uppermost_element_through_turned_and_mirrored_parents()
    {
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        // Far stands at 150 along the parent's x axis. The scale makes that -300 and the quarter
        // turn points it down, so it lands at (100, -100) on the canvas.
        var turned = new Node("Turned", canvas) { Position = new(100, 200), Rotation = 90, Scale = new(-2, 1) };
        var far = Target("Far", turned, new(150, 0));
        var masked = new Node("Masked", canvas) { Position = new(0, -400), Size = new(100, 100) };
        masked.Add<Mask>();
        Target("Outside", masked, new(200, 0));
        Target("Below", canvas, new(0, 500));
        // Has the same place as Below but comes later among the children, so it lies on top.
        var veil = Target("Veil", canvas, new(0, 500));
        var lifted = new Node("Lifted", canvas) { Position = new(0, -800) };
        lifted.Add(new Canvas { OverridesSorting = true, SortingOrder = 5 });
        Target("Above", lifted, default);
        // Comes after Lifted in the tree, yet Above wins, because its own canvas has the higher
        // sorting order.
        Target("Covered", canvas, new(0, -800));

        // 150 units to the left of a mirrored parent at double size, turned to point down.
        Assert.Equal("Far", Touched(new(100, 200 - 300)));
        // The doubled axis now runs up and down, so 95 down is still inside Far, while 55 to the
        // side, in the next check, is outside.
        Assert.Equal("Far", Touched(new(100 + 45, 200 - 300 - 95)));
        Assert.Equal("none", Touched(new(100 + 55, 200 - 300)));
        // Outside does stand here, but its parent's mask ends at 50 from the middle and cuts it
        // off.
        Assert.Equal("none", Touched(new(200, -400)));
        Assert.Equal("Above", Touched(new(0, -800)));
        Assert.Equal("Veil", Touched(new(0, 500)));
        veil.Add(new FadeGroup { BlocksTouches = false });
        Assert.Equal("Below", Touched(new(0, 500)));
        // At a scale of zero the element has no area left to touch.
        far.Scale = default;
        Assert.Equal("none", Touched(new(100, -100)));

        string Touched(Vector2 point)
        {
            stage.Press(canvas.ToWorld(point));
            // Pressed is read while the finger is still down. The release that follows leaves no
            // touch behind, so Single holds for the next call too.
            var name = Pointer.Touches.Single().Pressed?.Name ?? "none";
            stage.Release(canvas.ToWorld(point));
            return name;
        }
    }

    // A player taps Next, and taps four times more where it was or beside it.
    [Theory]
    [InlineData(0.1, "Plain", 0)]
    [InlineData(0.3, "Plain", 1)] // Who goes on for a second has seen it.
    [InlineData(0.5, "Plain", 4)]
    [InlineData(0.1, "Quick", 0)]
    [InlineData(0.5, "Quick", 4)]
    [InlineData(0.1, "Quick beside", 4)]
    [InlineData(0.1, "Plain beside", 1)]
    [InlineData(0.3, "Leaving", 0)]
    [InlineData(0.9, "Leaving", 1)] // Who goes on for three seconds means it.
    [InlineData(1.1, "Leaving", 4)]
    [InlineData(0.1, "Leaving beside", 1)]
    [InlineData(0.9, "Buying", 0)]
    [InlineData(1.1, "Buying", 4)]
    [InlineData(1.5, "Tool", 0)]
    [InlineData(1.8, "Tool", 4)]
    public void Quick_taps_at_one_place_belong_to_the_first_of_them(double pause, string button, int expected)
    {
        // The taps on Below come about one, two, three and four pauses after the tap on Next. With
        // Plain at 0.3 that is 0.3, 0.6, 0.9 and 1.2 seconds, so only the last is past a second
        // and counts. With Leaving at 0.9 only the last, at 3.6, is past three seconds.
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var uses = 0;
        // Beside means 110 units higher, clear of Next. There the first tap counts even for a
        // guarded button, but the quick ones after it count only if the button takes quick taps.
        var below = Target("Below", canvas, new(0, button.EndsWith("beside") ? 110 : 0));
        var guard = button.Split(' ')[0] switch
        {
            "Leaving" => TapGuard.Leaving,
            "Buying" => TapGuard.Buying,
            "Tool" => TapGuard.Tool,
            _ => null,
        };
        below.Add(new Button { Guard = guard, TakesQuickTaps = button.StartsWith("Quick") }).OnClick.Add(() => uses++);
        var next = Target("Next", canvas, default);
        // Next hides when clicked and so uncovers Below, which the following taps then meet.
        next.Add<Button>().OnClick.Add(next.Hide);

        // Lets time pass first, so that the buttons are not new when the first tap comes.
        stage.Seconds(2);
        Click(next).Seconds(pause);
        for (var tap = 0; tap < 4; tap++)
            Click(below).Seconds(pause);

        Assert.Equal(expected, uses);

        Stage Click(Node node) => stage.Press(stage.PointOf(node)).Release(stage.PointOf(node));
    }

    [Fact]
    public void A_drop_comes_before_the_end_of_the_drag_though_the_piece_was_moved_in_the_tree()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        Target("Slot", canvas, new(0, 300)).Add(new Witness(told));
        var piece = Target("Piece", canvas, new(0, -300));
        piece.Add(new Piece(told));

        // The piece changes its parent and stops blocking touches as the drag begins. The slot
        // must still get its drop, and before the piece hears of the end.
        stage.Drag("Piece", "Slot");
        Assert.Equal("ready, begin, Piece dropped, end", string.Join(", ", told));

        told.Clear();
        stage.Press(stage.PointOf("Piece")).Move(new(10, 10));
        // A piece hidden in the middle of a drag hears nothing more, neither a drop nor an end.
        piece.Hide();
        stage.Move(new(20, 10)).Release(new(20, 10));
        Assert.Equal("ready, begin", string.Join(", ", told));
    }

    [Fact]
    public void A_drag_can_be_handed_to_another_component()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var piece = Target("Piece", canvas, default).Add(new Piece(told));
        var tray = Target("Tray", canvas, new(0, 300));
        tray.Add(new Giver(piece));
        var clicks = 0;
        tray.Add<Button>().OnClick.Add(() => clicks++);

        // The drag begins on the tray, but the piece gets its begin and end. It also leaves no
        // click on the tray, so the single click is that of the tap.
        stage.Drag("Tray", "Piece").Tap("Tray");

        Assert.Equal("begin, end", string.Join(", ", told));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_mouse_pointer_is_a_hand_over_what_can_be_pressed_also_when_a_window_opens_or_closes_under_it()
    {
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var button = Target("Button", canvas, default).Add<Button>();
        Target("Picture", canvas, new(0, 300));

        Assert.False(HasHand("Picture"));
        Assert.True(HasHand("Button"));
        // Covers the whole canvas. It shows no hand although it has a Button.
        var window = new Node("Beside a window", canvas).Fill();
        window.Add<Touchable>();
        window.Add<Button>();
        // The mouse does not move from here on, so the hand has to change with what lies under it,
        // frame by frame.
        Assert.False(stage.Frames().Host.ShowsHand);
        window.Destroy();
        Assert.True(stage.Frames().Host.ShowsHand);
        button.Interactable = false;
        Assert.False(stage.Frames().Host.ShowsHand);

        bool HasHand(string element) => stage.Move(stage.PointOf(element), pointer: -1).Host.ShowsHand;
    }

    [Fact]
    public void The_back_key_goes_to_the_newest_target_of_the_highest_layer_that_uses_it()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var dialog = Target("dialog", BackLayer.System);
        Target("screen", BackLayer.Screen);
        Target("old window", BackLayer.Window);
        var window = Target("window", BackLayer.Window);
        Target("shy dialog", BackLayer.System, uses: false);

        var frames = 0;
        // Counts the frames in which a press of the back key was used. Each double press below
        // adds one, so its second press goes to no target.
        Frames.OnEnd.Add(() => frames += BackKey.WentDown && BackKey.IsUsed ? 1 : 0);

        stage.PressTwice(Key.Escape);
        dialog.Hide();
        stage.PressTwice(Key.Escape);
        window.Destroy();
        stage.PressTwice(Key.Escape);

        // The shy dialog is the newest in the highest layer and is asked first each time, but it
        // returns false and the key goes on. Hiding or destroying a target takes it out of the
        // order, so dialog, window and old window follow in turn.
        Assert.Equal("shy dialog, dialog, shy dialog, window, shy dialog, old window", string.Join(", ", told));
        Assert.Equal(3, frames);

        Node Target(string name, BackLayer layer, bool uses = true)
        {
            var node = new Node(name);
            BackKey.Add(node.Add<Touchable>(), () =>
            {
                told.Add(name);
                return uses;
            }, layer);
            return node;
        }
    }

    static Node Target(string name, Node parent, Vector2 position)
    {
        var node = new Node(name, parent) { Position = position };
        node.Add<Touchable>();
        return node;
    }

    sealed class Witness(List<string> told) : Component, IDropHandler
    {
        public void OnDrop(Touch touch) => told.Add($"{touch.Dragged?.Node.Name} dropped");
    }

    sealed class Piece(List<string> told) : Component, IDragHandler
    {
        public void OnInitializePotentialDrag(Touch touch) => told.Add("ready");

        public void OnBeginDrag(Touch touch)
        {
            told.Add("begin");
            Node.SetParent(Scenes.Active.Root.Child("Canvas")!, keepPlace: true);
            // Without this the piece itself would lie under the finger and keep the drop from the
            // slot.
            Node.GetOrAdd<FadeGroup>().BlocksTouches = false;
        }

        public void OnDrag(Touch touch)
        {
        }

        public void OnEndDrag(Touch touch)
        {
            told.Add("end");
            Node.Get<FadeGroup>()!.BlocksTouches = true;
        }
    }

    /// <summary>
    /// Passes its drag on at once, so a later call to OnDrag or OnEndDrag would mean that the
    /// handover failed.
    /// </summary>
    sealed class Giver(IDragHandler other) : Component, IDragHandler
    {
        public void OnBeginDrag(Touch touch) => touch.HandDragTo(other);

        public void OnDrag(Touch touch) => throw new InvalidOperationException("The drag is no longer here.");

        public void OnEndDrag(Touch touch) => throw new InvalidOperationException("The drag is no longer here.");
    }
}
