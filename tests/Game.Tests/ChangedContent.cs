/*
 * Copies the game's resources.bundle to a temporary folder and replaces the named texts there,
 * leaving the game's own file as it is. Use returns options that point to the copy, which exists
 * only until Dispose.
 */
using System.IO.Compression;

namespace Kestrane.Game.Tests;

/// <summary>A copy of the game's resources in which some texts are others.</summary>
sealed class ChangedContent : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("changed-").FullName;

    public ChangedContent(params (string Name, string Text)[] texts)
    {
        var path = Path.Combine(folder, "resources.bundle");
        File.Copy(Path.Combine(new GameOptions { DataFolder = "" }.ContentFolder, "resources.bundle"), path);
        using var archive = ZipFile.Open(path, ZipArchiveMode.Update);
        foreach (var (name, text) in texts)
        {
            // The name is compared without its extension, so the old entry goes whatever its type;
            // a name that is not there is simply added.
            archive.Entries.FirstOrDefault(entry => Path.ChangeExtension(entry.FullName, null) == name)?.Delete();
            using var writer = new StreamWriter(archive.CreateEntry(name + ".json").Open());
            writer.Write(text);
        }
    }

    public GameOptions Use(GameOptions options) => options with { ContentFolder = folder };

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
