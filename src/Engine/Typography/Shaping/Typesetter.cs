/*
 * Turns shaped glyphs and their lines into a Lettering of text blobs, one for each stretch of
 * equal colour, along with pictures and horizontal bounds. Set walks the lines and buffers glyphs
 * until the run changes; EndRun then hands the buffer to Close, which adds it to the blob builder
 * or places a picture. The builder and the lists are reused from call to call, so calls to Set on
 * one instance must not overlap.
 */
using System.Runtime.InteropServices;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>Positions the glyphs of a text.</summary>
sealed class Typesetter : IDisposable
{
    // How far a letter may reach beyond its own width, as a fraction of the font size.
    const float Overhang = 0.15f;

    readonly SKTextBlobBuilder builder = new();
    readonly List<ushort> ids = [];
    readonly List<SKPoint> points = [];
    readonly List<LetterGroup> groups = [];
    readonly List<LetterPicture> pictures = [];

    /// <param name="text">The shaped text.</param>
    /// <param name="layout">Its lines.</param>
    /// <param name="characters">How many characters are shown.</param>
    public Lettering Set(ShapedText text, TextLayout layout, int characters)
    {
        var size = layout.FontSize;
        // A run of -1 means that none is open yet.
        var (run, left, right) = (-1, float.MaxValue, float.MinValue);
        foreach (var line in layout.Lines)
        {
            var place = layout.StartOf(line);
            left = Math.Min(left, place.X);
            foreach (var glyph in text.Glyphs[line.Start..line.End])
                Add(glyph);
            if (line.Dots is { } dots)
                Add(dots);
            right = Math.Max(right, place.X);

            void Add(in Glyph glyph)
            {
                // A hidden glyph does not advance the place either, so the right bound covers only
                // what is shown. With 3 characters, glyphs that start at 0, 1 and 2 appear.
                if (glyph.Start >= characters)
                    return;
                // The buffers hold glyphs of a single run, so the old run must be closed before
                // this glyph is added. A run may continue across lines.
                if (glyph.Run != run)
                    EndRun(glyph.Run);
                ids.Add(glyph.Id);
                // Glyph offsets count upwards but the canvas counts downwards, hence the minus.
                // They shift this glyph alone; only the advance moves the next one.
                points.Add(new(place.X + glyph.X * size, place.Y - glyph.Y * size));
                place.X += glyph.Advance * size;
            }
        }
        // Closes the last run and, having no successor, also its blob, which leaves the builder
        // empty for the next call.
        EndRun(-1);
        var lettering = new Lettering([.. groups], [.. pictures], left - Overhang * size, right + Overhang * size);
        groups.Clear();
        pictures.Clear();
        return lettering;

        void EndRun(int next)
        {
            // Neighbouring runs of equal colour share a blob: red, red, blue gives two groups.
            if (run >= 0)
                Close(text.Runs[run], text.CapHeight, size, next < 0 || text.Runs[next].Mark.Color != text.Runs[run].Mark.Color);
            run = next;
        }
    }

    public void Dispose() => builder.Dispose();

    void Close(in Run run, float capHeight, float size, bool isLastOfColor)
    {
        // Scales the font or picture only; the points were already computed from the layout's
        // size.
        size *= run.Mark.Size;
        if (run.Font is not null)
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(ids), run.Font.At(size), CollectionsMarshal.AsSpan(points));
        else if (run.Picture is { } picture)
            pictures.Add(new(picture, PlaceOf(picture, points[0], capHeight, size)));
        // A run is opened just before its first glyph is added, so points[0] above exists whenever
        // a picture is placed.
        ids.Clear();
        points.Clear();
        // Build returns null when no glyphs were added, as when the stretch held only pictures.
        if (isLastOfColor && builder.Build() is { } letters)
            groups.Add(new(letters, run.Mark.Color));
    }

    // In the middle of capital letters.
    static SKRect PlaceOf(Picture picture, SKPoint start, float capHeight, float size)
    {
        var height = ShapedText.PictureHeight * size;
        // Half a capital's height above the baseline.
        var middle = start.Y - capHeight / 2 * size;
        return SKRect.Create(start.X, middle - height / 2, height * picture.Size.X / picture.Size.Y, height);
    }
}
