using SkiaSharp;

namespace Kestrane.Game.Kit;

/// <summary>A plate with round corners and soft light. Panels, buttons, tiles, pills and bars are made of it.</summary>
public sealed record Plate(SKColor Top, SKColor Foot) : Painting
{
    /// <summary>What lies on the landscape and lets it shine through.</summary>
    public static readonly Plate Panel = new(Palette.Night.Fade(0.62f), Palette.DeepNight.Fade(0.58f)) { Corner = 44 };

    public static readonly Plate Card = new(SKColors.White, Palette.Paper) { Corner = 64, Shadow = 26 };

    /// <summary>A part of a card that is set apart.</summary>
    public static readonly Plate Inset = new(0xFFE2D8F8, 0xFFDCD0F6) { Corner = 40 };

    public static readonly Plate Pill = Panel with { Corner = float.MaxValue, Rim = SKColors.White.Fade(0.16f), RimWidth = 3 };

    public static readonly Plate Tile = new(SKColors.White, Palette.Paper) { Lip = 0xFFB9AADD, LipHeight = 8, Corner = 22 };

    public static readonly Plate GoldTile = Of(Skin.Gold) with { LipHeight = 8, Corner = 22, Shine = 0 };

    /// <summary>The place of a tile that is not there yet.</summary>
    public static readonly Plate Cell =
        new(SKColors.White.Fade(0.28f), SKColors.White.Fade(0.28f)) { Corner = 22, Rim = SKColors.White.Fade(0.42f), RimWidth = 3 };

    public static readonly Plate Badge = new(0xFFFF6680, Palette.Badge) { Corner = float.MaxValue };

    /// <summary>The ground that faces stand on.</summary>
    public static readonly Plate Portrait = new(0xFFFFE9C9, 0xFFF6C79A) { Corner = float.MaxValue, Rim = Palette.Night, RimWidth = 7 };

    /// <summary>The corners' radius, as far as the plate's size allows.</summary>
    public float Corner { get; init; }

    /// <summary>The side that is seen below the face.</summary>
    public SKColor Lip { get; init; }

    public float LipHeight { get; init; }

    /// <summary>How bright the light band on the upper third is.</summary>
    public float Shine { get; init; }

    public SKColor Rim { get; init; }

    public float RimWidth { get; init; }

    /// <summary>How far the shadow below reaches.</summary>
    public float Shadow { get; init; }

    public override float Bleed => Shadow * 2;

    /// <summary>A button's face and lip in one.</summary>
    public static Plate Of(Skin skin) => new(skin.Top, skin.Foot) { Lip = skin.Lip, LipHeight = 10, Shine = 0.24f };

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var whole = SKRect.Create(size);
        var face = whole with { Bottom = whole.Bottom - LipHeight };
        if (Shadow > 0)
        {
            using var dark = Brush.Soft(Palette.DeepNight.Fade(0.4f), Shadow * 0.5f);
            Fill(whole with { Top = Shadow * 0.6f, Bottom = whole.Bottom + Shadow * 0.5f }, dark);
        }
        if (LipHeight > 0)
        {
            using var side = Brush.Flat(Lip);
            Fill(whole with { Top = Math.Min(LipHeight, whole.Height / 2) }, side);
        }
        using (var front = Brush.Down(face.Top, face.Bottom, Top, Foot))
            Fill(face, front);
        if (Shine > 0)
        {
            using var light = Brush.Flat(SKColors.White.Fade(Shine));
            using var inside = new SKRoundRect(SKRect.Inflate(face, -7, -7), Radius(face) - 7);
            canvas.Save();
            canvas.ClipRoundRect(inside, antialias: true);
            Fill(face with { Top = face.Top - face.Height, Bottom = face.Top + face.Height / 3 }, light);
            canvas.Restore();
        }
        if (RimWidth > 0)
        {
            using var line = Brush.Line(Rim, RimWidth);
            Fill(SKRect.Inflate(face, -RimWidth / 2, -RimWidth / 2), line);
        }

        void Fill(SKRect area, SKPaint paint) => canvas.DrawRoundRect(area, Radius(area), Radius(area), paint);

        float Radius(SKRect area) => Math.Min(Corner, Math.Min(area.Width, area.Height) / 2);
    }
}
