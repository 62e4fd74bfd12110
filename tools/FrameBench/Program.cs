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
    case [['-', ..], ..]:
        Console.Error.WriteLine("usage: FrameBench [--large | --memory | --pictures FOLDER] [PART-OF-NAME ...] | --engine");
        return 2;
    default:
        ScreenBench.Measure(Choose(args), new(540, 960));
        break;
}
return 0;

static IEnumerable<GameScreen> Choose(string[] names) =>
    GameScreen.All.Where(screen =>
        names.Length == 0 || names.Any(name => screen.Name.Contains(name, StringComparison.OrdinalIgnoreCase)));
