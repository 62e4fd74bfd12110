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
        Tell(answer, Console.Out);
        return 0;
    }
    using var claim = Claim(options.Game.DataFolder);
    return GameWindow.Run(options.Game, options.Window with { Icon = new AppIcon() }, () => Open(options));
}
catch (Exception e) when (e is UsageException or WindowException or BrokenContentException)
{
    Tell(e.Message, Console.Error);
    return 2;
}

// Nobody reads the console when the game was started from its icon, and builds for Windows have none.
void Tell(string text, TextWriter console)
{
    console.WriteLine(text);
    if (Console.IsErrorRedirected && (args.Length == 0 || OperatingSystem.IsWindows()))
        GameWindow.ShowMessage("Kestrane", text);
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

// Two games that keep their data in one folder would write over each other's progress.
static FileStream? Claim(string folder, int tries = 20)
{
    var mark = Path.Combine(folder, "in-use");
    try
    {
        Directory.CreateDirectory(folder);

        // Only this mode notices a mark that is deleted at the same moment.
        return new(mark, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
    }
    catch (IOException) when (tries > 0)
    {
        Thread.Sleep(100); // A game that was just closed is about to let go of it.
        return Claim(folder, tries - 1);
    }
    catch (IOException) when (File.Exists(mark))
    {
        throw new UsageException("Kestrane is open already.");
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException)
    {
        Console.Error.WriteLine(
            $"Nothing that you do in the game will be kept, because its data folder cannot be written: {e.Message}");
        return null;
    }
}
