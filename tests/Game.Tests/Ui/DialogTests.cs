/*
 * Opens dialogs over one another through the DialogController of a fresh stage and leaves them
 * with the back key. What is in sight is read from the stage's texts, and a counter on
 * OnDialogsClosed tells when the last dialog has gone. A further theory opens the game's own
 * dialog types by reflection and checks that their texts fit and that the back key closes them.
 */
using System.Reflection;

namespace Kestrane.Game.Tests.Ui;

public class DialogTests
{
    // What is in sight after each press of the back key. "A" opened first, then "B" over it, then "C" by the given rule.
    [Theory]
    [InlineData(DialogShow.DONT_SHOW_IF_OTHERS_SHOWING, "AB", "A", "")]
    [InlineData(DialogShow.REPLACE_CURRENT, "AC", "A", "")]
    [InlineData(DialogShow.STACK, "AC", "AB", "A", "")]
    [InlineData(DialogShow.OVER_CURRENT, "ABC", "AB", "A", "")]
    public void Each_rule_says_what_becomes_of_the_dialog_below(DialogShow show, params string[] inSight)
    {
        var ends = 0;
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        var dialogs = DialogController.Instance;
        dialogs.OnDialogsClosed.Add(() => ends++);
        (string, DialogShow)[] shows =
            [("A", DialogShow.DONT_SHOW_IF_OTHERS_SHOWING), ("B", DialogShow.OVER_CURRENT), ("C", show)];
        foreach (var (name, rule) in shows)
            dialogs.ShowDialog(new Named(name), rule);

        foreach (var names in inSight)
        {
            stage.Seconds(0.3);
            // Sorted names tell which dialogs are in sight, not which lies on top. With STACK, B
            // is hidden below C ("AC") and returns after one press ("AB"); with REPLACE_CURRENT it
            // is gone for good, so "A" follows.
            Assert.Equal(names, string.Concat(stage.Texts.Order()));
            // The closing event must come once, with the last dialog, and not when one dialog
            // gives way to another.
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
        DialogController.Instance.ShowDialog(below, DialogShow.STACK);
        DialogController.Instance.ShowDialog(above, DialogShow.OVER_CURRENT);
        below.CloseWindow();
        // One press must be enough: it closes the upper dialog, and the lower one, closed before,
        // must not be brought back.
        stage.Seconds(0.3).Press(Key.Escape).Seconds(0.3);
        Assert.Empty(stage.Texts);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// Types are gathered from the DialogSlot attributes, so a dialog that gets such an attribute
    /// joins the theory by itself.
    /// </summary>
    public static TheoryData<DialogType> Types =>
        [.. from type in typeof(Dialog).Assembly.GetTypes() from slot in type.GetCustomAttributes<DialogSlotAttribute>()
            select slot.Type];

    [Theory]
    [MemberData(nameof(Types))]
    public void Every_dialog_reads_well_and_the_back_key_leaves_it(DialogType type)
    {
        using var stage = WordStage.Start(level: 12);
        DialogController.Instance.ShowDialog(type);
        stage.Seconds(1).ReadsWell().Press(Key.Escape).Seconds(2);
        Assert.False(DialogController.Instance.IsDialogShowing());
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Its title is its only text, so the stage's texts are just the names of the visible dialogs.
    /// </summary>
    sealed class Named(string name) : Dialog
    {
        protected override void OnCreated() => WindowRect.Title(name, Middle());
    }
}
