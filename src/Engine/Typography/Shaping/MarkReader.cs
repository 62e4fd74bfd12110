/*
 * Splits a tagged text into plain characters and marks that say which style holds from which
 * character on. One pass over the matches copies the text between them, keeps a list of the open
 * tags and derives each mark from that whole list. Pictures and gaps leave a placeholder
 * character, so that they have a position of their own in the plain text.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>
/// Takes the tags out of a text: &lt;b&gt;, &lt;size=48&gt; (or 120%), &lt;color=#FFD15C&gt;, &lt;voffset=0.3em&gt;,
/// &lt;link="id"&gt;, each with its end, and the single &lt;space=12&gt; and &lt;sprite name="Icons/Coin"&gt;. What is no
/// such tag stays text.
/// </summary>
static partial class MarkReader
{
    /// <summary>Returns the text without its tags, and adds a mark wherever they change something.</summary>
    public static string Read(string text, float fontSize, List<Mark> marks)
    {
        if (!text.Contains('<'))
            return text;
        var plain = new StringBuilder(text.Length);
        var open = new List<(string Name, string Value)>();
        var read = 0;
        foreach (Match tag in Tag().Matches(text))
        {
            plain.Append(text, read, tag.Index - read);
            read = tag.Index + tag.Length;
            var (name, value) = (tag.Groups["name"].Value, tag.Groups["value"].Value);
            var isEnd = tag.Groups["end"].Success;
            // An end closes the latest open tag of its name, even across others: after
            // <b><size=48></b> the size still holds. An end without a beginning stays as text.
            if (isEnd && open.FindLastIndex(each => each.Name == name) is >= 0 and var last)
                open.RemoveAt(last);
            else if (!isEnd && Apply(new(), name, value, fontSize) is not null)
                open.Add((name, value));
            else if (!isEnd && Object(name, value, fontSize) is { } inline)
                Insert(inline);
            else
                plain.Append(tag.Value);
            // Starts count in the plain text: "a<b>b</b>" gives "ab" with marks at 1 and 2.
            // Adjacent tags give marks with the same start, the earlier of which covers nothing.
            marks.Add(Current());
        }
        return plain.Append(text, read, text.Length - read).ToString();

        // Applies the open tags from the oldest on, so the innermost wins. Sizes replace each
        // other and do not multiply.
        Mark Current() =>
            open.Aggregate(new Mark { Start = plain.Length }, (mark, each) =>
                Apply(mark, each.Name, each.Value, fontSize) ?? mark);

        // The mark must precede the placeholder to start at it; the mark that the loop adds
        // afterwards limits it to that one character.
        void Insert(Mark inline)
        {
            marks.Add(Current() with { Sprite = inline.Sprite, Gap = inline.Gap });
            plain.Append(Mark.Placeholder);
        }
    }

    [GeneratedRegex("""<(?<end>/)?(?<name>[a-z]+)(?: name)?(?:="?(?<value>[^">]*)"?)?>""")]
    private static partial Regex Tag();

    /// <summary>
    /// Null means an unknown name or an unusable value, such as a size of zero; a voffset may be
    /// negative.
    /// </summary>
    static Mark? Apply(Mark mark, string name, string value, float fontSize) =>
        name switch
        {
            "b" => mark with { Bold = true },
            "size" when Length(value, fontSize) is > 0 and var size => mark with { Size = size },
            "voffset" when Length(value, fontSize) is { } rise => mark with { Rise = rise },
            "color" when Color(value) is { } color => mark with { Color = color },
            "link" => mark with { Link = value },
            _ => null,
        };

    static Mark? Object(string name, string value, float fontSize) =>
        name switch
        {
            "sprite" => new Mark { Sprite = value },
            "space" when Length(value, fontSize) is { } gap => new Mark { Gap = gap },
            _ => null,
        };

    /// <summary>
    /// At a font size of 40, "48" and "120%" both give 1.2, while "0.3em" gives 0.3.
    /// </summary>
    static float? Length(string value, float fontSize)
    {
        var (number, unit) = value switch
        {
            [.., '%'] => (value[..^1], 100),
            [.., 'e', 'm'] => (value[..^2], 1),
            _ => (value, fontSize),
        };
        return float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var length) ? length / unit : null;
    }

    // Alpha comes last in these tags, but first in the drawing library.
    static SKColor? Color(string value) =>
        value.Length == 9 && SKColor.TryParse("#" + value[7..] + value[1..7], out var color) || SKColor.TryParse(value, out color)
            ? color
            : null;
}
