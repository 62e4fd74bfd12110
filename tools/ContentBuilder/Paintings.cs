/*
 * Runs the painter that a recipe line names and turns the artworks it describes into assets: WebP
 * files for drawings and sheets, UTF-8 for text. Describing comes first and in one go; the
 * artworks are then rendered on several threads, so the workshop is used by more than one at once.
 * Each rendering is handed to the workshop under a key and runs only when needed. It draws SVG
 * with the emoji put in as PNG data, then adds the edge and encodes.
 */
using System.Text;
using System.Text.RegularExpressions;
using Kestrane.Painters.Canvas;
using SkiaSharp;
using Svg.Skia;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Turns what a <see cref="Painter"/> describes into pixels; a drawing that an earlier build has made is taken from there.
/// </summary>
static partial class Paintings
{
    // Raise it when the same drawing comes out differently.
    const int Edition = 4;

    // Keeps the parts of a sheet from bleeding into each other when they are scaled.
    const int Gap = 4;

    /// <summary>
    /// Keyed by bare class name, so two concrete painters of one name in different namespaces would
    /// make this throw.
    /// </summary>
    static readonly Dictionary<string, Type> painters = typeof(Painter).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Painter)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    /// <summary>
    /// The query is unordered, so assets may come out in another order than the painter gave.
    /// </summary>
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop) =>
        Describe(line, workshop).AsParallel().SelectMany(artwork => artwork switch
        {
            Drawing drawing => [new(drawing.Name + ".webp", Make(drawing, line, workshop))],
            PictureSheet sheet => Make(sheet, line, workshop),
            _ => [new Asset(artwork.Name, Encoding.UTF8.GetBytes(((TextFile)artwork).Text))],
        });

    static Artwork[] Describe(RecipeLine line, Workshop workshop)
    {
        // Only the first stroke splits: "A/b/c" asks painter "A" for "b/c".
        var words = line.Source.Split('/', 2);
        if (!painters.TryGetValue(words[0], out var painter))
            throw line.Error($"There is no painter '{words[0]}'; known are {string.Join(", ", painters.Keys.Order())}.");
        try
        {
            // Find("") gives the package folder itself, or null without packages.
            var order = new Order(
                line.Name, words.ElementAtOrDefault(1) ?? "", line.Size, line.Folder, workshop.Packages.Find(""));
            // Spreading into an array here makes even a lazy Paint throw its OrderException inside
            // the try.
            return [.. ((Painter)Activator.CreateInstance(painter)!).Paint(order)];
        }
        catch (OrderException e)
        {
            throw line.Error(e.Message);
        }
    }

    static byte[] Make(Drawing drawing, RecipeLine line, Workshop workshop)
    {
        var document = drawing.ToDocument();
        return workshop.Remember(KeyOf(document, drawing, workshop), () =>
            Paint(drawing.PixelWidth, drawing.PixelHeight, drawing, canvas => Draw(canvas, document, drawing, line, workshop)));
    }

    static Asset[] Make(PictureSheet sheet, RecipeLine line, Workshop workshop)
    {
        // The first part sets cell size, quality and edge for the whole sheet, so there must be
        // one, and larger parts are clipped.
        var first = sheet.Parts[0];
        // With 3 columns of 100 by 80 pixels, part 4 lies at 104, 84.
        var places = sheet.Parts.Select((_, i) => SKRectI.Create(
            i % sheet.Columns * (first.PixelWidth + Gap), i / sheet.Columns * (first.PixelHeight + Gap),
            first.PixelWidth, first.PixelHeight)).ToArray();
        var documents = sheet.Parts.Select(part => part.ToDocument()).ToArray();
        // The column count is in the key because it moves parts without changing their documents.
        var picture = workshop.Remember(KeyOf(string.Concat(documents) + sheet.Columns, first, workshop), () =>
            Paint(places.Max(place => place.Right), places[^1].Bottom, first, canvas =>
            {
                foreach (var (place, document) in places.Zip(documents))
                {
                    // Undoes clip and shift after each part; otherwise they would add up.
                    using var outside = new SKAutoCanvasRestore(canvas);
                    canvas.ClipRect(place);
                    canvas.Translate(place.Left, place.Top);
                    Draw(canvas, document, first, line, workshop);
                }
            }));
        var list = sheet.Parts.Zip(
            places, (part, place) => $"{part.Name} {place.Left} {place.Top} {place.Width} {place.Height}\n");
        return [new(sheet.Name + ".webp", picture), new(sheet.Name + ".sheet", Encoding.UTF8.GetBytes(string.Concat(list)))];
    }

    /// <summary>
    /// A change to any of our own drawings renews all paintings.
    /// </summary>
    static string KeyOf(string document, Drawing manner, Workshop workshop) =>
        $"{document} {manner.Quality} {manner.Edge} {workshop.FindIcons(Pictures.EmojiSet)?.Version} {Edition}"
        + string.Concat(workshop.OwnDrawings.Values);

    static void Draw(SKCanvas canvas, string document, Drawing manner, RecipeLine line, Workshop workshop)
    {
        using var svg = new SKSvg();
        // A reference ending in "a/b/64" asks for source "a/b" at 64 pixels. Emoji get their own
        // line only when the whole drawing gets none, or it would be doubled.
        svg.FromSvg(EmojiName().Replace(document, emoji =>
        {
            var picture = Pictures.Make(
                line with { Source = emoji.Groups[1].Value }, workshop, int.Parse(emoji.Groups[2].Value), manner.Edge == 0);
            return "data:image/png;base64," + Convert.ToBase64String(picture);
        }));
        canvas.DrawPicture(svg.Picture);
    }

    static byte[] Paint(int width, int height, Drawing manner, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        // The side is that of one part, so a sheet's line is no thicker than a single drawing's.
        if (manner.Edge > 0)
            Edge.Add(surface, Math.Max(manner.PixelWidth, manner.PixelHeight), manner.Edge);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Webp, manner.Quality);
        return file.ToArray();
    }

    [GeneratedRegex(Painters.Canvas.Svg.EmojiScheme + @"([\w/-]+)/(\d+)")]
    private static partial Regex EmojiName();
}
