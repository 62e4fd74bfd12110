using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>The fonts installed on the system: the last fallback for letters that the content lacks.</summary>
static class SystemFonts
{
    static readonly string[] unusualStyles = ["Mono", "Serif", "Condensed", "Italic", "Oblique", "Light", "Thin"];

    /// <summary>A typeface that has this character, a regular one if possible; null when no installed font has it.</summary>
    public static SKTypeface? With(int character, bool bold)
    {
        var style = bold ? SKFontStyle.Bold : SKFontStyle.Normal;
        return SKFontManager.Default.MatchCharacter(null, style, null, character) ?? Search(character, bold);
    }

    // On Linux the drawing library comes without the system's font index.
    static SKTypeface? Search(int character, bool bold)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", $"{home}/.local/share/fonts", $"{home}/.fonts"];
        var files = folders
            .Where(Directory.Exists)
            .SelectMany(folder =>
                Directory.EnumerateFiles(folder, "*.?t?", new EnumerationOptions { RecurseSubdirectories = true }))
            .OrderBy(file => StylePenalty(Path.GetFileName(file), bold))
            .ThenBy(file => file, StringComparer.Ordinal);
        foreach (var file in files)
        {
            if (SKTypeface.FromFile(file) is not { } typeface)
                continue;
            using var font = typeface.ToFont();
            if (font.ContainsGlyph(character))
                return typeface;
            typeface.Dispose();
        }
        return null;
    }

    static int StylePenalty(string name, bool bold) =>
        unusualStyles.Count(name.Contains) * 4 + (name.Contains("Sans") ? 0 : 2) + (name.Contains("Bold") == bold ? 0 : 1);
}
