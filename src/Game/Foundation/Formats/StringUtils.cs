using System.Globalization;
using System.Text;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>String conversions for URLs and identifiers.</summary>
public static class StringUtils
{
    // The runtime has no tables of its own that take a letter and its mark apart.
    const string Marked = "ÀÁÂÃÄÅÇÈÉÊËÌÍÎÏÑÒÓÔÕÖÙÚÛÜÝŸàáâãäåçèéêëìíîïñòóôõöùúûüýÿ";
    const string Plain = "AAAAAACEEEEIIIINOOOOOUUUUYYaaaaaaceeeeiiiinooooouuuuyy";

    /// <summary>Escapes a string for a URL query or a mailto link.</summary>
    public static string EscapeUrl(this string text) =>
        string.Concat(Encoding.UTF8.GetBytes(text).Select(letter =>
            char.IsAsciiLetterOrDigit((char)letter) || "-._~()*".Contains((char)letter) ? $"{(char)letter}" : $"%{letter:x2}"));

    /// <summary>Drops accents and other marks.</summary>
    public static string RemoveDiacritics(this string text) =>
        string.Concat(
            from letter in text
            where CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark
            select Marked.IndexOf(letter) is >= 0 and var place ? Plain[place] : letter);
}
