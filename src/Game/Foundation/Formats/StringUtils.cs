using System.Text;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>String conversions for URLs and identifiers.</summary>
public static class StringUtils
{
    /// <summary>Escapes a string for a URL query or a mailto link.</summary>
    public static string EscapeUrl(this string text) =>
        string.Concat(Encoding.UTF8.GetBytes(text).Select(letter =>
            char.IsAsciiLetterOrDigit((char)letter) || "-._~()*".Contains((char)letter) ? $"{(char)letter}" : $"%{letter:x2}"));
}
