namespace Kestrane.ContentBuilder;

/// <summary>Packs a file as it is, or a folder with all that lies in it.</summary>
static class Files
{
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var source = workshop.SourceOf(line);
        if (File.Exists(source))
            return [new(line.Name + Path.GetExtension(source), File.ReadAllBytes(source))];
        return Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories)
            .Select(file => new Asset(
                $"{line.Name}/{Path.GetRelativePath(source, file).Replace('\\', '/')}", File.ReadAllBytes(file)));
    }
}
