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
    return GameWindow.Run(options.Game, options.Window with { Icon = new AppIcon() }, () => Open(options.Scene));
}
catch (Exception e) when (e is UsageException or WindowException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}

static void Open(string? scene)
{
    try
    {
        GameStart.Open(scene);
    }
    catch (ArgumentException)
    {
        throw new UsageException($"There is no scene named '{scene}'.");
    }
}
