using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Kestrane.Painters.Canvas;

/// <summary>
/// Gradients, clips and filters, each named after its own text. Shapes carry only the name, so they stay plain strings that
/// can be put together in any order, on any thread.
/// </summary>
public static partial class Definitions
{
    static readonly ConcurrentDictionary<string, string> known = new();

    /// <summary>Names an element, such as ("clipPath", "", shape), and returns "#" and the name.</summary>
    public static string Define(string element, string attributes, string content = "")
    {
        var id = "d" + Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(element + attributes + content)), 0, 8);
        known.TryAdd(id, $"""<{element} id="{id}" {attributes}>{content}</{element}>""");
        return "#" + id;
    }

    /// <summary>The elements that some shapes name, and those that these name in turn.</summary>
    internal static string UsedBy(string shapes)
    {
        var (seen, text) = (new HashSet<string>(), new StringBuilder());
        Collect(shapes);
        return text.ToString();

        void Collect(string user)
        {
            foreach (Match name in Reference().Matches(user))
            {
                if (!seen.Add(name.Value) || !known.TryGetValue(name.Value, out var element))
                    continue;
                Collect(element);
                text.Append(element);
            }
        }
    }

    [GeneratedRegex("(?<=#)d[0-9a-f]{16}")]
    private static partial Regex Reference();
}
