namespace Kestrane.Painters.Canvas;

/// <summary>Shapes as SVG text. They are put together with +; what comes later lies on top.</summary>
public static class Svg
{
    /// <summary>How a drawing names a picture of the emoji set; the name and the pixels of a side follow.</summary>
    public const string EmojiScheme = "emoji:";

    public static string Rect(
        double x, double y, double width, double height, string fill, double radius = 0, double opacity = 1) =>
        $"""<rect x="{x:0.##}" y="{y:0.##}" width="{width:0.##}" height="{height:0.##}" """
        + $"""rx="{radius:0.##}" {Fill(fill, opacity)}/>""";

    public static string Ellipse(double x, double y, double radiusX, double radiusY, string fill, double opacity = 1) =>
        $"""<ellipse cx="{x:0.##}" cy="{y:0.##}" rx="{radiusX:0.##}" ry="{radiusY:0.##}" {Fill(fill, opacity)}/>""";

    public static string Circle(double x, double y, double radius, string fill, double opacity = 1) =>
        Ellipse(x, y, radius, radius, fill, opacity);

    /// <summary>A filled path.</summary>
    public static string Shape(string path, string fill, double opacity = 1) => $"""<path d="{path}" {Fill(fill, opacity)}/>""";

    /// <summary>A path drawn with a round pen.</summary>
    public static string Line(string path, string colour, double width, double opacity = 1) =>
        Stroked($"""<path d="{path}" fill="none"/>""", colour, width, opacity);

    /// <summary>The closed path through some corners.</summary>
    public static string Corners(params IEnumerable<(double X, double Y)> points) =>
        "M" + string.Join('L', points.Select(point => $"{point.X:0.##} {point.Y:0.##}")) + "Z";

    /// <summary>Shapes with a line along their edges.</summary>
    public static string Stroked(string shapes, string colour, double width, double opacity = 1) =>
        Group($"""stroke="{colour}" stroke-width="{width:0.##}" stroke-opacity="{opacity:0.###}" """
            + """stroke-linecap="round" stroke-linejoin="round" """, shapes);

    /// <summary>Shapes that were drawn around (0, 0), put somewhere, scaled and turned clockwise by degrees.</summary>
    public static string At(double x, double y, string shapes, double scale = 1, double turn = 0) =>
        Transformed($"translate({x:0.##} {y:0.##}) rotate({turn:0.##}) scale({scale:0.####})", shapes);

    public static string Mirrored(string shapes) => Transformed("scale(-1 1)", shapes);

    public static string Transformed(string transform, string shapes) => Group($"""transform="{transform}" """, shapes);

    public static string Faded(double opacity, string shapes) => Group($"""opacity="{opacity:0.###}" """, shapes);

    /// <summary>What of some shapes lies inside an outline. It has no effect within a shadow, a blur, a rim or a tint.</summary>
    public static string Clipped(string outline, string shapes) =>
        Group($"""clip-path="url({Definitions.Define("clipPath", "", outline)})" """, shapes);

    public static string Blurred(double blur, string shapes) =>
        Filtered($"""<feGaussianBlur stdDeviation="{blur:0.##}"/>""", shapes);

    public static string Shadowed(string shapes, double drop = 8, double blur = 7, double opacity = 0.4) =>
        Filtered(
            $"""<feGaussianBlur in="SourceAlpha" stdDeviation="{blur:0.##}"/><feOffset dy="{drop:0.##}" result="outline"/>"""
            + Behind(Night, opacity),
            shapes);

    /// <summary>Shapes in a rim, like a sticker.</summary>
    public static string Rimmed(string shapes, double width, string colour = White) =>
        Filtered(
            $"""<feGaussianBlur in="SourceAlpha" stdDeviation="{width * 0.7:0.#}"/>"""
            + """<feComponentTransfer result="outline">"""
            + """<feFuncA type="table" tableValues="0 0 1 1 1 1 1 1 1 1 1 1 1"/></feComponentTransfer>"""
            + Behind(colour, 1),
            shapes);

    /// <summary>Shapes with a share of a colour over them, as haze lies over what is far away.</summary>
    public static string Tinted(string shapes, string colour, double share) =>
        Filtered(
            $"""<feFlood flood-color="{colour}" flood-opacity="{share:0.###}"/>"""
            + """<feComposite in2="SourceGraphic" operator="atop"/>""",
            shapes);

    /// <summary>A light, or a soft shadow, that fades towards its edge.</summary>
    public static string Glow(double x, double y, double radius, string colour, double opacity = 0.8, double? radiusY = null) =>
        Ellipse(x, y, radius, radiusY ?? radius,
            Outward(Stop(colour, opacity), Stop(colour, opacity * 0.35, 0.45), Stop(colour, 0)));

    /// <summary>A glint with four points.</summary>
    public static string Sparkle(double x, double y, double radius, string colour = White) =>
        Glow(x, y, radius * 1.3, colour, 0.4)
        + At(x, y, Shape("M0-1Q.12-.12 1 0Q.12.12 0 1Q-.12.12-1 0Q-.12-.12 0-1Z", colour), radius);

    /// <summary>A picture of the emoji set, by the set's own name, with its middle at a point.</summary>
    public static string Emoji(string name, double x, double y, double size, double turn = 0, bool mirrored = false)
    {
        var pixels = size > 260 ? 512 : size > 110 ? 256 : 128;
        var box = $"""x="{-pixels / 2}" y="{-pixels / 2}" width="{pixels}" height="{pixels}" """;
        var image = Definitions.Define("image", $"""{box}xlink:href="{EmojiScheme}{name}/{pixels}" """);
        var picture = $"""<use xlink:href="{image}"/>""";
        return At(x, y, mirrored ? Mirrored(picture) : picture, size / pixels, turn);
    }

    /// <summary>A picture of the emoji set that stands on a point of the ground, with its shadow.</summary>
    public static string Standing(string name, double x, double y, double size, bool mirrored = false) =>
        Glow(x, y - size * 0.01, size * 0.46, Night, 0.4, size * 0.09) + Emoji(name, x, y - size * 0.44, size, 0, mirrored);

    public static string Repeat(int count, Func<int, string> shape) => string.Concat(Enumerable.Range(0, count).Select(shape));

    public static string Each<T>(IEnumerable<T> things, Func<T, string> shape) => string.Concat(things.Select(shape));

    /// <summary>Shapes seen through SVG filter steps.</summary>
    public static string Filtered(string steps, string shapes)
    {
        const string region = """x="-40%" y="-40%" width="180%" height="180%" color-interpolation-filters="sRGB" """;
        return Group($"""filter="url({Definitions.Define("filter", region, steps)})" """, shapes);
    }

    static string Behind(string colour, double opacity) =>
        $"""<feFlood flood-color="{colour}" flood-opacity="{opacity:0.###}"/><feComposite in2="outline" operator="in"/>"""
        + """<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>""";

    static string Group(string attributes, string shapes) => $"<g {attributes}>{shapes}</g>";

    static string Fill(string fill, double opacity) => $"""fill="{fill}" fill-opacity="{opacity:0.###}" """;
}
