/*
 * Tests how the content builder reads recipes and merges the files of several features, and above
 * all which file and line its refusals name. The first test reads recipe lines from memory; the
 * others write small files to a temporary folder, merge them and delete the folder at the end.
 * Errors arrive as RecipeException, whose message carries the path and, where it is known, the
 * line.
 */
using System.Text.Json.Nodes;
using Kestrane.ContentBuilder;

namespace Kestrane.Engine.Tests.Content;

public class RecipeTests
{
    [Theory]
    [InlineData("[pictures]\nIcons/Coin coin 512 # large\n\nIcons/Gem gem", "Icons/Coin: coin 512, Icons/Gem: gem 0")]
    [InlineData("Icons/Coin coin", "resources.recipe(1): error : A heading such as [pictures] must come first.")]
    [InlineData(
        "[pictures]\nIcons/Coin", "resources.recipe(2): error : A line needs a name, a source and, if at all, one number.")]
    [InlineData(
        "[pictures]\nA coin large", "resources.recipe(2): error : A line needs a name, a source and, if at all, one number.")]
    public void A_malformed_recipe_is_reported_with_its_line(string text, string outcome)
    {
        // Turns a result and a refusal alike into text, so that one comparison serves all cases.
        string Read()
        {
            try
            {
                var lines = Recipe.Read("resources.recipe", text.Split('\n'));
                return string.Join(", ", lines.Select(line => $"{line.Name}: {line.Source} {line.Size}"));
            }
            catch (RecipeException e)
            {
                return e.Message;
            }
        }

        Assert.Equal(outcome, Read());
    }

    [Fact]
    public void The_rest_of_a_row_that_was_deleted_by_half_is_refused_with_its_line()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var (languages, texts) = (Path.Combine(folder, "languages.xml"), Path.Combine(folder, "strings.xml"));
        File.WriteAllText(languages, "<languages><EN /><DE /></languages>");
        // Without its beginning, the rest of the second row is still well-formed XML, namely plain
        // text between elements. The XML reader lets it pass, so the merge itself must refuse it.
        File.WriteAllText(texts, "<strings>\n  <string name=\"Yes\" DE=\"Ja\" />\n    DE=\"Nein\" />\n</strings>");

        var refusal = Assert.Throws<RecipeException>(() => Languages.Merge(languages, [texts])).Message;

        Assert.Equal($"{texts}(3): error : There is text outside of a row.", refusal);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// In a recipe "coin" repeats "Coin", so case does not tell names apart there.
    /// </summary>
    [Theory]
    [InlineData("resources.recipe", "[pictures]\n{0} coin", "Coin", "coin")]
    [InlineData("strings.xml", """<strings><string name="{0}" DE="Ja" /></strings>""", "Yes", "Yes")]
    [InlineData("remote-configuration.json", """{ "{0}": 1 }""", "price", "price")]
    public void The_files_of_all_features_are_merged_and_a_name_that_comes_twice_is_refused_with_both(
        string file, string pattern, string name, string again)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "languages.xml"), "<languages><EN /><DE /></languages>");
        string[] files = [Write("shop", name), Write("cup", "Other"), Write("bank", again)];

        Assert.Equal([name, "Other"], Merge(files[..2]));
        var refusal = Assert.Throws<RecipeException>(() => Merge(files)).Message;
        // The message starts with the later file and then names the one that had the name first.
        Assert.StartsWith(files[2], refusal);
        Assert.Contains($"'{again}' is there already, in {files[0]}", refusal);
        Directory.Delete(folder, recursive: true);

        string Write(string feature, string entry)
        {
            var path = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, feature)).FullName, file);
            // Replace is used because string.Format would trip over the braces of the JSON
            // pattern.
            File.WriteAllText(path, pattern.Replace("{0}", entry));
            return path;
        }

        // The extension picks the merger, and each result is reduced to its names in order. For
        // the XML files these are read from the German output, where the name is the first
        // attribute.
        IEnumerable<string> Merge(string[] paths) => Path.GetExtension(file) switch
        {
            ".recipe" => Recipe.Merge(paths)["resources"].Select(line => line.Name),
            ".xml" => Languages.Merge(Path.Combine(folder, "languages.xml"), paths)["strings-DE"].Elements()
                .Select(row => row.FirstAttribute!.Value),
            _ => JsonNode.Parse(MergedSettings.Merge(paths))!.AsObject().Select(member => member.Key),
        };
    }
}
