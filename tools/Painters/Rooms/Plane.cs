using Vector = (double X, double Y, double Z);

namespace Kestrane.Painters.Rooms;

/// <summary>
/// The floor or a wall, seen isometrically. On the floor (u, v) is (x, y); on a wall u runs away from the corner and v is the
/// height, negative as SVG has it. The third coordinate is the distance from the plane.
/// </summary>
sealed class Plane(string axes, Func<double, double, double, Vector> toRoom)
{
    public static readonly Plane Floor = new(".866 .5 -.866 .5", (u, v, w) => (u, v, w));
    public static readonly Plane Right = new(".866 .5 0 1", (u, v, w) => (u, w, -v));
    public static readonly Plane Left = new("-.866 .5 0 1", (u, v, w) => (w, u, -v));

    /// <summary>Flat shapes laid into the plane, or parallel to it.</summary>
    public string On(double distance, string shapes)
    {
        var (x, y) = Project(0, 0, distance);
        return Transformed($"matrix({axes} {x:0.##} {y:0.##})", shapes);
    }

    /// <summary>A clockwise outline pulled out of the plane, from one distance to another.</summary>
    public string Prism(IReadOnlyList<(double U, double V)> outline, double from, double to, string colour, bool puffed = false)
    {
        var (face, path) = (Tone(colour), Corners(outline));
        var fill = puffed ? Puffed(face) : Along(0, 0, 0.5, 1, Lit(face, 0.08), Shaded(face, 0.12));
        var silhouette = Repeat(outline.Count, i => Side(outline[i], outline[(i + 1) % outline.Count], from, to))
            + Corners(outline.Select(corner => Project(corner.U, corner.V, to)));
        return Solids.Edged(Shape(silhouette, face), colour)
            + Repeat(outline.Count, i => Side(outline[i], outline[(i + 1) % outline.Count], from, to, colour))
            + On(to, Shape(path, fill) + Line(path, Lit(face, 0.4), 2.5, 0.55));
    }

    /// <summary>A box that stands along this wall.</summary>
    public string Box(double u, double distance, double z, double length, double depth, double height, string colour,
        double radius = 4, bool puffed = false) =>
        this == Left
            ? Solids.Box(distance, u, z, depth, length, height, colour, radius, puffed)
            : Solids.Box(u, distance, z, length, depth, height, colour, radius, puffed);

    public string Shadow(double u, double distance, double length, double depth) =>
        this == Left ? Solids.Shadow(distance, u, depth, length) : Solids.Shadow(u, distance, length, depth);

    /// <summary>Upright shapes, drawn around (0, 0), at a place along this wall.</summary>
    public string Put(double u, double distance, double z, string shapes)
    {
        var (x, y) = Project(u, -z, distance);
        return At(x, y, shapes);
    }

    public string Prop(string emoji, double u, double distance, double z, double size) =>
        Put(u, distance, z, Standing(emoji, 0, 0, size));

    /// <summary>A colour as a face parallel to the plane shows it.</summary>
    public string Tone(string colour) => Tone(colour, toRoom(0, 0, 1));

    public (double X, double Y) Project(double u, double v, double distance)
    {
        var (x, y, z) = toRoom(u, v, distance);
        return (540 + (x - y) * 0.866, 850 + (x + y) * 0.5 - z);
    }

    string Side((double U, double V) a, (double U, double V) b, double from, double to) =>
        Corners(Project(a.U, a.V, from), Project(b.U, b.V, from), Project(b.U, b.V, to), Project(a.U, a.V, to));

    string Side((double U, double V) a, (double U, double V) b, double from, double to, string colour)
    {
        var length = double.Hypot(b.U - a.U, b.V - a.V);
        var normal = toRoom((b.V - a.V) / length, (a.U - b.U) / length, 0);
        if (length < 0.01 || normal.X + normal.Y + normal.Z <= 0)
            return "";
        var tone = Tone(colour, normal);
        // The line closes the hairline between neighbouring sides.
        return Stroked(Shape(Side(a, b, from, to), tone), tone, 1);
    }

    static string Tone(string colour, Vector normal) =>
        normal.Z * 0.2 - normal.X * 0.3 - Math.Abs(normal.Y) * 0.03 is var light && light > 0
            ? Lit(colour, light)
            : Shaded(colour, -light);
}
