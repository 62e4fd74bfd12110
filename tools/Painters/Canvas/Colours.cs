namespace Kestrane.Painters.Canvas;

/// <summary>Colours, written "#RRGGBB", and the gradients that shapes are filled with. Light comes from the upper left.</summary>
public static class Colours
{
    public const string White = "#FFFFFF";
    public const string Night = "#140828";

    public static string Mix(string from, string to, double share) =>
        Join(channel => Channel(from, channel) + (Channel(to, channel) - Channel(from, channel)) * share);

    /// <summary>A colour in warm light.</summary>
    public static string Lit(string colour, double share = 0.25) => Mix(colour, "#FFF3D6", share);

    /// <summary>A colour in violet shade.</summary>
    public static string Shaded(string colour, double share = 0.3) =>
        Join(channel => Channel(colour, channel) * (1 - share + share * Channel("#4A2068", channel) / 255));

    /// <summary>The grey that is as bright as a colour.</summary>
    public static string Grey(string colour) =>
        Join(_ => 0.3 * Channel(colour, 0) + 0.59 * Channel(colour, 1) + 0.11 * Channel(colour, 2));

    /// <summary>A stop of a gradient that shines through, or has a place of its own between 0 and 1.</summary>
    public static string Stop(string colour, double opacity = 1, double? at = null) => $"{colour} {opacity:0.###} {at:0.###}";

    /// <summary>A gradient from top to bottom, of colours and <see cref="Stop"/>s.</summary>
    public static string Down(params string[] stops) => Along(0, 0, 0, 1, stops);

    /// <summary>A gradient from left to right.</summary>
    public static string Across(params string[] stops) => Along(0, 0, 1, 0, stops);

    /// <summary>A gradient between two points, given as shares of the shape's box.</summary>
    public static string Along(double x1, double y1, double x2, double y2, params string[] stops) =>
        Gradient("linearGradient", $"""x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}" """, stops);

    /// <summary>A gradient between two points of the drawing, the same for every shape that is filled with it.</summary>
    public static string Between(double x1, double y1, double x2, double y2, params string[] stops) =>
        Gradient("linearGradient", $"""x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}" gradientUnits="userSpaceOnUse" """, stops);

    /// <summary>A gradient from the middle outward.</summary>
    public static string Outward(params string[] stops) => Around(0.5, 0.5, 0.5, stops);

    /// <summary>A gradient around a point, given in shares of the shape's box.</summary>
    public static string Around(double x, double y, double radius, params string[] stops) =>
        Gradient("radialGradient", $"""cx="{x}" cy="{y}" r="{radius}" """, stops);

    /// <summary>The fill of a gently curved face.</summary>
    public static string Soft(string colour) => Along(0.15, 0, 0.85, 1, Lit(colour, 0.2), colour, Shaded(colour, 0.25));

    /// <summary>The fill of a ball or a cushion.</summary>
    public static string Puffed(string colour) => Around(0.36, 0.3, 0.85, Lit(colour, 0.32), colour, Shaded(colour, 0.3));

    static string Gradient(string element, string attributes, string[] stops)
    {
        var written = string.Concat(stops.Select((stop, i) => Write(stop, i / (stops.Length - 1.0))));
        return $"url({Definitions.Define(element, attributes, written)})";
    }

    static string Write(string stop, double evenPlace)
    {
        var words = stop.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (opacity, place) = (words.ElementAtOrDefault(1) ?? "1", words.ElementAtOrDefault(2) ?? $"{evenPlace:0.###}");
        return $"""<stop offset="{place}" stop-color="{words[0]}" stop-opacity="{opacity}"/>""";
    }

    static double Channel(string colour, int channel) => Convert.ToInt32(colour.Substring(1 + 2 * channel, 2), 16);

    static string Join(Func<int, double> channel) =>
        "#" + string.Concat(Enumerable.Range(0, 3).Select(i => $"{(int)Math.Clamp(Math.Round(channel(i)), 0, 255):X2}"));
}
