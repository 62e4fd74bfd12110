using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

sealed partial class Scenery
{
    /// <summary>Open water up to the lower edge, with the light's path on it.</summary>
    public void Sea(float level, ulong seed, params SKColor[] colors)
    {
        var random = new Rng(seed);
        var top = level * height;
        using var water = Brush.Down(top, height, Soften(colors));
        using var glint = Brush.Flat(lightColor);
        canvas.DrawRect(new SKRect(0, top, width, height), water);
        for (var y = top + 3; y < height; y += 4 + (y - top) * 0.035f)
        {
            var near = (y - top) / (height - top);
            for (var i = 0; i < 5; i++)
            {
                var side = random.Range(-1f, 1);
                glint.Color = lightColor.Fade((1 - side * side) * (1 - near * 0.8f) * random.Range(0.1f, 0.75f));
                var half = (10 + 50 * near) * random.Range(0.5f, 1.6f);
                canvas.DrawOval(light.X + side * (40 + 330 * near), y, half, 1 + 3.5f * near, glint);
            }
        }
    }

    /// <summary>Still water that mirrors what stands on its far shore, tinted by colours from there to the near one.</summary>
    public void Lake(float shore, Action<Scenery> beyond, params SKColor[] colors)
    {
        var top = shore * height;
        var water = new SKRect(0, top, width, height);
        using var tint = Brush.Down(top, height, colors);
        canvas.Save();
        canvas.ClipRect(water);
        canvas.Translate(0, 2 * top);
        canvas.Scale(1, -1);
        beyond(this);
        canvas.Restore();
        canvas.DrawRect(water, tint);
    }
}
