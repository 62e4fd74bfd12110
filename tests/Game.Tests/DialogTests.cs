/*
 * Drives DialogController on a simulated stage: dialogs are shown, a key or button is pressed,
 * time runs, and the texts in sight, IsDialogShowing and the calls of OnDialogsClosed are
 * compared. Each test first starts a stage whose screen carries a new controller and only then
 * reads DialogController.Instance. The Named dialog shows just its name, so the texts in sight
 * tell which dialogs are visible.
 */
using Kestrane.Engine.Testing;
using Kestrane.Game.Dialogs;

namespace Kestrane.Game.Tests;

public class DialogTests
{
    // What is in sight after each press of the back key. "A" opened first, then "B" over it, then "C" by the given rule.
    [Theory]
    [InlineData(DialogShow.DontShowIfOthersShowing, "AB", "A", "")]
    [InlineData(DialogShow.ReplaceCurrent, "AC", "A", "")]
    [InlineData(DialogShow.Stack, "AC", "AB", "A", "")]
    [InlineData(DialogShow.OverCurrent, "ABC", "AB", "A", "")]
    public void Each_rule_says_what_becomes_of_the_dialog_below(DialogShow show, params string[] inSight)
    {
        var ends = 0;
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        var dialogs = DialogController.Instance;
        dialogs.OnDialogsClosed.Add(() => ends++);
        // A and B are both in sight when C arrives, so the outcome depends on the rule of C alone.
        // With Stack, for example, C hides B ("AC") and the back key brings B back ("AB"), while
        // ReplaceCurrent ends B for good ("A").
        foreach (var (name, rule) in ((string, DialogShow)[])[("A", DialogShow.DontShowIfOthersShowing), ("B", DialogShow.OverCurrent), ("C", show)])
            dialogs.ShowDialog(new Named(name), rule);

        foreach (var names in inSight)
        {
            // Time must run before the texts are read, so that opening or closing has taken
            // effect. The texts are sorted, so the drawing order does not matter.
            stage.Seconds(0.3);
            Assert.Equal(names, string.Concat(stage.Texts.Order()));
            // The closed event stays at 0 as long as one dialog is left and comes once with the
            // last.
            Assert.Equal((names != "", names == "" ? 1 : 0), (dialogs.IsDialogShowing(), ends));
            stage.Press(Key.Escape);
        }
    }

    [Fact]
    public void A_dialog_that_closes_below_another_one_does_not_come_back()
    {
        var ends = 0;
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        var (below, above) = (new Named("Below"), new Named("Above"));
        DialogController.Instance.OnDialogsClosed.Add(() => ends++);
        DialogController.Instance.ShowDialog(below, DialogShow.Stack);
        DialogController.Instance.ShowDialog(above, DialogShow.OverCurrent);
        // Below is closed while Above still covers it, so a single press of the back key must
        // leave nothing, and the closed event must count both dialogs as one end.
        below.CloseWindow();
        stage.Seconds(0.3).Press(Key.Escape).Seconds(0.3);
        Assert.Empty(stage.Texts);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_dialog_is_known_by_its_type()
    {
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        var dialogs = DialogController.Instance;
        dialogs.ShowDialog(DialogType.HowtoPlay);
        // Closing a type that is not open must leave the open dialog alone.
        dialogs.CloseDialog(DialogType.Shop);
        Assert.Equal((true, false), (dialogs.IsDialogShowing(DialogType.HowtoPlay), dialogs.IsDialogShowing(DialogType.Shop)));
        dialogs.CloseDialog(DialogType.HowtoPlay);
        Assert.False(dialogs.IsDialogShowing());
    }

    [Theory]
    [InlineData("Yes", "yes")]
    [InlineData("No", "no")]
    [InlineData("", "no")]
    public void A_question_takes_one_answer_and_who_goes_back_says_no(string button, string answer)
    {
        var answers = new List<string>();
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        DialogController.Instance.ShowYesNoDialog("Sure?", "", () => answers.Add("yes"), () => answers.Add("no"), DialogShow.Stack);
        stage.Seconds(0.3);
        // The second press or tap follows with no time run between, so it meets a dialog that has
        // just been answered and must add no second answer.
        if (button == "")
            stage.Press(Key.Escape).Press(Key.Escape);
        else
            stage.Tap(button).Tap(button);
        Assert.Equal([answer], answers);
        Assert.False(stage.Seconds(0.3).Sees("Sure?"));
    }

    sealed class Named(string name) : Dialog
    {
        protected override void OnCreated() => Body.Title(name, Middle());
    }
}
