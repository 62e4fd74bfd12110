/*
 * Drives a TextField through the stage by taps, typing and keys, and checks its text, its caret
 * and what its listeners are told. The constructor puts an empty field on a canvas and plays
 * frames, so that each test finds it laid out before tapping or focusing it. One test needs no
 * field and checks how Letters cuts a text.
 */
using System.Text;

namespace Kestrane.Engine.Tests.Typography;

public sealed class TextFieldTests : IDisposable
{
    readonly Stage stage = Stage.Start();
    readonly TextField field;

    public TextFieldTests()
    {
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        field = new Node("Field", canvas).Add(new TextField { Hint = "Your name" });
        field.Node.Size = new(900, 300);
        stage.Frames();
    }

    [Fact]
    public void A_player_writes_a_name()
    {
        var told = new List<string>();
        field.OnChanged.Add(told.Add);
        field.OnEnded.Add(text => told.Add($"{text}!"));
        field.Limit = 5;
        // The "1" is refused and tells nobody anything. Of "na, Lisa" the comma is dropped, and
        // the limit of 5 then leaves "Ana L", told as one change.
        field.Accepts = rune => Rune.IsLetter(rune) || rune.Value == ' ';

        stage.Tap("Your name").Type("A").Type("1").Type("na, Lisa");
        Assert.True(stage.Host.TakesText);
        // Enter ends the editing, so what is typed afterwards reaches no field.
        stage.Press(Key.Enter).Type("nobody listens");

        Assert.Equal(["A", "Ana L", "Ana L!"], told);
        Assert.True(stage.Sees("Ana L"));
        Assert.False(stage.Host.TakesText);
    }

    [Fact]
    public void No_letter_is_cut_inside_a_character()
    {
        // These characters take two chars each and are joined by U+200D. A cut between the two
        // halves would show up as the replacement character.
        const string family = "\U0001F468\U0001F3FD\u200D\U0001F469\U0001F3FD\u200D\U0001F467\U0001F3FD\u200D\U0001F466\U0001F3FD";
        Assert.DoesNotContain(Rune.ReplacementChar, Letters.First(family, 1).EnumerateRunes());
    }

    // "+" holds Shift and "^" the shortcut modifier; anything else is typed, and "_" shows where the caret was.
    [Theory]
    [InlineData("Left Left _", "ab\n_ab")]
    [InlineData("Up _", "ab_\nab")]
    [InlineData("Home Up Delete _", "_b\nab")]
    [InlineData("Home Backspace _", "ab_ab")]
    [InlineData("Left Enter _", "ab\na\n_b")]
    [InlineData("+Up _", "ab_")]
    [InlineData("+Left Left _", "ab\na_b")]
    [InlineData("^A ^C Right ^V _", "ab\nabab\nab_")]
    [InlineData("+Home ^X Up ^V _", "ab_ab\n")]
    [InlineData("xe\u0301 Backspace _", "ab\nabx_")]
    [InlineData("Escape _", "ab\nab")]
    public void A_text_is_edited_by_keys(string keys, string result)
    {
        field.IsMultiline = true;
        field.Text = "ab\nab";
        field.Focus();
        // Each row then starts with the caret behind the last letter and nothing selected, so
        // "Left Left _" marks the start of the second line.
        stage.Press(Key.Right);

        foreach (var key in keys.Split(' '))
        {
            // A step that names a Key is pressed, with its first sign as modifier; others, such as
            // "_", are typed. In "+Home ^X Up ^V _" the last "ab" is selected, cut, and pasted
            // before the first.
            if (Enum.TryParse<Key>(key.TrimStart('+', '^'), out var known))
                stage.Press(known, control: key[0] == '^', shift: key[0] == '+');
            else
                stage.Type(key);
        }

        Assert.Equal(result, field.Text);
    }

    public void Dispose() => stage.Dispose();
}
