using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A plate with round corners and soft light. Panels, buttons, tiles, pills and bars are made of it.</summary>
public sealed record Plate(SKColor Top, SKColor Foot) : Painting
{
    /// <summary>The corner radius, limited by the plate's size; below 1, a fraction of the shorter side.</summary>
    public float Corner { get; init; }

    /// <summary>The side that is seen below the face, and thinly all round it.</summary>
    public SKColor Lip { get; init; }

    public float LipHeight { get; init; }

    /// <summary>How much of the lip is seen above and beside the face.</summary>
    public float Outline { get; init; } = 3;

    /// <summary>How bright the light band on the upper third is.</summary>
    public float Shine { get; init; }

    /// <summary>The shadow below the upper edge of what is hollow.</summary>
    public SKColor Hollow { get; init; }

    public SKColor Rim { get; init; }

    public float RimWidth { get; init; }

    /// <summary>How far the shadow below reaches.</summary>
    public float Shadow { get; init; }

    public override float Bleed => Shadow * 2;

    /// <summary>A plate of one colour.</summary>
    public static Plate Flat(SKColor color) => new(color, color) { Corner = 0.5f };

    /// <summary>A button's face.</summary>
    public static Plate Face(Skin skin) => new(skin.Top, skin.Foot) { Corner = 1 / 3f, Lip = skin.Lip, Shine = 0.24f };

    /// <summary>What fills a progress bar.</summary>
    public static Plate Bar(Skin skin) => Face(skin) with { Corner = 0.5f, LipHeight = 4 };

    /// <summary>A small button or a bar, without the light that a thick one has.</summary>
    public static Plate Round(Skin skin) => new(skin.Top, skin.Foot) { Corner = 0.5f };

    /// <summary>A pill in a white rim, for a count or a short label on any ground.</summary>
    public static Plate Chip(Skin skin, float rim = 4) => Round(skin) with { Rim = Palette.White, RimWidth = rim };

    /// <summary>A round or oval token that stands on its lip, in a light rim.</summary>
    public static Plate Raised(Skin skin) =>
        Round(skin) with { Lip = skin.Lip, LipHeight = 8, Rim = skin.Top.Mix(Palette.White, 0.6f), RimWidth = 4, Shadow = 8 };

    /// <summary>The corners' radius on a plate of this size.</summary>
    public float RadiusOn(SKSize size)
    {
        var side = Math.Min(size.Width, size.Height);
        return Math.Min(Corner < 1 ? Corner * side : Corner, side / 2);
    }

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var face = SKRect.Create(size);
        var corner = RadiusOn(size);
        if (Shadow > 0)
        {
            using var dark = Brush.Soft(Palette.DeepNight.Fade(0.4f), Shadow * 0.5f);
            Fill(face with { Top = Shadow * 0.6f, Bottom = face.Bottom + Shadow * 0.5f }, dark);
        }
        if (Lip.Alpha > 0)
        {
            using var side = Brush.Flat(Lip);
            Fill(face, side);
            face = new(Outline, Outline, face.Right - Outline, face.Bottom - LipHeight);
            corner -= Outline;
        }
        using (var front = Brush.Down(face.Top, face.Bottom, Top, Foot))
        using (var shape = new SKRoundRect(face, Radius(face)))
            canvas.FillGradient(shape, front);
        if (Shine > 0)
            PaintShine(canvas, face, Radius(face));
        if (Hollow.Alpha > 0)
            PaintHollow(canvas, face, Radius(face));

        if (RimWidth > 0)
        {
            using var line = Brush.Line(Rim, RimWidth);
            Fill(SKRect.Inflate(face, -RimWidth / 2, -RimWidth / 2), line);
        }

        void Fill(SKRect area, SKPaint paint) => canvas.DrawRoundRect(area, Radius(area), Radius(area), paint);

        float Radius(SKRect area) => Math.Min(corner, Math.Min(area.Width, area.Height) / 2);
    }

    void PaintHollow(SKCanvas canvas, SKRect face, float radius)
    {
        const float depth = 8;
        using var shape = new SKRoundRect(face, radius);
        using var around = new SKRoundRect(SKRect.Inflate(face, 3 * depth, 3 * depth));
        using var dark = Brush.Soft(Hollow, depth / 2);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipRoundRect(shape, antialias: true);
        shape.Offset(0, depth);
        canvas.DrawRoundRectDifference(around, shape, dark);
    }

    void PaintShine(SKCanvas canvas, SKRect face, float radius)
    {
        const float edge = 5;
        using var shape = new SKRoundRect(face, radius);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipRoundRect(shape, antialias: true);
        using (var light = Brush.Flat(Palette.White.Fade(Shine)))
            canvas.DrawRoundRect(face with { Top = -face.Height, Bottom = face.Top + face.Height / 3 }, 26, 26, light);
        using var line = Brush.Down(face.Top, face.Bottom, 0x80FFFFFF, 0x1AFFFFFF, 0x00FFFFFF);
        (line.IsStroke, line.StrokeWidth) = (true, 2 * edge);
        canvas.DrawRoundRect(shape, line);
    }
}
