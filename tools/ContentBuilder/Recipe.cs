using System.Text.RegularExpressions;

namespace Kestrane.ContentBuilder;

/// <summary>What is wrong with a recipe, and where, in the form that build tools and editors understand.</summary>
public sealed class RecipeException(string place, string message) : Exception($"{place}: error : {message}");

/// <summary>A line of a recipe: an asset's name and what it is made of.</summary>
/// <param name="Section">The heading that it stands below; it says how the asset is made.</param>
/// <param name="Name">The asset's path in the bundle, without ending.</param>
/// <param name="Source">What it is made of.</param>
/// <param name="Size">The number behind the source, or 0.</param>
/// <param name="Place">File and line, for messages.</param>
public sealed record RecipeLine(string Section, string Name, string Source, int Size, string Place)
{
    /// <summary>The folder of its recipe, which sources are named from.</summary>
    public string Folder { get; init; } = "";

    public RecipeException Error(string message) => new(Place, message);
}

/// <summary>
/// Reads recipes. Below a heading in brackets, which says how they are made, stand the assets, a line each: name, source and
/// perhaps a size. What follows a # is for people.
/// </summary>
public static partial class Recipe
{
    /// <summary>The lines of each bundle. Recipes of the same name, in different folders, make one bundle.</summary>
    public static Dictionary<string, RecipeLine[]> Merge(IEnumerable<string> paths) =>
        paths.SelectMany(ReadAll).GroupBy(bundle => bundle.Name, bundle => bundle.Lines)
        .ToDictionary(bundle => bundle.Key, bundle =>
        {
            var (lines, places) = (bundle.SelectMany(lines => lines).ToArray(), new Places(StringComparer.OrdinalIgnoreCase));
            foreach (var line in lines)
                places.Claim(line.Name, line.Place);
            return lines;
        });

    /// <summary>The bundles of a file: "pack_{1-9}.recipe" makes nine, and "{n}" in its lines stands for the number.</summary>
    static IEnumerable<(string Name, IEnumerable<RecipeLine> Lines)> ReadAll(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        if (Series().Match(name) is not { Success: true, Groups: var ends })
            return [(name, Read(path))];
        return Enumerable.Range(int.Parse(ends[1].Value), int.Parse(ends[2].Value) - int.Parse(ends[1].Value) + 1)
            .Select(number => (Series().Replace(name, $"{number}"),
                Read(path, File.ReadLines(path).Select(line => line.Replace("{n}", $"{number}")))));
    }

    public static IEnumerable<RecipeLine> Read(string path) => Read(path, File.ReadLines(path));

    public static IEnumerable<RecipeLine> Read(string path, IEnumerable<string> lines)
    {
        var section = "";
        foreach (var (index, text) in lines.Index())
        {
            var place = $"{path}({index + 1})";
            var words = text.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [['[', .. var heading, ']']])
            {
                section = heading;
                continue;
            }
            if (words.Length == 0)
                continue;
            var size = 0;
            if (words.Length is < 2 or > 3 || (words.Length == 3 && !int.TryParse(words[2], out size)))
                throw new RecipeException(place, "A line needs a name, a source and, if at all, one number.");
            if (section.Length == 0)
                throw new RecipeException(place, "A heading such as [pictures] must come first.");
            yield return new RecipeLine(section, words[0], words[1], size, place) { Folder = Path.GetDirectoryName(path)! };
        }
    }

    [GeneratedRegex(@"\{(\d+)-(\d+)\}")]
    private static partial Regex Series();
}
