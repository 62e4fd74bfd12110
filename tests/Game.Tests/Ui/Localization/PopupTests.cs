/*
 * Opens system dialogs through Popups and NativeDialog and checks their queue, the ways to leave
 * them and their translation. The dialog on show is found with Find.First, and closing it brings
 * the next one. Answers are told apart by the callbacks they run, and the fallback for missing
 * translations by the texts on the stage and the logged error.
 */
using System.Numerics;
using System.Reflection;

namespace Kestrane.Game.Tests.Ui.Localization;

public class PopupTests
{
    static readonly Action nothing = () => { };

    [Fact]
    public void Popups_speak_every_language_and_come_one_after_the_other()
    {
        using var stage = Stage.Start(LocalizationManager.Initialize);
        // Reflection takes in every public popup, so a new one joins by itself as long as its
        // parameters are whole numbers or plain actions.
        var popups = typeof(Popups).GetMethods(BindingFlags.Static | BindingFlags.Public);
        foreach (var popup in popups)
            popup.Invoke(
                null, [.. popup.GetParameters().Select(each => each.ParameterType == typeof(int) ? 7 : (object)nothing)]);

        var shown = 0;
        // Closing a dialog must bring the next one at once, or the loop ends early and the count
        // falls short.
        for (; Find.First<SystemDialog>() is { } dialog; shown++)
        {
            stage.Seconds(0.3).ReadsWell();
            dialog.Close();
        }
        Assert.Equal(popups.Length, shown);
    }

    [Fact]
    public void The_player_can_leave_a_question_open()
    {
        var opened = 0;
        using var stage = Stage.Start(LocalizationManager.Initialize);
        // The counter runs on through all rounds, so the one answer that raises it has to come
        // last.
        foreach (var (leave, answered) in new (Action, int)[]
        {
            (() => stage.Press(Key.Escape), 0),
            (() => stage.Tap(new Vector2(5, 5)), 0),
            (() => stage.Tap("Cancel"), 0),
            (() => stage.Tap("Write Email"), 1),
        })
        {
            Popups.Feedback(() => opened++);
            stage.Seconds(0.7);
            leave();
            Assert.Null(Find.First<SystemDialog>());
            Assert.Equal(answered, opened);
        }

        var exit = Popups.ExitGame(() => { });
        // Neither the back key nor a touch outside may answer this question; only a button ends
        // it.
        stage.Seconds(0.7).Press(Key.Escape).Tap(new Vector2(5, 5));
        Assert.False(exit.IsOver);
        Assert.True(stage.Tap("Yes").Game.HasQuit);
    }

    [Fact]
    public void A_popup_that_lacks_one_translation_keeps_all_its_texts()
    {
        using var stage = Stage.Start(LocalizationManager.Initialize).Speak("DE").Expect("Localization Error");

        NativeDialog.OpenDialog("Privacy Policy", "There is news.", "Yes", "No");

        // One missing translation leaves the whole popup in English, so that two languages are not
        // mixed. The refusing button is listed before the agreeing one.
        Assert.Equal(["Privacy Policy", "There is news.", "No", "Yes"], stage.Texts);
        Assert.EndsWith("\nPrivacy Policy\tThere is news.\tYes\tNo", Assert.Single(stage.Errors));
    }

    [Theory]
    [InlineData("Ja", "accepted")]
    [InlineData("Abbrechen", "left open")]
    [InlineData("Nein", "declined")]
    public void Three_answers_have_their_own_ends_and_gaps_are_filled(string button, string expected)
    {
        var end = "";
        using var stage = Stage.Start(LocalizationManager.Initialize).Speak("DE");
        // Button texts and callbacks share one order: agree, leave open, decline. On the stage the
        // buttons are listed the other way round.
        NativeDialog.OpenDialogFormatted(
            "Language", "", "Level {0}", "7", "Yes", "Cancel", "No",
            () => end = "accepted", () => end = "left open", () => end = "declined");

        Assert.Equal(["Sprache", "Level 7", "Nein", "Abbrechen", "Ja"], stage.Texts);
        stage.Seconds(0.3).Tap(button);
        Assert.Equal(expected, end);
    }
}
