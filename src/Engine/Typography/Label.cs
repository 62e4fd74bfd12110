using System.Numerics;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Layouts;
using Kestrane.Engine.Typography.Shaping;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>A text in a box: it wraps, shrinks and finally ends with an ellipsis rather than overflow.</summary>
/// <remarks>
/// Its tags are those of <c>&lt;b&gt;</c>, <c>&lt;size=120%&gt;</c>, <c>&lt;color=#FFD15C&gt;</c> and their like.
/// </remarks>
public class Label : Graphic, IReadable, IMeasured
{
    readonly ShapedText shaped = new();
    readonly TextLayout layout;
    TextLayout? measured;
    Lettering? lettering;
    TextPainting? painting;
    Work work;
    Vector2 box;
    int edition;

    /// <summary>Creates an empty text.</summary>
    public Label() => layout = new(shaped);

    // What is left to do before the text can be drawn; each step needs those below it.
    private protected enum Work
    {
        Shape,
        Arrange,
        Letter,
        None,
    }

    /// <summary>The text, with its tags. What the player reads is its <see cref="Fonts.Translation"/>.</summary>
    public string Text
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    } = "";

    /// <summary>Shows the text literally, without parsing tags or translating. For player input and for puzzle words.</summary>
    public bool IsVerbatim
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    }

    /// <summary>Parses tags but does not translate. For texts from an outside source.</summary>
    public bool IsQuoted { get; set => Redo(Work.Shape, ref field, value); }

    /// <summary>The font; <see cref="Fonts.Default"/> when null.</summary>
    public Face? Face
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    }

    /// <summary>The full font size, in units.</summary>
    public float FontSize
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    } = 44;

    /// <summary>How far the text may shrink when it lacks room; a smaller <see cref="FontSize"/> never shrinks.</summary>
    public float MinSize
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    } = 36;

    /// <summary>Lets the text shrink by whole units only.</summary>
    public bool WholeSizes
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    }

    /// <summary>The alignment within the box.</summary>
    public Align Align
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    } = Align.Middle;

    /// <summary>Whether long lines are broken.</summary>
    public bool Wrap
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    } = true;

    /// <summary>What happens when there is no room at all.</summary>
    public Overflow Overflow
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    }

    /// <summary>The line spacing, as a multiple of the font size.</summary>
    public float LineHeight
    {
        get;
        set => Redo(Work.Arrange, ref field, value);
    } = 1.2f;

    /// <summary>More room between letters, as a fraction of the font size.</summary>
    public float LetterSpacing
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    }

    /// <summary>Gives all digits the same width, so that a counting number does not jitter.</summary>
    public bool EvenDigits
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    }

    /// <summary>How many characters, without tags, are shown; the layout is that of the whole text.</summary>
    public int VisibleCharacters
    {
        get;
        set => Redo(Work.Letter, ref field, value);
    } = int.MaxValue;

    /// <summary>A line around the letters.</summary>
    public TextOutline? Outline
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A shadow or glow below the letters.</summary>
    public TextDrop? Drop
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The width at full size without wrapping.</summary>
    public float PreferredWidth => Measure(float.PositiveInfinity).X;

    /// <summary>The height at full size and the current width.</summary>
    public float PreferredHeight => Measure(Wrap ? Node.Width : float.PositiveInfinity).Y;

    /// <summary>The font size that the box allows.</summary>
    public float ShownSize => Arranged().FontSize;

    /// <summary>How many lines the text takes.</summary>
    public int LineCount => Arranged().Lines.Length;

    /// <summary>How well the text fits its box.</summary>
    public TextFit Fit => Arranged().Fit;

    /// <inheritdoc/>
    public string ReadableText => Shaped().Text.Replace($"{Mark.Placeholder}", "");

    /// <summary>The bounds of the text, from the box's upper left corner.</summary>
    internal SKRect Area => Arranged().Area;

    /// <summary>The translated text, with its tags.</summary>
    internal virtual string ShownText => IsVerbatim || IsQuoted ? Text : Fonts.Shelf.Translate(Text);

    /// <summary>The id of the link at a point of the world, or null.</summary>
    public string? LinkAt(Vector2 worldPoint) => Map().LinkAt(HitTest.FromUpperLeft(Node, worldPoint));

    /// <summary>Copies the look of another label, but neither its text nor whether it wraps.</summary>
    public void CopyStyle(Label other)
    {
        Face = other.Face;
        FontSize = other.FontSize;
        MinSize = other.MinSize;
        WholeSizes = other.WholeSizes;
        Align = other.Align;
        Overflow = other.Overflow;
        LineHeight = other.LineHeight;
        LetterSpacing = other.LetterSpacing;
        EvenDigits = other.EvenDigits;
        Color = other.Color;
        Outline = other.Outline;
        Drop = other.Drop;
    }

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        var letters = Lettered();
        if (Outline is null && Drop is null)
        {
            foreach (var group in letters.Groups)
                context.Surface.DrawText(group.Letters, 0, 0, context.Ink(group.Color ?? Color));
        }
        else
        {
            context.Painting(PaintingOf(letters), letters.Bounds, SKColors.White.WithAlpha(Color.Alpha));
        }
        foreach (var (picture, place) in letters.Pictures)
            context.Picture(picture, place, SKColors.White.WithAlpha(Color.Alpha));
    }

    /// <inheritdoc/>
    protected internal override void OnDestroyed() => lettering?.Dispose();

    /// <summary>The positions of the characters.</summary>
    private protected TextMap Map() => new(shaped, Arranged());

    private protected void Redo<T>(Work from, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        Change(ref field, value);
        work = from < work ? from : work;
        if (from != Work.Letter)
            Node?.MarkLayoutDirty();
    }

    ShapedText Shaped()
    {
        if (work > Work.Shape && edition == Fonts.Shelf.Edition)
            return shaped;
        shaped.Shape(this);
        edition = Fonts.Shelf.Edition;
        work = Work.Arrange;
        return shaped;
    }

    TextLayout Arranged()
    {
        Shaped();
        if (work > Work.Arrange && box == Node.Size)
            return layout;
        box = Node.Size;
        layout.Arrange(this, box);
        work = Work.Letter;
        return layout;
    }

    Lettering Lettered()
    {
        Arranged();
        if (work > Work.Letter && lettering is not null)
            return lettering;
        lettering?.Dispose();
        lettering = Fonts.Shelf.Typesetter.Set(shaped, layout, VisibleCharacters);
        work = Work.None;
        return lettering;
    }

    TextPainting PaintingOf(Lettering letters)
    {
        var color = Color.WithAlpha(255);
        if (painting is null || painting.Lettering != letters || painting.Color != color || painting.Outline != Outline
            || painting.Drop != Drop)
            painting = new(letters, layout.FontSize, layout.StartOf(layout.Lines[0]).Y, LineHeight, color, Outline, Drop);
        return painting;
    }

    // Layouts measure often; a separate copy leaves the shown text untouched.
    Vector2 Measure(float width)
    {
        Shaped();
        return (measured ??= new(shaped)).Measure(this, width);
    }
}
