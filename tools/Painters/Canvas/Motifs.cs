namespace Kestrane.Painters.Canvas;

/// <summary>What stands in the pictures of several features.</summary>
public static class Motifs
{
    const string CloudOutline =
        "M-120 30a28 28 0 0 1 8-55a46 46 0 0 1 62-30a58 58 0 0 1 106 14a40 40 0 0 1 52 24a24 24 0 0 1 10 47Z";

    /// <summary>A heaped cloud, 240 wide at a scale of 1.</summary>
    public static string Cloud(double x, double y, double scale, string colour = White, double opacity = 0.85) =>
        At(x, y, Shape(CloudOutline, colour, opacity), scale);

    /// <summary>Beams of one colour, evenly spread around a point. The width is that of a beam's far end.</summary>
    public static string Beams(double x, double y, int count, double length, double width, string colour, double opacity)
    {
        var beam = Shape(Corners((0, 0), (-width / 2, -length), (width / 2, -length)), colour, opacity);
        return Repeat(count, i => At(x, y, beam, turn: i * 360.0 / count));
    }

    /// <summary>A string of pennants that sags between two points of the same height.</summary>
    public static string Pennants(double left, double right, double top, double sag, params string[] colours)
    {
        const int count = 15;
        var span = right - left;
        return Line($"M{left} {top}Q{left + span / 2} {top + 2 * sag} {right} {top}", "#FFF3D6", 4) + Repeat(count, Pennant);

        string Pennant(int i)
        {
            var way = (i + 0.5) / count;
            var slope = double.RadiansToDegrees(Math.Atan(4 * sag * (1 - 2 * way) / span));
            var cloth = Shape("M-25 0H25L0 60Z", Soft(colours[i % colours.Length]));
            return At(left + span * way, top + 4 * sag * way * (1 - way), cloth, turn: slope);
        }
    }
}
