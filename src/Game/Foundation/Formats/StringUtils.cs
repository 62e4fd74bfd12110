using System.Globalization;
using System.Text;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>Texts for other ears than the player's.</summary>
public static class StringUtils
{
    /// <summary>Escapes a text for the query of an address or for a mail.</summary>
    public static string EscapeUrl(this string text) =>
        string.Concat(Encoding.UTF8.GetBytes(text).Select(letter =>
            char.IsAsciiLetterOrDigit((char)letter) || "-._~()*".Contains((char)letter) ? $"{(char)letter}" : $"%{letter:x2}"));

    /// <summary>Drops accents and other marks.</summary>
    public static string RemoveDiacritics(this string text) =>
        string.Concat(text.Normalize(NormalizationForm.FormD)
                .Where(letter => CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            .Normalize(NormalizationForm.FormC);
}
