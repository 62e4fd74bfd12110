namespace Kestrane.ContentBuilder;

/// <summary>Takes fonts from the packages, or else whatever fits best among the machine's own.</summary>
static class Fonts
{
    static readonly string[] preferred =
        ["NotoSans-Bold", "DejaVuSans-Bold", "LiberationSans-Bold", "Arial Bold", "arialbd", "FreeSansBold", "NotoSans-Regular"];

    static readonly Lazy<string?> ownFont = new(FindOwn);

    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var file = workshop.Packages.Find(line.Source) ?? ownFont.Value;
        if (file is null)
            return [];
        return File.Exists(file)
            ? [new(line.Name + Path.GetExtension(file).ToLowerInvariant(), File.ReadAllBytes(file))]
            : throw line.Error($"No package has the font '{line.Source}'.");
    }

    static string? FindOwn()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
            "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
            Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts"),
        ];
        return folders
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.ttf", SearchOption.AllDirectories))
            .OrderBy(file => (uint)Array.IndexOf(preferred, Path.GetFileNameWithoutExtension(file)))
            .ThenBy(file => file, StringComparer.Ordinal)
            .FirstOrDefault();
    }
}
