using System.Runtime;
using Kestrane.Desktop;
using Kestrane.Engine.Windowing;
using Kestrane.Game.App;
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Foundation;

try
{
    var options = ProgramOptions.Parse(args);
    if (options.Answer is { } answer)
    {
        Console.WriteLine(answer);
        return 0;
    }
    using var claim = Claim(options.Game.DataFolder);
    CompileAhead(options.Game.DataFolder);
    return GameWindow.Run(options.Game, options.Window with { Icon = new AppIcon() }, () => Open(options));
}
catch (Exception e) when (e is UsageException or WindowException or BrokenContentException)
{
    Console.Error.WriteLine(e.Message);
    if (args.Length == 0 && Console.IsErrorRedirected) // Started from its icon: nobody reads the console.
        GameWindow.ShowMessage("Kestrane", e.Message);
    return 2;
}

static void Open(ProgramOptions options)
{
    if (options.CloudFolder is { } cloud)
        CloudSaveOptions.UseCloudFolder(cloud);
    try
    {
        GameStart.Open(options.Scene, options.HasConsole);
    }
    catch (ArgumentException)
    {
        throw new UsageException($"There is no scene named '{options.Scene}'.");
    }
}

// The runtime notes which code a start needed, and the next time compiles it on another core before it is called.
static void CompileAhead(string folder)
{
    ProfileOptimization.SetProfileRoot(folder);
    ProfileOptimization.StartProfile("start.profile");
}

// Two games that keep their data in one folder would write over each other's progress.
static FileStream? Claim(string folder)
{
    var mark = Path.Combine(folder, "in-use");
    try
    {
        Directory.CreateDirectory(folder);
        return File.Create(mark, 1, FileOptions.DeleteOnClose);
    }
    catch (IOException) when (File.Exists(mark))
    {
        throw new UsageException("Kestrane is open already. A second one needs a folder of its own: --data FOLDER");
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException)
    {
        Console.Error.WriteLine(
            $"Nothing that you do in the game will be kept, because its data folder cannot be written: {e.Message}");
        return null;
    }
}
