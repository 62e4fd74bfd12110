using System.Text;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Makes one text of the licences of all packages and libraries, and of those that a folder adds for whatever brings none. It
/// is also written to a file of its own, which lies beside the program.
/// </summary>
static class Licences
{
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var added = new[] { workshop.SourceOf(line), Path.Combine(AppContext.BaseDirectory, "licences") }
            .SelectMany(Directory.EnumerateFiles)
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), File: file));
        var text = new StringBuilder();
        foreach (var (name, file) in workshop.Packages.LicenceFiles().Concat(added).Order())
            text.Append(name).Append("\n\n").Append(File.ReadAllText(file).ReplaceLineEndings("\n").Trim()).Append("\n\n\n");
        var asset = new Asset(line.Name + ".txt", Encoding.UTF8.GetBytes(text.ToString()));
        workshop.WriteChanged(Path.GetFileName(asset.Path), asset.Content);
        return [asset];
    }
}
