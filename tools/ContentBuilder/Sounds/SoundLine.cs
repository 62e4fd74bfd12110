using System.Globalization;

namespace Kestrane.ContentBuilder.Sounds;

/// <summary>
/// A line of the sounds folder. Below a name in brackets stand the lines that make it; those above the first name count for
/// all. What follows a # is for people.
/// </summary>
sealed record SoundLine(string Section, string[] Words, string Place)
{
    public static IEnumerable<SoundLine> Read(string path)
    {
        var section = "";
        foreach (var (index, text) in File.ReadLines(path).Index())
        {
            var words = text.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [['[', .. var name, ']']])
                section = name;
            else if (words.Length > 0)
                yield return new SoundLine(section, words, $"{path}({index + 1})");
        }
    }

    public double Number(int word) =>
        double.TryParse(Words[word], CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Error($"'{Words[word]}' is no number.");

    public RecipeException Error(string message) => new(Place, message);
}
