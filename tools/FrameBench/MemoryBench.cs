using Kestrane.Game.Core.Manager;
using Kestrane.Game.Testing.Screens;
using Kestrane.Game.WordGame;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>How much memory the program holds while one game draws screen after screen.</summary>
static class MemoryBench
{
    /// <summary>Takes the step to every screen. Where that needs another player or another day, it fails and the line says so.</summary>
    public static void Run(IEnumerable<GameScreen> screens, SKSizeI size)
    {
        using var stage = StoryStage.AtHome(stars: 60, tasksDone: 12, level: 61).Resize(size.Width, size.Height);
        using var meter = stage.Meter = new(size);
        stage.Clock.SetDate(JigsawStage.Friday);
        Console.WriteLine($"{"",-50}{"resident",10}{"decoded",10}{"painted",10}{"objects",10}");
        foreach (var screen in screens)
        {
            var isShown = (!IsInStory(screen) && TryVisit(screen, stage, atHome: false)) || TryVisit(screen, stage, atHome: true);
            Report(isShown ? screen.Name : $"{screen.Name} (not reached)", stage);
            meter.Reset();
        }
        Enter(stage, atHome: true);
        Report("At home again", stage.Seconds(10));
    }

    static bool IsInStory(GameScreen screen) => screen.Name.Split(':')[0] is "Room" or "Episode";

    static void Report(string moment, Stage stage)
    {
        long[] bytes = [Environment.WorkingSet, stage.DecodedBytes, stage.PaintedBytes, GC.GetGCMemoryInfo().TotalCommittedBytes];
        Console.WriteLine($"{moment,-50}{string.Concat(bytes.Select(each => $"{each / 1e6,7:0} MB"))}");
    }

    static bool TryVisit(GameScreen screen, Stage stage, bool atHome)
    {
        try
        {
            Enter(stage, atHome);
            if (IsInStory(screen))
                stage.EnterStory().SkipEpisodes();
            var before = stage.Texts;
            screen.Open(stage);
            return !stage.Seconds(screen.Seconds).Texts.SequenceEqual(before);
        }
        catch (Exception)
        {
            return false;
        }
    }

    // The back key leaves most screens; a new scene ends the rest.
    static void Enter(Stage stage, bool atHome)
    {
        for (var tries = 0; tries < 4 && Find.First<QVWindow>() is not null; tries++)
            stage.Press(Key.Escape).Seconds(0.5);
        foreach (var window in Find.All<QVWindow>().Concat<Component>(Find.All<LoadingScreen>()).ToList())
            window.Node.Destroy();
        MainController.SkipHomeScreenOnLoad = !atHome;
        Scenes.Load(SceneNames.Game);
        stage.Seconds(1);
    }
}
