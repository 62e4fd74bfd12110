
namespace Kestrane.Painters.Jigsaw;

/// <summary>
/// Paints a jigsaw picture from "scenes/NAME.txt" beside the recipe. A line there names a brush and lists its strokes, with
/// commas between them: "stand rabbit 390 850 150, deer 590 610 150". Later lines lie on top.
/// </summary>
public sealed class JigsawPainter : Painter
{
    /// <summary>The side of a picture; it can be cut into 3, 4 and 5.</summary>
    internal const int Side = 960;

    public override IEnumerable<Artwork> Paint(Order order)
    {
        var path = Path.Combine(order.Folder, "scenes", order.Name + ".txt");
        if (!File.Exists(path))
            throw new OrderException($"There is no scene '{path}'.");
        var lines = File.ReadLines(path).Where(line => line is not ("" or ['/', '/', ..]));
        return [new Drawing(order.Name, Side, Side, Svg.Each(lines, PaintLine)) { Quality = 84 }];
    }

    static string PaintLine(string line)
    {
        var words = line.Split(' ', 2);
        if (!SceneBrushes.All.TryGetValue(words[0], out var brush))
            throw new OrderException($"There is no brush '{words[0]}'; known are {string.Join(", ", SceneBrushes.All.Keys)}.");
        return Svg.Each(words[1].Split(','), stroke => brush(new(stroke)));
    }
}
