/*
 * Holds named text styles read from a JSON resource, and applies them to labels. Callers check
 * Available before using Instance, which throws when the catalogue has no styles; Apply then looks
 * the style up by name and changes only what it overrides.
 */
using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.Writing;

/// <summary>The catalogue of named text styles, loaded from the content. The game uses the builders in <c>Texts</c>.</summary>
public sealed record FontConsistenator
{
    public const string ResourcesPath = "Texts/FontConsistenator";

    /// <summary>
    /// JSON that reads as null gives an empty catalogue, so Available is false.
    /// </summary>
    static readonly PerGame<FontConsistenator> catalogue = new(
        () => Json.Read<FontConsistenator>(Resources.Text(ResourcesPath)) ?? new());

    public string fallbackFontAsset = "";
    public FontStyleEntry[] styles = [];

    public static bool Available => catalogue.Value.styles.Length > 0;

    public static FontConsistenator Instance =>
        Available
            ? catalogue.Value
            : throw new InvalidOperationException($"There is no catalogue of font styles at '{ResourcesPath}'.");

    public FontStyleEntry? GetStyle(string styleName) => Array.Find(styles, style => style.name == styleName);

    public string[] GetStyleNames() => [.. styles.Select(style => style.name)];

    /// <summary>Applies a style; an unknown style applies only the fallback font.</summary>
    public void Apply(Label text, string styleName)
    {
        // A blank entry stands in for an unknown name; it overrides nothing, which leaves just the
        // fallback font.
        var style = GetStyle(styleName) ?? new();
        if (style.fontAsset != "" || fallbackFontAsset != "")
            text.Face = FaceOf(style.fontAsset == "" ? fallbackFontAsset : style.fontAsset);
        if (style.overrideColor)
            text.Color = SKColor.Parse(style.color);
        // Equal sizes leave the text no range to shrink in.
        if (style.overrideFontSize)
            text.FontSize = text.MinSize = style.fontSize;
        // Comes after the fixed size, so the range wins when both are set.
        if (style.overrideAutoSizeRange)
            (text.FontSize, text.MinSize) = (style.maxFontSize, style.minFontSize);
    }

    /// <summary>
    /// Only a name with exactly one hyphen is split into family and weight; others are passed on
    /// whole.
    /// </summary>
    static Face FaceOf(string font) => font.Split('-') is [var family, var weight] ? new(family, weight) : new(font);
}
