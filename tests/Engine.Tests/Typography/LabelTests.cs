/*
 * Checks how a label measures its text, fits it into a box, follows tags and translation, and
 * finds links, and what TextReport says about crowded texts. xUnit makes a new instance for each
 * case, so each one has its own stage, which Dispose ends. Labels come from Put at font size 100,
 * and the numbers in the tables rest on that size.
 */
namespace Kestrane.Engine.Tests.Typography;

public sealed class LabelTests : IDisposable
{
    readonly Stage stage = Stage.Start();

    // Boxes are measured in the text's own size, so that the tables hold for any font.
    [Theory]
    [InlineData("Play", 1.1, 1.1, 100, 1, TextFit.Full)]
    [InlineData("Play", 0.8, 1.1, 80, 1, TextFit.Shrunk)]
    [InlineData("Play", 0.3, 0.7, 50, 1, TextFit.Cut)]
    [InlineData("Play", 1.1, 0.7, 70, 1, TextFit.Shrunk)]
    [InlineData("Find a word", 0.7, 2.5, 100, 2, TextFit.Full)]
    [InlineData("Find a word", 0.7, 1.2, 70, 1, TextFit.Shrunk)]
    [InlineData("Find a word", 0.3, 0.8, 50, 1, TextFit.Cut)]
    [InlineData("Find\na word\n", 1.1, 4, 100, 3, TextFit.Full)]
    [InlineData("Play", 0, -1, 50, 1, TextFit.Cut)]
    [InlineData("", 1, -1, 100, 1, TextFit.Full)]
    public void A_text_fits_its_box(string text, double width, double height, float size, int lines, TextFit fit)
    {
        var label = Put(text);
        // This is the floor for shrinking. A box of 0.3 of the width would need size 30, so the
        // text stays at 50 and is cut.
        label.MinSize = 50;
        // The width is a share of what the text would like and the height a multiple of its size:
        // "Play" with 0.8 and 1.1 gets 80% of its width and a height of 110, and so shrinks to 80.
        label.Node.Size = new((float)width * label.PreferredWidth, (float)height * 100);

        Assert.Equal((lines, fit), (label.LineCount, label.Fit));
        // The fitted size may fall up to 2 short of the expected one, but not exceed it.
        Assert.InRange(label.ShownSize, size - 2, size);
        // A text that has merely shrunk is not reported as tight; one that is cut is.
        Assert.Equal(fit == TextFit.Cut, TextReport.Tight().Any());
    }

    [Theory]
    [InlineData("<size=50>Word</size>", "Word", 0.5)]
    [InlineData("<size=200%>Word</size>", "Word", 2)]
    [InlineData("<size=50%>Word<size=200%>Word</size>Word</size>", "WordWordWord", 1)]
    [InlineData("<color=#FF2828>Word</color><voffset=0.3em></voffset>", "Word", 1)]
    [InlineData("Word<space=30><space=-30>", "Word", 1)]
    [InlineData("<link=\"a b\">Word</link>", "Word", 1)]
    [InlineData("1 < 2 <wide> </b>", "1 < 2 <wide> </b>", 1)]
    public void Tags_are_followed_and_anything_else_is_shown(string text, string shown, double width)
    {
        var label = Put(text);

        Assert.Equal(shown, label.ReadableText);
        // The expected text without tags is the measure, so the ratio shows the effect of the tags
        // alone. Nested percentages refer to the label's size and not to the enclosing tag: 0.5 +
        // 2 + 0.5 over three words gives 1.
        var plain = Put(shown);
        plain.IsVerbatim = true;
        Assert.Equal(width, label.PreferredWidth / plain.PreferredWidth, 0.01);
    }

    [Fact]
    public void A_translation_changes_texts_and_the_layouts_around_them_at_once()
    {
        var label = Put("Play");
        label.Node.Add(new FitContent { Width = true });
        stage.Frames();
        var width = label.Node.Width;

        // Doubling each text makes the change measurable: the fitted node must grow to twice its
        // width though nobody touches the label.
        Fonts.Translation = text => text + text;
        stage.Frames();
        Assert.Equal(2 * width, label.Node.Width, 1f);
        Assert.Equal("PlayPlay", label.ReadableText);

        // A verbatim label passes the translation by, even while one is set.
        label.IsVerbatim = true;
        Assert.Equal("Play", label.ReadableText);
    }

    [Fact]
    public void Texts_that_run_over_each_other_are_reported_as_long_as_both_are_seen()
    {
        new Node("Canvas").Add<Canvas>();
        // Both nodes get the same place and size, so their texts coincide. The later sibling lies
        // on top and is named first in the report.
        foreach (var text in (string[])["First", "Second"])
            new Node(text, Find.Named("Canvas")) { Size = new(600, 100) }.Add(new Label { Text = text });
        Assert.Equal("Canvas/Second 'Second' runs over Canvas/First 'First'", Assert.Single(TextReport.Overlapping()));

        // The boxes are 100 high and still share 40 after this move, yet nothing is reported, so
        // it is not the boxes that are compared.
        Find.Named("Second")!.Position = new(0, 60);
        Assert.Empty(TextReport.Overlapping());

        Find.Named("Second")!.Position = new(0, 0);
        // Index 1 puts the cover between First at 0 and Second at 2, so it hides First while
        // Second stays visible.
        var cover = new Node("Cover", Find.Named("Canvas")) { Size = new(700, 200), SiblingIndex = 1 };
        cover.Add<Image>();
        Assert.Empty(TextReport.Overlapping());

        cover.Destroy();
        // The button is added last and so lies over Second. First has to go as well, or there
        // would be more than one overlap to report.
        new Node("Button", Find.Named("Canvas")) { Size = new(100, 30) }.Add<Button>();
        Find.Named("First")!.Destroy();
        Assert.Equal("Canvas/Button runs over Canvas/Second 'Second'", Assert.Single(TextReport.Overlapping()));
    }

    [Fact]
    public void A_link_is_found_where_it_is_read()
    {
        var label = Put("Read the <link=\"terms\">terms of use</link>");
        // With the box as wide as the text, a share of the width is a place in the sentence: 0.4
        // right of the middle falls in the link, 0.4 left of it in "Read the".
        label.Node.Size = new(label.PreferredWidth, 100);

        Assert.Equal("terms", label.LinkAt(label.Node.ToWorld(new(label.Node.Width * 0.4f, 0))));
        Assert.Null(label.LinkAt(label.Node.ToWorld(new(label.Node.Width * -0.4f, 0))));
    }

    [Fact]
    public void Letters_join_as_their_script_and_font_have_it()
    {
        // The comparisons below depend on the letter shapes of this font, so the test is skipped
        // where another one or none is found.
        Assert.SkipUnless(Resources.Typeface("Fonts/Baloo2-SemiBold")?.FamilyName == "Baloo 2", "The font packages are missing.");
        Fonts.Default = new("Baloo2", "SemiBold");

        Assert.Equal(Width("é"), Width("e\u0301"));
        // Half of a surrogate pair is no character and must add no width.
        Assert.Equal(Width("a"), Width("a\uD83D"));
        Assert.True(Width("AV") < Width("A") + Width("V"));
        Assert.True(Width("Level क्ष") < Width("Level क") + Width("ष"));
        // Equal widths show that a symbol asked for in LilitaOne is measured as in the symbol
        // face.
        Assert.Equal(Width("★", new("NotoSansSymbols")), Width("★", new("LilitaOne")));
        Assert.Equal(Width("🔨", new("NotoEmoji")), Width("🔨", new("LilitaOne")));

        Assert.NotEqual(Width("111"), Width("888"));
        // Digits differ in width by default, as the line above proves; EvenDigits gives 1 and 8
        // the same room.
        Assert.Equal(Width("111", evenDigits: true), Width("888", evenDigits: true));

        float Width(string text, Face? face = null, bool evenDigits = false)
        {
            var label = Put(text);
            label.Face = face;
            label.EvenDigits = evenDigits;
            return label.PreferredWidth;
        }
    }

    public void Dispose() => stage.Dispose();

    static Label Put(string text) => new Node().Add(new Label { Text = text, FontSize = 100 });
}
