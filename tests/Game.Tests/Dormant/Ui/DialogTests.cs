/*
 * Tests how dialogs are shown, stacked and closed by type, and how a yes or no question is
 * answered. Both tests place a DialogController in the scene and reach it through its Instance.
 */
using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class DialogTests
{
    [Fact]
    public void A_dialog_is_known_by_its_type_and_one_that_does_not_exist_changes_nothing()
    {
        var opened = new List<DialogType>();
        using var stage = Stage.Start(() => new Node("Screen").Add<DialogController>()).Expect("Dialog EndGame has no template");
        var dialogs = DialogController.Instance;
        dialogs.OnDialogsOpened.Add(dialog => opened.Add(dialog.DialogType));
        // Without a template the EndGame dialog cannot be made. The request to replace must then
        // log one error and leave HowtoPlay open.
        dialogs.BaseDialogs[(int)DialogType.EndGame] = null;
        dialogs.ShowDialog(DialogType.HowtoPlay);
        dialogs.ShowDialog(DialogType.EndGame, DialogShow.REPLACE_CURRENT);
        Assert.Single(stage.Errors);
        dialogs.ShowOkDialog("Over it", "", null, DialogShow.STACK);
        // HowtoPlay lies under the Ok dialog here, and closing it by type has no effect: it shows
        // again once Ok is closed. That return counts as an opening, hence its second entry in the
        // list.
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
        // The empty name stands for going back with Escape. Both ways are tried twice in a row, so
        // a second answer during the closing would be caught.
        if (button == "")
            stage.Press(Key.Escape).Press(Key.Escape);
        else
            stage.Tap(button).Tap(button);
        Assert.Equal([answer], answers);
        Assert.False(stage.Seconds(0.3).Sees("Sure?"));
    }
}
