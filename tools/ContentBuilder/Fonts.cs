namespace Kestrane.ContentBuilder;

/// <summary>Takes fonts from the packages; without them the game uses those of the machine.</summary>
static class Fonts
{
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        if (workshop.Packages.Find(line.Source) is not { } file)
            return [];
        return File.Exists(file)
            ? [new(line.Name + Path.GetExtension(file), File.ReadAllBytes(file))]
            : throw line.Error($"No package has '{line.Source}'.");
    }
}
