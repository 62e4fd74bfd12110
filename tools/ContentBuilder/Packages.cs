using System.ComponentModel;
using System.Diagnostics;

namespace Kestrane.ContentBuilder;

/// <summary>
/// The packages that package-lock.json pins. They are fetched when they are missing; where that fails the build goes on with
/// substitutes.
/// </summary>
public sealed class Packages(string contentFolder)
{
    static readonly EnumerationOptions anywhere = new()
    {
        RecurseSubdirectories = true,
        MatchCasing = MatchCasing.CaseInsensitive,
    };

    readonly string folder = Path.Combine(contentFolder, "node_modules");

    public bool AreComplete { get; private set; }

    /// <summary>Tells one set of packages from another; empty when they could not be had.</summary>
    public string Edition => AreComplete ? File.ReadAllText(Path.Combine(contentFolder, "package-lock.json")) : "";

    /// <summary>Where a file of a package lies, or null when the packages could not be had.</summary>
    public string? Find(string file) => AreComplete ? Path.Combine(folder, file) : null;

    /// <summary>The licence texts that come with the packages.</summary>
    public IEnumerable<(string Package, string File)> LicenceFiles() =>
        AreComplete
            ? new[] { "licen*", "copyright" }.SelectMany(name => Directory.EnumerateFiles(folder, name, anywhere))
                .Where(file => Path.GetExtension(file) is not (".js" or ".ts"))
                .Select(file => (Path.GetRelativePath(folder, Path.GetDirectoryName(file)!), file))
            : [];

    public void Fetch()
    {
        var wanted = File.ReadAllText(Path.Combine(contentFolder, "package-lock.json"));
        var mark = Path.Combine(folder, ".fetched");
        AreComplete = File.Exists(mark) && File.ReadAllText(mark) == wanted;
        if (AreComplete)
            return;
        AreComplete = Install();
        if (AreComplete)
            File.WriteAllText(mark, wanted);
        else
            Console.WriteLine(
                "ContentBuilder : warning : The packages with fonts, pictures and words cannot be fetched; simple ones take "
                + "their place. For the real ones install Node.js, connect to the network and build again.");
    }

    bool Install()
    {
        string[] arguments = ["ci", "--include=dev", "--ignore-scripts", "--silent", "--fetch-retry-mintimeout=1000"];
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo("cmd", ["/c", "npm", .. arguments])
            : new("npm", arguments);
        start.WorkingDirectory = contentFolder;
        try
        {
            using var npm = Process.Start(start)!;
            npm.WaitForExit();
            return npm.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
