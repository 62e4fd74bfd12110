namespace Kestrane.Painters.Rooms;

/// <summary>The bodies that furniture is made of, placed by floor point (x, y) and height z.</summary>
static class Solids
{
    public const string Gloom = "#2A1038";

    /// <summary>A shape with the line that is around whatever stands in a room, in a darker shade of its colour.</summary>
    public static string Edged(string shape, string colour) => Stroked(shape, Shaded(colour, 0.75), 7) + shape;

    public static string Box(double x, double y, double z, double width, double depth, double height, string colour,
        double radius = 4, bool puffed = false) =>
        Plane.Floor.Prism(Rounded(x, y, width, depth, radius, radius), z, z + height, colour, puffed);

    public static string Cylinder(double x, double y, double z, double radius, double height, string colour, bool puffed =
        false) =>
        Box(x - radius, y - radius, z, 2 * radius, 2 * radius, height, colour, radius, puffed);

    public static string Shadow(double x, double y, double width, double depth, double radius = 30) =>
        Blurred(11, Plane.Floor.On(0, Rect(x - 6, y - 8, width + 34, depth + 16, Gloom, radius, 0.48)));

    public static string RoundShadow(double x, double y, double radius) =>
        Shadow(x - radius, y - radius, 2 * radius, 2 * radius, radius);

    /// <summary>Upright shapes, drawn around (0, 0), at a place in the room.</summary>
    public static string Put(double x, double y, double z, string shapes) => Plane.Right.Put(x, y, z, shapes);

    public static string Prop(string emoji, double x, double y, double z, double size) => Plane.Right.Prop(emoji, x, y, z, size);

    public static string Ring(double x, double y, double radius, string colour, double width, double opacity = 1) =>
        Stroked(Circle(x, y, radius, "none"), colour, width, opacity);

    /// <summary>Shapes repeated around (0, 0).</summary>
    public static string Rosette(int count, Func<int, string> shape) =>
        Repeat(count, i => At(0, 0, shape(i), 1, i * 360.0 / count));

    /// <summary>The clockwise outline of a rectangle with one radius for its upper corners and one for its lower.</summary>
    public static List<(double U, double V)> Rounded(double x, double y, double width, double height, double top, double bottom)
    {
        (double X, double Y, double Radius)[] centres =
        [
            (x + top, y + top, top), (x + width - top, y + top, top),
            (x + width - bottom, y + height - bottom, bottom), (x + bottom, y + height - bottom, bottom),
        ];
        return
        [
            .. from corner in centres.Index()
               let steps = corner.Item.Radius > 25 ? 12 : 3
               from step in Enumerable.Range(0, steps + 1)
               let angle = Math.PI * (1 + (corner.Index + (double)step / steps) / 2)
               select (corner.Item.X + Math.Cos(angle) * corner.Item.Radius, corner.Item.Y
                   + Math.Sin(angle) * corner.Item.Radius),
        ];
    }

    /// <summary>A number from 0 to 1 that looks random and is the same in every picture of a room.</summary>
    public static double Noise(double a, double b = 0) => Math.Abs(Math.Sin(a * 12.9898 + b * 78.233 + 1) * 43758.5453) % 1;
}
