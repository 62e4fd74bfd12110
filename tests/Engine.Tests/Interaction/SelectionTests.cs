/*
 * Checks how keys, taps and windows move the selection and which button Enter presses. Each test
 * starts a Stage, builds a canvas of buttons or fields with the helpers at the end, sends input
 * through the stage and then reads Selection.Current by way of Selected. The selection is static
 * state, so a Stage must be started before it is used and is disposed when the test ends.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Interaction;

public class SelectionTests
{
    // One letter per key: arrows as L R U D, Tab as T and Shift+Tab as S.
    [Theory]
    [InlineData("T", "A")]
    [InlineData("TR", "B")]
    [InlineData("TRR", "B")]
    [InlineData("TD", "Wide")]
    [InlineData("TDU", "A")]
    [InlineData("TDDR", "Right")]
    [InlineData("TTTT", "Left")]
    [InlineData("TS", "Right")]
    public void Keys_lead_to_the_nearest_element_in_their_direction(string keys, string expected)
    {
        // Y grows upwards, so A and B form the top row, Wide stands between the rows, and Left and
        // Right form the bottom row. TRR stays at B because Off, to its right, takes no part in
        // navigation. TDDR goes from A to Wide, Left and Right, and TS goes backwards from A round
        // to the last button.
        using var stage = Stage.Start();
        var canvas = Canvas();
        AddButton(canvas, "A", new(-200, 300), 300);
        AddButton(canvas, "B", new(200, 300), 280);
        AddButton(canvas, "Off", new(600, 300)).HasNavigation = false;
        AddButton(canvas, "Wide", new(0, 150), 290);
        AddButton(canvas, "Left", new(-200, -300));
        AddButton(canvas, "Right", new(200, -300));

        Press(stage, keys);

        Assert.Equal(expected, Selected);
    }

    [Fact]
    public void A_window_traps_the_keys_and_restores_the_selection()
    {
        using var stage = Stage.Start();
        var clicks = new List<string>();
        var canvas = Canvas();
        var main = AddButton(canvas, "Main", new(0, 300), 400);
        // Main has precedence on the canvas, so the empty list of clicks at the end shows that
        // Enter never reached it from behind the dialog.
        main.Precedence = 1;
        main.OnClick.Add(() => clicks.Add("Main"));
        SystemDialog? dialog = null;
        AddButton(canvas, "Open", new(0, 0)).OnClick.Add(() =>
        {
            dialog = SystemDialog.Show();
            AddButton(dialog.Node, "No", new(-200, 0)).OnClick.Add(() => dialog.Close(DialogAnswer.No));
            AddButton(dialog.Node, "Yes", new(200, 0)).OnClick.Add(() => dialog.Close(DialogAnswer.Yes));
        });

        Press(stage, "TD");
        // The second press must not answer the dialog that the first one opens: No is selected
        // afterwards, but not pressed.
        stage.PressTwice(Key.Enter).Frames(2);
        Assert.Equal("No", Selected);
        // Up and Down find nothing in the dialog and must not leave it. The two Tabs go to Yes and
        // round to No again, then Right goes to Yes.
        Press(stage, "UUDDTTR");
        Assert.Equal("Yes", Selected);
        stage.Press(Key.Space).Frames(2);

        Assert.Equal(DialogAnswer.Yes, dialog!.Answer);
        // Closing the dialog gives the selection back to the button that opened it, so the next
        // Enter opens it again.
        Assert.Equal("Open", Selected);
        stage.Press(Key.Enter).Frames(2);
        Assert.Equal("No", Selected);
        Assert.Empty(clicks);
    }

    [Fact]
    public void The_selected_element_comes_into_sight()
    {
        using var stage = Stage.Start();
        var canvas = Canvas();
        var list = new Node("List", canvas) { Size = new(600, 400) }.Add<ScrollView>();
        list.Content.Size = new(600, 2000);
        // Rows stand 200 apart from 900 down to -900, so the view of 400 has room for two of them
        // at a time.
        for (var row = 0; row < 10; row++)
            AddButton(list.Content, $"Row {row}", new(0, 900 - 200 * row));
        AddButton(canvas, "Above", new(0, 400));
        AddButton(canvas, "Below", new(0, -400));

        // Tab begins at Row 0, so five steps down lead to Row 5, which the list has to scroll into
        // view.
        Press(stage, "TDDDDD");
        stage.Seconds(1);
        Assert.Equal("Row 5", Selected);
        Assert.True(list.Shows(Selection.Current!.Node));

        // Four more steps reach Row 9, the last one. Only the step after it leaves the list.
        Press(stage, "DDDD");
        stage.Seconds(1);
        Press(stage, "D");
        Assert.Equal("Below", Selected);

        // From outside, what the list hides is not there.
        list.Scrolled = Vector2.One;
        // Nothing lies under Below, so Down changes nothing. With the list at its top only Row 0
        // and Row 1 are in view, and Row 1 is the nearer one from beneath.
        Press(stage, "DU");
        Assert.Equal("Row 1", Selected);
    }

    [Fact]
    public void The_pointer_ends_a_selection_and_the_next_key_begins_where_it_touched()
    {
        using var stage = Stage.Start();
        var clicks = 0;
        var canvas = Canvas();
        AddButton(canvas, "First", new(0, 300), 400);
        var button = AddButton(canvas, "Second", new(0, 0));
        button.OnClick.Add(() => clicks++);

        Press(stage, "T");
        stage.Tap("Second");
        Assert.Equal("", Selected);
        Assert.Equal(ControlState.Normal, button.State);

        stage.Press(Key.Enter);
        // The tap made the one click. This Enter only brings the selection back to the touched
        // button, and the next one presses it.
        Assert.Equal(("Second", ControlState.Selected, 1), (Selected, button.State, clicks));
        stage.Press(Key.Enter);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Enter_presses_the_main_action_and_never_by_itself_what_is_guarded()
    {
        using var stage = Stage.Start();
        var pressed = new List<string>();
        var canvas = Canvas();
        Add(new Button { Guard = TapGuard.Leaving }, "Buy", 500, 300);
        Add(new Button(), "List", 400, 100);
        // The tap presses Buy. The first Enter then selects List, since Buy is guarded, and the
        // second presses it.
        stage.Seconds(1).Tap("Buy").Press(Key.Enter).Press(Key.Enter);
        Add(new Button { Precedence = 1 }, "Next", 100, -100);
        stage.Frames(1);
        Assert.Equal("Next", Selected);
        // Presses Next, walks up past List to Buy and presses that too: a guarded button can be
        // pressed once the player has gone to it by key.
        stage.Press(Key.Enter).Press(Key.Up).Press(Key.Up).Press(Key.Enter);
        // After the tap on List, Enter presses Next, which has precedence, and not the place that
        // was touched.
        stage.Tap("List").Press(Key.Enter);
        canvas.Child("List")!.Destroy();
        canvas.Child("Next")!.Destroy();
        // Only the guarded Buy is left, and neither press may reach it.
        stage.Press(Key.Enter).Press(Key.Enter);

        Assert.Equal("Buy, List, Next, Buy, List, Next", string.Join(", ", pressed));

        void Add(Button button, string name, float width, float y)
        {
            var node = new Node(name, canvas) { Position = new(0, y), Size = new(width, 100) };
            node.Add<Touchable>();
            node.Add(button).OnClick.Add(() => pressed.Add(name));
        }
    }

    [Fact]
    public void The_selection_stays_at_what_was_pressed_while_input_is_blocked()
    {
        using var stage = Stage.Start();
        var canvas = Canvas();
        AddButton(canvas, "List", new(0, 300), 400);
        var next = AddButton(canvas, "Next", new(0, 0));
        next.Precedence = 1;
        next.OnClick.Add(() =>
        {
            // The pressed button can no longer hold the selection, but it keeps it until the
            // blocker is gone. Then the selection moves on to List.
            next.Interactable = false;
            canvas.Add<InputBlocker>();
        });

        stage.Press(Key.Enter).Frames(2);
        Assert.Equal("Next", Selected);
        canvas.Get<InputBlocker>()!.Destroy();
        stage.Frames(2);
        Assert.Equal("List", Selected);
    }

    [Fact]
    public void Enter_that_goes_on_while_input_is_blocked_does_not_press_what_is_guarded_behind_it()
    {
        using var stage = Stage.Start();
        var canvas = Canvas();
        var hint = AddButton(canvas, "Hint", new(0, 300));
        hint.Guard = TapGuard.Leaving;
        hint.OnClick.Add(() => Assert.Fail("The hint was pressed."));
        AddButton(canvas, "Next", default).OnClick.Add(() => canvas.Add<InputBlocker>());

        stage.Seconds(1);
        // One of these presses reaches Next, which blocks the input, and the rest go on against
        // the blocker.
        Drum();
        canvas.Get<InputBlocker>()!.Destroy();
        // Hint is selected by hand, so only its guard stands between it and the presses that still
        // go on at the same pace.
        Selection.Current = hint;
        Drum();

        void Drum()
        {
            for (var press = 0; press < 6; press++)
                stage.Press(Key.Enter).Seconds(0.3);
        }
    }

    [Fact]
    public void Tab_goes_from_field_to_field_while_the_player_writes()
    {
        using var stage = Stage.Start();
        var canvas = Canvas();
        var name = new Node("Name", canvas) { Size = new(400, 80), Position = new(0, 200) }.Add<TextField>();
        var place = new Node("Place", canvas) { Size = new(400, 80) }.Add<TextField>();

        stage.Tap("Name").Type("Ada").Press(Key.Tab).Type("London");
        Press(stage, "U");
        // Grace replaces Ada instead of following it, so a field entered by key has its old text
        // overwritten.
        stage.Type("Grace");

        Assert.Equal(("Grace", "London"), (name.Text, place.Text));
    }

    static string Selected => Selection.Current?.Node.Name ?? "";

    static Node Canvas()
    {
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        return canvas;
    }

    static Button AddButton(Node parent, string name, Vector2 place, float width = 180)
    {
        var node = new Node(name, parent) { Position = place, Size = new(width, 100) };
        node.Add<Touchable>();
        return node.Add<Button>();
    }

    /// <summary>
    /// Any letter other than L, R, U and D is sent as Tab, so S differs from T only by the shift.
    /// </summary>
    static void Press(Stage stage, string keys)
    {
        foreach (var key in keys)
        {
            stage.Press(
                key switch
                {
                    'L' => Key.Left,
                    'R' => Key.Right,
                    'U' => Key.Up,
                    'D' => Key.Down,
                    _ => Key.Tab,
                },
                shift: key == 'S');
        }
    }
}
