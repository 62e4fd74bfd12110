using System.Reflection;
using Kestrane.Game.Dormant.Ui.Dialogs;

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
            Assert.Equal(names, string.Concat(stage.Texts.Order()));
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
        stage.Seconds(0.3).Press(Key.Escape).Seconds(0.3);
        Assert.Empty(stage.Texts);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_dialog_is_known_by_its_type_and_one_that_does_not_exist_changes_nothing()
    {
        var opened = new List<DialogType>();
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>()).Expect("Dialog EndGame has no template");
        var dialogs = DialogController.Instance;
        dialogs.OnDialogsOpened.Add(dialog => opened.Add(dialog.DialogType));
        dialogs.BaseDialogs[(int)DialogType.EndGame] = null;
        dialogs.ShowDialog(DialogType.HowtoPlay);
        dialogs.ShowDialog(DialogType.EndGame, DialogShow.REPLACE_CURRENT);
        Assert.Single(stage.Errors);
        dialogs.ShowOkDialog("Over it", "", null, DialogShow.STACK);
        dialogs.CloseDialog(DialogType.HowtoPlay);
        Assert.True(dialogs.IsDialogShowing(DialogType.Ok));
        dialogs.CloseDialog(DialogType.Ok);
        Assert.True(dialogs.IsDialogShowing(DialogType.HowtoPlay));
        dialogs.CloseDialog(DialogType.HowtoPlay);
        Assert.False(dialogs.IsDialogShowing());
        Assert.Equal([DialogType.HowtoPlay, DialogType.Ok, DialogType.HowtoPlay], opened);
    }

    [Theory]
    [InlineData("Yes", "yes")]
    [InlineData("No", "no")]
    [InlineData("", "no")]
    public void A_question_takes_one_answer_and_who_goes_back_says_no(string button, string answer)
    {
        var answers = new List<string>();
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>());
        DialogController.Instance.ShowYesNoDialog(
            "Sure?", "", () => answers.Add("yes"), () => answers.Add("no"), DialogShow.STACK);
        stage.Seconds(0.3);
        if (button == "")
            stage.Press(Key.Escape).Press(Key.Escape);
        else
            stage.Tap(button).Tap(button);
        Assert.Equal([answer], answers);
        Assert.False(stage.Seconds(0.3).Sees("Sure?"));
    }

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

    sealed class Named(string name) : Dialog
    {
        protected override void OnCreated() => WindowRect.Title(name, Middle());
    }
}
