using SkiaSharp;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Paper lanterns with letters that rise over the home screen's landscape.</summary>
sealed class SkyLanterns : Component
{
    const float SecondsToRise = 46;
    const float Sway = 26;

    // W, O, R and D, drawn with a pen around the lantern's middle.
    static readonly string[] letters =
    [
        "M-23-18L-12 18L0-8L12 18L23-18", "M0-19C24-19 24 19 0 19C-24 19-24-19 0-19Z",
        "M-13 19V-19H1C19-19 19 2 1 2H-13M1 2L14 19", "M-14-19V19H-3C23 19 23-19-3-19Z",
    ];

    // Where each one rises, as a part of the width from the middle, and how near it is.
    static readonly (float X, float Scale)[] lanes =
    [
        (0.17f, 1), (-0.2f, 0.62f), (0.05f, 0.5f), (-0.13f, 0.9f),
        (0.23f, 0.66f), (-0.04f, 0.74f), (0.12f, 0.56f), (-0.22f, 0.8f),
    ];

    readonly List<Node> lanterns = [];

    protected override void OnCreated()
    {
        for (var index = 0; index < lanes.Length; index++)
            lanterns.Add(Node.Part("Lantern", Middle(), (96, 120)).Decorate(new Lantern(letters[index % letters.Length])).Node);
    }

    protected override void OnLateUpdate()
    {
        foreach (var (index, lantern) in lanterns.Index())
        {
            var (lane, time) = (lanes[index], (float)Time.Ambient);
            var risen = (time / SecondsToRise + (float)index / lanterns.Count) % 1;
            var drift = MathF.Sin(time * 0.6f + index * 2) * Sway;
            lantern.Position = new(lane.X * Node.Width + drift, float.Lerp(-0.07f, 0.26f, risen) * Node.Height);

            // It is lit, rises, and dwindles in the distance.
            lantern.Scale = new(lane.Scale * Math.Min(1, risen * 14) * Math.Min(1, (1 - risen) * 2.5f));
        }
    }

    sealed record Lantern(string Letter) : Painting
    {
        const string Paper = "M48 0C82 0 98 16 95 46C92 78 82 100 74 114H22C14 100 4 78 1 46C-2 16 14 0 48 0Z";

        public override float Bleed => 60;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var glow = Brush.Glow(new(48, 64), 108, 0xD0FFC060);
            using var paper = Brush.Ball(new(48, 96), 104, 0xFFFFFBE0, 0xFFFFDF7E, 0xFFFF9E42, 0xFFF2703A);
            using var ring = Brush.Flat(0xFFB8500F);
            using var flame = Brush.Flat(0xFFFFFBE0);
            using var ink = Brush.Line(0xFFC2500C, 9);
            canvas.DrawCircle(48, 64, 108, glow);
            canvas.Stamp(Paper, 0, 0, 1, paper);
            canvas.Stamp(Letter, 48, 54, 1, ink);
            canvas.DrawOval(48, 114, 27, 7, ring);
            canvas.DrawOval(48, 114, 19, 4, flame);
        }
    }
}
