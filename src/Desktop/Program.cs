using Kestrane.Desktop;
using Kestrane.Engine.Windowing;
using Kestrane.Game;

try
{
    var options = ProgramOptions.Parse(args);
    if (options.Answer is { } answer)
    {
        Console.WriteLine(answer);
        return 0;
    }
    WarnIfNothingIsKept(options.Game.DataFolder);
    return GameWindow.Run(options.Game, options.Window with { Icon = new AppIcon() }, () => Open(options));
}
catch (Exception e) when (e is UsageException or WindowException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}

static void Open(ProgramOptions options)
{
    try
    {
        GameStart.Open(options.Scene, options.HasConsole);
    }
    catch (ArgumentException)
    {
        throw new UsageException($"There is no scene named '{options.Scene}'.");
    }
}

static void WarnIfNothingIsKept(string folder)
{
    try
    {
        Directory.CreateDirectory(folder);
        using var probe = File.Create(Path.Combine(folder, "probe"), 1, FileOptions.DeleteOnClose);
        probe.WriteByte(1);
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException)
    {
        Console.Error.WriteLine($"Nothing that you do in the game will be kept, because its data folder cannot be written: {e.Message}");
    }
}
