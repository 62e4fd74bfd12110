namespace Kestrane.ContentBuilder;

/// <summary>Packs a file of the content folder as it is, or a folder with all that lies in it.</summary>
static class Files
{
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var source = Path.Combine(workshop.ContentFolder, line.Source);
        if (File.Exists(source))
            return [new(line.Name + Path.GetExtension(source), File.ReadAllBytes(source))];
        if (!Directory.Exists(source))
            throw line.Error($"There is no '{line.Source}' in the content folder.");
        return Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories)
            .Select(file => new Asset($"{line.Name}/{Path.GetRelativePath(source, file).Replace('\\', '/')}", File.ReadAllBytes(file)));
    }
}
