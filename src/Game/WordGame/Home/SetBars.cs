using SkiaSharp;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Builds the bar of a set of levels, which the home screen and the level-complete screen share.</summary>
static class SetBars
{
    /// <summary>A glossy bar with a notch between each two levels.</summary>
    public static ProgressBar SetBar(this Node parent, Place place, (float Width, float Height) size, int levels)
    {
        var bar = parent.ProgressBar(place, size.Width, height: size.Height);
        bar.Track.Painting = Plates.Groove;
        bar.Fill.Node.Parent!.Part("Notches", Fill()).Decorate(new Notches(levels));
        (bar.Label.Face, bar.Label.FontSize) = (Texts.Letters, size.Height * 0.66f);
        bar.Label.Outline = new(Palette.DeepNight, 0.12f);
        return bar;
    }

    sealed record Notches(int Levels) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var line = Brush.Line(0x50A58CE8, 3);
            for (var level = 1; level < Levels; level++)
            {
                var x = size.Width * level / Levels;
                canvas.DrawLine(x, 0, x, size.Height, line);
            }
        }
    }
}
