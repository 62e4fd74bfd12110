/*
 * Checks that a system dialog stays usable when the game is frozen, covered by a canvas of very
 * high order and blocked for input. A button in the dialog must close it, while the covering
 * button fails the test if a touch gets through.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Controls;

public class SystemDialogTests
{
    [Fact]
    public void It_can_be_answered_while_time_is_stopped_and_input_is_blocked()
    {
        using var stage = Stage.Start();
        Time.Scale = 0;
        var covered = new Node("Game");
        covered.Add(new Canvas { SortingOrder = 32767 });
        covered.Add<Touchable>();
        covered.Add<Button>().OnClick.Add(() => Assert.Fail("The dialog lets touches through."));
        covered.Add<InputBlocker>();

        var dialog = SystemDialog.Show();
        var button = new Node("Button", dialog.Node) { Size = new(400, 100) };
        button.Add(new Label { Text = "Later" });
        button.Add<Button>().OnClick.Add(() => dialog.Close(DialogAnswer.No));
        // Neither Escape nor a tap beside the button may answer the dialog.
        stage.Seconds(0.7).Press(Key.Escape).Tap(new Vector2(5, 5));
        Assert.Equal(DialogAnswer.None, dialog.Answer);
        stage.Tap("Later");

        Assert.Equal(DialogAnswer.No, dialog.Answer);
        Assert.False(stage.Sees("Later"));
        Assert.Empty(stage.Errors);
    }
}
