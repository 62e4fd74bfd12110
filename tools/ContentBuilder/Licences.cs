using System.Text;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Makes one text of the licences of all packages, and of those that a folder adds for packages without a text.
/// </summary>
static class Licences
{
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var added = Directory.EnumerateFiles(workshop.SourceOf(line))
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), File: file));
        var text = new StringBuilder();
        foreach (var (name, file) in workshop.Packages.LicenceFiles().Concat(added).Order())
            text.Append(name).Append("\n\n").Append(File.ReadAllText(file).Trim()).Append("\n\n\n");
        return [new(line.Name + ".txt", Encoding.UTF8.GetBytes(text.ToString()))];
    }
}
