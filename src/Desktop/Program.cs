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
