namespace Kestrane.ContentBuilder;

/// <summary>Packs a folder of texts, and for each language in it its flag.</summary>
static class Languages
{
    const string MainFile = "strings-";

    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        foreach (var file in Files.Make(line, workshop))
        {
            yield return file;
            var name = Path.GetFileNameWithoutExtension(file.Path);
            if (!name.StartsWith(MainFile))
                continue;
            var code = name[MainFile.Length..];
            var flag = line with { Name = $"Flags/{code}", Source = $"circle-flags/lang-{code.ToLowerInvariant()}", Size = 128 };
            foreach (var picture in Pictures.Make(flag, workshop))
                yield return picture;
        }
    }
}
