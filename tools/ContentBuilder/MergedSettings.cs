using System.Text;
using System.Text.Json;

namespace Kestrane.ContentBuilder;

/// <summary>Makes one JSON object of the members of all files of one name, wherever in the content they lie.</summary>
public static class MergedSettings
{
    /// <summary>The members stay as they are written, for the testers who read them.</summary>
    public static string Merge(IEnumerable<string> files)
    {
        var (places, members) = (new Places(), new List<string>());
        foreach (var file in files)
        {
            foreach (var member in Load(file).EnumerateObject())
            {
                places.Claim(member.Name, file);
                members.Add($"  {member}");
            }
        }
        return $"{{\n{string.Join(",\n", members)}\n}}\n";
    }

    internal static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop) =>
        [new(line.Name + ".json", Encoding.UTF8.GetBytes(Merge(workshop.FindAll(line.Source))))];

    /// <summary>Reads a JSON file; a slip in it is reported with its place.</summary>
    internal static JsonElement Load(string file)
    {
        try
        {
            return JsonElement.Parse(File.ReadAllBytes(file));
        }
        catch (JsonException e)
        {
            throw new RecipeException($"{file}({e.LineNumber + 1})", e.Message);
        }
    }
}
