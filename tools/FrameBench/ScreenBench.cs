using Kestrane.Game.Testing.Screens;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>Measures the game's screens, and saves pictures of them.</summary>
static class ScreenBench
{
    // The stage runs faster than real time, and so ahead of the pictures that other threads decode.
    const int DecodingMilliseconds = 200;

    // Decorations move for twenty seconds after the last input, and then finish their round.
    const int SecondsToRest = 35;

    static readonly (string Name, int Width, int Height)[] shapes =
        [("9x21", 412, 960), ("9x16", 540, 960), ("3x4", 720, 960), ("16x9", 1280, 720)];

    /// <summary>
    /// The slowest frame while a screen opens, the median of its drawn frames, how many are drawn once the player has
    /// left it alone, and the memory of decoded pictures while it is open and ten seconds after the back key.
    /// </summary>
    public static void Measure(IEnumerable<GameScreen> screens, SKSizeI size)
    {
        Console.WriteLine(
            $"{$"{size.Width} x {size.Height}",-40}{"opening",10}{"moving",10}{"drawn at rest",15}{"open",10}{"left",10}");
        WarmUp(size);
        foreach (var screen in screens)
        {
            using var stage = screen.Start().Resize(size.Width, size.Height);
            using var meter = stage.Meter = new(size);
            stage.Frames(30);
            meter.Reset();
            screen.Open(stage);
            stage.Seconds(screen.Seconds);
            var slowest = meter.Frames.Max(frame => frame.Milliseconds);
            var moving = meter.Frames.Where(frame => frame.IsDrawn).Select(frame => frame.Milliseconds).Order().ToArray();
            var open = stage.DecodedBytes / 1e6;
            var drawn = ShareDrawnAtRest(stage, meter);
            var left = stage.Press(Key.Escape).Seconds(10).DecodedBytes / 1e6;
            Console.WriteLine(
                $"{screen.Name,-40}{slowest,7:0} ms{moving.ElementAtOrDefault(moving.Length / 2),7:0.0} ms{drawn,15:P0}"
                + $"{open,7:0} MB{left,7:0} MB");
        }
    }

    public static void SavePictures(IEnumerable<GameScreen> screens, string folder) =>
        Parallel.ForEach(screens, new() { MaxDegreeOfParallelism = 4 }, screen =>
        {
            var name = string.Concat(
                screen.Name.Replace(": ", "-").Select(letter => char.IsLetterOrDigit(letter) ? letter : '-'));
            foreach (var (shape, width, height) in shapes)
            {
                using var stage = screen.Start().Resize(width, height).FinishTurning();
                screen.Open(stage);
                stage.Seconds(screen.Seconds);
                Find.Named("Open console")?.Hide();
                Thread.Sleep(DecodingMilliseconds);
                stage.Frames().Save(Path.Combine(folder, $"{name}.{shape}.png"));
            }
        });

    // Countdowns go on: each draws once a second.
    static double ShareDrawnAtRest(Stage stage, FrameMeter meter)
    {
        stage.Meter = null;
        stage.Seconds(SecondsToRest).Meter = meter;
        stage.Frames(10);
        meter.Reset();
        stage.Seconds(2).Meter = null;
        return meter.Frames.Average(frame => frame.IsDrawn ? 1.0 : 0);
    }

    // The first screen of the list would else pay for code that every player has run on the way to any screen.
    static void WarmUp(SKSizeI size)
    {
        using var stage = WordStage.Start(level: 1, atHome: true).Resize(size.Width, size.Height);
        using var meter = stage.Meter = new(size);
        stage.Seconds(1).Tap("Level 2").Seconds(1);
    }
}
