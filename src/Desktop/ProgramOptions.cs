using Kestrane.Engine.Windowing;
using Kestrane.Game.App.Gallery;
using SkiaSharp;

namespace Kestrane.Desktop;

/// <summary>The parsed command line.</summary>
public sealed record ProgramOptions
{
    const string Help =
        """
        Kestrane, a word puzzle.

          --data FOLDER        keeps everything that the game stores in this folder; a second game needs one of its own
          --cloud FOLDER       mirrors the saves to this folder, which another device can share
          --size WIDTHxHEIGHT  opens a window of this size
          --renderer gl|cpu    draws with OpenGL or with the processor
          --gallery            shows every control and effect by itself
          --scene NAME         opens this scene first
          --link ADDRESS       opens the game as a link to it does
          --console            has the developers' console, which development builds always have
          --frames NUMBER      ends after so many frames
          --screenshot FILE    saves the last of these frames as a PNG picture
          --version            tells the version
          --help               tells this
        """;

#if DEBUG
    const bool IsDevelopment = true;
#else
    const bool IsDevelopment = false;
#endif

    public GameOptions Game { get; init; } = new() { DataFolder = UserFolder, Development = IsDevelopment, Version = Version };

    public WindowOptions Window { get; init; } = new();

    public string? Scene { get; init; }

    public string? CloudFolder { get; init; }

    public bool HasConsole { get; init; }

    /// <summary>What to print instead of playing.</summary>
    public string? Answer { get; init; }

    static string Version => typeof(ProgramOptions).Assembly.GetName().Version!.ToString(2);

    // The option matters for an account in which no program has kept anything yet: without it the answer would be "".
    static string UserFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Kestrane");

    /// <summary>Parses a command line; throws a <see cref="UsageException"/> for an invalid one.</summary>
    public static ProgramOptions Parse(params IEnumerable<string> arguments)
    {
        var options = new ProgramOptions();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var name))
        {
            options = name switch
            {
                "--data" => options with { Game = options.Game with { DataFolder = Folder(Value()) } },
                "--cloud" => options with { CloudFolder = Path.GetFullPath(Value()) },
                "--size" => options with { Window = options.Window with { Size = Size(Value()) } },
                "--renderer" => options with { Window = options.Window with { Renderer = Renderer(Value()) } },
                "--gallery" => options with { Scene = GalleryScene.Name },
                "--scene" => options with { Scene = Value() },
                "--link" => options with { Game = options.Game with { Link = Value() } },
                "--console" => options with { HasConsole = true },
                "--frames" => options with { Window = options.Window with { Frames = Number(Value()) } },
                "--screenshot" => options with { Window = options.Window with { Screenshot = Value() } },
                "--version" => options with { Answer = $"{options.Game.Product} {options.Game.Version}" },
                "--help" => options with { Answer = Help },
                _ => throw new UsageException($"There is no option '{name}'; --help lists those there are."),
            };

            string Value() =>
                rest.TryDequeue(out var value) ? value : throw new UsageException($"{name} needs a value; --help shows which.");
        }
        return options;
    }

    static string Folder(string path) =>
        File.Exists(path) ? throw new UsageException($"--data takes a folder, and '{path}' is a file.") : Path.GetFullPath(path);

    static SKSizeI Size(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, out var w) && int.TryParse(height, out var h)
        && w is >= 100 and <= 8192 && h is >= 100 and <= 8192
            ? new(w, h)
            : throw new UsageException($"--size takes a width and a height from 100 to 8192, such as 540x960, not '{text}'.");

    static RendererKind Renderer(string text) =>
        text switch
        {
            "gl" => RendererKind.OpenGL,
            "cpu" => RendererKind.Processor,
            _ => throw new UsageException($"--renderer takes gl or cpu, not '{text}'."),
        };

    static int Number(string text) =>
        int.TryParse(text, out var number) && number > 0
            ? number
            : throw new UsageException($"--frames takes a number above 0, not '{text}'.");
}
