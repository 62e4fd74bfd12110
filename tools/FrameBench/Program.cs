/*
 * Chooses a bench by the first argument and takes the rest as parts of screen names. It exits with
 * 2 for a wrong option or when no screen matches, else with 0.
 */
using Kestrane.FrameBench;
using Kestrane.Game.Testing.Screens;

switch (args)
{
    case ["--engine"]:
        EngineBench.Run();
        break;
    case ["--pictures", var folder, .. var names]:
        ScreenBench.SavePictures(Choose(names), folder);
        break;
    case ["--memory", .. var names]:
        MemoryBench.Run(Choose(names), new(540, 960));
        break;
    case ["--large", .. var names]:
        ScreenBench.Measure(Choose(names), new(1080, 1920));
        break;
    // Must stay below the known options: it catches whatever else starts with a dash, also
    // "--pictures" without a folder.
    case [['-', ..], ..]:
        Console.Error.WriteLine("usage: FrameBench [--large | --memory | --pictures FOLDER] [PART-OF-NAME ...] | --engine");
        return 2;
    default:
        ScreenBench.Measure(Choose(args), new(540, 960));
        break;
}
return 0;

static GameScreen[] Choose(string[] names)
{
    // No names choose every screen; otherwise one matching part is enough.
    GameScreen[] chosen = [.. GameScreen.All.Where(screen =>
        names.Length == 0 || names.Any(name => screen.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))];
    if (chosen is not [])
        return chosen;
    Console.Error.WriteLine($"No screen's name contains '{string.Join("' or '", names)}'.");
    Environment.Exit(2);
    return [];
}
