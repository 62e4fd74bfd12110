/*
 * Turns angles or text into points for outlines and rings of dots, without any state.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Points around (0, 0), by degrees clockwise from the top.</summary>
static class Polar
{
    /// <summary>
    /// The cosine is negated because y grows downwards in a drawing: 0 degrees at radius 10 gives
    /// 0, -10, and 90 degrees gives 10, 0.
    /// </summary>
    public static (double X, double Y) Point(double degrees, double radius) =>
        (Math.Sin(double.DegreesToRadians(degrees)) * radius, -Math.Cos(double.DegreesToRadians(degrees)) * radius);

    public static (double X, double Y)[] Ring(int count, double radius, double start = 0) =>
        [.. Enumerable.Range(0, count).Select(i => Point(start + i * 360.0 / count, radius))];

    /// <summary>Pairs of numbers, such as "0,-90 80,60 -80,60".</summary>
    public static (double X, double Y)[] Parse(string points) =>
        [.. points.Split(' ').Select(point => point.Split(','))
            .Select(pair => ((double)int.Parse(pair[0]), (double)int.Parse(pair[1])))];
}
