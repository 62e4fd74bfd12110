using System.Globalization;

namespace Kestrane.Painters.Jigsaw;

/// <summary>The words of one stroke of a scene, sorted by kind: numbers, colours, a name, and an SVG path behind a "|".</summary>
sealed class Stroke(string text)
{
    readonly string[] words = text.Split('|')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public string[] Colours => [.. words.Where(word => word[0] == '#')];

    public string Name => words[0];

    public string Path => text.Split('|')[1].Trim();

    public bool IsFlipped => words.Contains("flip");

    /// <summary>Its one colour, or its colours from top to bottom.</summary>
    public string Fill => Colours is [var only] ? only : Canvas.Colours.Down(Colours);

    /// <summary>Chance that comes out the same in every build.</summary>
    public Random Dice { get; } = new(text.Aggregate(7, (sum, letter) => (sum * 31 + letter) % 1_000_003));

    /// <summary>Its numbers; 0 beyond the last.</summary>
    public double this[int index] =>
        words.Where(word => word[0] is '-' or (>= '0' and <= '9'))
            .Select(word => double.Parse(word, CultureInfo.InvariantCulture))
            .ElementAtOrDefault(index);

    public double Between(double least, double most) => least + (most - least) * Dice.NextDouble();
}
