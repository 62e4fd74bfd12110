/*
 * Places the glyphs of a label within its box and gathers them into a Lettering with one text blob
 * for each stretch of equal colour. Set aligns each line and buffers glyphs by run; EndRun passes
 * a finished run to Close, which feeds the shared blob builder. Buffers and builder are emptied by
 * the end of Set and reused by the next call.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>Puts the glyphs of a text in their places.</summary>
sealed class Typesetter : IDisposable
{
    readonly SKTextBlobBuilder builder = new();
    readonly List<ushort> ids = [];
    readonly List<SKPoint> points = [];
    readonly List<LetterGroup> groups = [];

    public Lettering Set(Label label, ShapedText text, TextLayout layout, Vector2 box)
    {
        var size = layout.FontSize;
        var align = label.Align.Fraction();
        // An align.Y of 1 is the top: with a box of 100 and a text of 60, 1 gives 0, 0.5 gives 20
        // and 0 gives 40.
        var top = (box.Y - layout.Size.Y) * (1 - align.Y);
        var run = -1;
        foreach (var line in layout.Lines)
        {
            var x = (box.X - line.Width * size) * align.X;
            // Half a capital's height below the line's middle, so that capitals are centred on it.
            var baseline = top + (line.Middle + line.Scale * text.CapHeight / 2) * size;
            foreach (var glyph in text.Glyphs[line.Start..line.End])
                Add(glyph);
            if (line.Dots is { } dots)
                Add(dots);

            void Add(in Glyph glyph)
            {
                // Skipped glyphs take no room, which cannot shift the others because x was set
                // from the full line width.
                if (glyph.Start >= label.VisibleCharacters)
                    return;
                if (glyph.Run != run)
                    EndRun(glyph.Run);
                ids.Add(glyph.Id);
                points.Add(new(x + glyph.X * size, baseline - glyph.Y * size));
                x += glyph.Advance * size;
            }
        }
        EndRun(-1);
        var lettering = new Lettering([.. groups]);
        groups.Clear();
        return lettering;

        void EndRun(int next)
        {
            // The blob stays open while the next run has the same colour.
            if (run >= 0)
                Close(text.Runs[run], size, isLast: next < 0 || text.Runs[next].Mark.Color != text.Runs[run].Mark.Color);
            run = next;
        }
    }

    public void Dispose() => builder.Dispose();

    void Close(in Run run, float size, bool isLast)
    {
        // A run without a font draws nothing here, but its glyphs have already advanced x and so
        // keep their room.
        if (run.Font is { } font)
        {
            var drawer = font.At(size * run.Mark.Size, run.IsThickened);
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(ids), drawer, CollectionsMarshal.AsSpan(points));
        }
        ids.Clear();
        points.Clear();
        // Build gives null if no run with a font was added, and then there is no group.
        if (isLast && builder.Build() is { } letters)
            groups.Add(new(letters, run.Mark.Color));
    }
}
