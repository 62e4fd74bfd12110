using System.Text.RegularExpressions;

namespace Kestrane.Painters.Cast;

/// <summary>
/// The outlines of head, hair and beards, read from the ToonHead package. They lie in a square of 768 units. Without the package
/// everybody has a plain round head, so that a build without network still has a cast.
/// </summary>
sealed partial class HeadOutlines(string? packages)
{
    public const double Middle = 384;

    const string PlainHead = "M204 400a180 205 0 1 0 360 0a180 205 0 1 0-360 0Z";
    const string PlainHair = "M200 380Q190 160 384 160Q578 160 568 380Q500 250 384 260Q268 250 200 380Z";

    public string Head => Read("head", "head")?[0] ?? PlainHead;

    /// <summary>The layers of a hairstyle; the last one is its whole shape.</summary>
    public string[] Hair(string style) => Read("hair", style) ?? [PlainHair];

    /// <summary>Hair that hangs behind the head, and then its shaded inside.</summary>
    public string[] LongHair(string? style) => style is null ? [] : Read("rearHair", style) ?? [];

    public string Beard(string style) => Read("beard", style)?[0] ?? "";

    string[]? Read(string part, string style)
    {
        var file = Path.Combine(packages ?? "", "@dicebear", "toon-head", "lib", "components", part + ".js");
        if (packages is null || !File.Exists(file))
            return null;
        var line = File.ReadLines(file)
            .FirstOrDefault(line => line.TrimStart().StartsWith($"'{style}':", StringComparison.Ordinal))
            ?? throw new OrderException($"The ToonHead package has no {part} '{style}'.");
        return [.. PathData().Matches(line).Select(path => path.Groups[1].Value)];
    }

    [GeneratedRegex(" d=\"([^\"]*)\"")]
    private static partial Regex PathData();
}
