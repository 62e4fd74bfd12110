using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The panel of the shop and the events, with rim, lip and shadow. The rim is gold by default.</summary>
public sealed record FramedPanel(SKColor Top, SKColor Foot) : Painting
{
    /// <summary>A dark panel on a paper card.</summary>
    public static readonly FramedPanel Violet = new(0xFF7A52DC, 0xFF3A2088) { RimWidth = 6 };

    const float LipHeight = 9;

    public SKColor RimTop { get; init; } = 0xFFFFEB96;

    public SKColor RimFoot { get; init; } = 0xFFF0941F;

    public SKColor Lip { get; init; } = 0xFFA85A10;

    public float RimWidth { get; init; } = 8;

    public float Corner { get; init; } = 44;

    /// <summary>Lets the face run from left to right rather than downwards.</summary>
    public bool IsAcross { get; init; }

    /// <summary>Where rays spread on the face, as parts of its width and height; null for none.</summary>
    public Vector2? RaysAt { get; init; }

    /// <summary>Whether it opens as a window's card, which may sharpen while it grows.</summary>
    public bool IsCard { get; init; }

    public override bool TakesTime => IsCard;

    public override float Bleed => 36;

    /// <summary>A panel with the face, rim and lip of one colour.</summary>
    public static FramedPanel Of(Skin skin) => new FramedPanel(skin.Top, skin.Foot).WithRim(skin);

    public FramedPanel WithRim(Skin skin) =>
        this with { RimTop = skin.Top.Mix(Palette.White, 0.6f), RimFoot = skin.Top, Lip = skin.Lip };

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var whole = SKRect.Create(size);
        var corner = Math.Min(Corner, Math.Min(size.Width, size.Height) / 2);

        // Shadow, lip and rim need not be painted where the face will hide them.
        canvas.Save();
        var edge = RimWidth + corner / 2 + 4;
        if (Top.Alpha == 255 && Foot.Alpha == 255 && 2 * edge < Math.Min(size.Width, size.Height))
            canvas.ClipRect(SKRect.Inflate(whole, -edge, -edge), SKClipOperation.Difference);
        using (var shadow = Brush.Soft(Palette.DeepNight.Fade(0.35f), 8))
            canvas.DrawRoundRect(SKRect.Create(new SKPoint(0, LipHeight + 7), size), corner, corner, shadow);
        using (var lip = Brush.Flat(Lip))
            canvas.DrawRoundRect(SKRect.Create(new SKPoint(0, LipHeight), size), corner, corner, lip);
        using (var rim = Brush.Down(0, size.Height, RimTop, RimFoot))
            canvas.DrawRoundRect(whole, corner, corner, rim);
        canvas.Restore();

        using var face = new SKRoundRect(SKRect.Inflate(whole, -RimWidth, -RimWidth), Math.Max(0, corner - RimWidth));
        using var fill = IsAcross ? Brush.Across(0, size.Width, Top, Foot) : Brush.Down(0, size.Height, Top, Foot);
        canvas.FillGradient(face, fill, IsAcross);
        if (RaysAt is not { } rays)
            return;
        canvas.ClipRoundRect(face, antialias: true);
        var reach = Math.Min(size.Width, size.Height) * 1.2f;
        Sunburst.Draw(canvas, new(rays.X * size.Width, rays.Y * size.Height), reach, Palette.White.Fade(0.6f));
    }
}
