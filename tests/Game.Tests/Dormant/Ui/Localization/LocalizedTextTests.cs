/*
 * Checks how labels get their words and looks: from a tag with values, from text that code writes,
 * and from named styles. The translation tests pass LocalizationManager.Initialize to the stage,
 * then switch language with Speak and read the screen with Sees. The font tests call the corrector
 * and the style classes directly.
 */
using Kestrane.Game.Dormant.Ui.Localization;
using Kestrane.Game.Dormant.Ui.Writing;

namespace Kestrane.Game.Tests.Dormant.Ui.Localization;

public class LocalizedTextTests
{
    [Fact]
    public void A_label_follows_its_tag_its_values_and_the_language()
    {
        using var stage = Stage.Start(LocalizationManager.Initialize);
        var text = Scenes.Active.Root.Canvas("Screen").Title("", Middle()).Node.Add(new LocalizedText
        {
            TxtTag = "Level {0}",
            ForceUppercase = true,
            Punctuation = "!",
        });

        // ForceUppercase reaches the words of the tag but not the value, so "7a" keeps its small
        // letter.
        text.SetFormatValues("7a");
        Assert.True(stage.Sees("LEVEL 7a!"));

        Assert.True(stage.Speak("ES").Sees("NIVEL 7a!"));

        // An unknown tag must leave the last good text on screen rather than show its own name.
        text.SetTxtTag("txtNobodyKnows");
        Assert.True(stage.Sees("NIVEL 7a!"));
    }

    [Fact]
    public void A_label_that_is_told_a_tag_keeps_it_and_its_values_in_every_language()
    {
        using var stage = Stage.Start(LocalizationManager.Initialize);
        var label = Scenes.Active.Root.Canvas("Screen").Title("", Middle());
        label.Node.ActiveSelf = false;

        // Both tags arrive while the node is inactive, and the later one must win once it is
        // shown.
        label.SetTextWithTag("txtRetry");
        label.SetFormattedTextWithTag("Level {0}", ["1,200"], XMLDatabase.Quests);
        label.Node.ActiveSelf = true;
        Assert.True(stage.Sees("Level 1,200"));
        // The value is adapted to the language as well: "1,200" turns into "1.200" in Spanish.
        Assert.True(stage.Speak("ES").Sees("Nivel 1.200"));

        // With an empty list of values the call changes nothing, although txtRetry is a known tag.
        label.SetFormattedTextWithTag("txtRetry", []);
        Assert.True(stage.Sees("Nivel 1.200"));
        label.SetTextWithTag("txtRetry");
        Assert.True(stage.Speak("DE").Sees("Noch mal"));
    }

    [Theory]
    [InlineData("Level 7", "Nivel 7")]
    [InlineData("Ada", "Ada")]
    public void What_code_writes_over_a_tag_stays_and_is_translated_if_it_can_be(string written, string shown)
    {
        using var stage = Stage.Start(LocalizationManager.Initialize);
        var label = Scenes.Active.Root.Canvas("Screen").Title("", Middle());
        label.Node.Add(new LocalizedText { TxtTag = "txtRetry" });
        Assert.True(stage.Sees("Retry"));

        // The component still holds txtRetry, so a change of language must not bring "Retry" back
        // over what was written.
        label.Text = written;
        Assert.True(stage.Speak("ES").Frames().Sees(shown));
    }

    /// <summary>
    /// In the first row three code points join into U+F337, and U+093F moves ahead of the U+0916 it
    /// followed.
    /// </summary>
    [Theory]
    [InlineData("\u0915\u094D\u0937 \u0916\u093F", "\uF337 \u093F\u0916")]
    [InlineData("\u0915\u093F", "\uF311\u0915")]
    public void Old_fonts_get_their_joined_letters(string text, string corrected) =>
        Assert.Equal(corrected, HindiCorrector.Correct(text));

    [Fact]
    public void Texts_take_the_looks_of_the_catalogue()
    {
        using var stage = Stage.Start();
        var text = new Node().Add(new Label { Color = new(1, 2, 3) });

        text.Node.Add(new FontStyleApplier { StyleName = "Title" });
        Assert.Equal((Texts.Letters, 120, 60), (text.Face, text.FontSize, text.MinSize));

        // An unknown style leaves size 120 and the colour alone, and the label still ends with a
        // usable face.
        FontConsistenator.Instance.Apply(text, "unknown");
        Assert.Equal((new("Baloo2", "SemiBold"), 120, new(1, 2, 3)), (text.Face, text.FontSize, text.Color));
    }
}
