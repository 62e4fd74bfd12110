using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Testing.Screens;
using Kestrane.Game.WordGame;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>How much memory the program holds while it shows screen after screen in a window.</summary>
static class MemoryBench
{
    /// <summary>
    /// One game visits every screen that its player can reach. The others need another player, day or interface: for each of
    /// them the game begins anew, in the same process and window.
    /// </summary>
    public static void Run(IEnumerable<GameScreen> screens, SKSizeI size)
    {
        using var meter = new FrameMeter(size, inWindow: true) { KeepsFrames = false };
        Console.WriteLine($"{"",-50}{"resident",10}{"decoded",10}{"painted",10}{"objects",10}");
        foreach (var screen in VisitInOneGame(screens, size, meter))
        {
            CollectEndedGame();
            VisitInNewGame(screen, size, meter);
        }
        CollectEndedGame();
        using var stage = StartAtHome(size, meter);
        Report("At home after all screens", stage.Seconds(10));
    }

    static Stage StartAtHome(SKSizeI size, FrameMeter meter)
    {
        var stage = StoryStage.AtHome(stars: 60, tasksDone: 12, level: 61).Resize(size.Width, size.Height);
        stage.Meter = meter;
        stage.Clock.SetDate(JigsawStage.Friday);
        return stage;
    }

    static void VisitInNewGame(GameScreen screen, SKSizeI size, FrameMeter meter)
    {
        using var stage = screen.Start().Resize(size.Width, size.Height);
        stage.Meter = meter;
        screen.Open(stage);
        Report($"{screen.Name} (a new game)", stage.Seconds(screen.Seconds));
    }

    /// <returns>The screens that it did not reach.</returns>
    static List<GameScreen> VisitInOneGame(IEnumerable<GameScreen> screens, SKSizeI size, FrameMeter meter)
    {
        var missed = new List<GameScreen>();
        using var stage = StartAtHome(size, meter);
        foreach (var screen in screens)
        {
            if ((!IsInStory(screen) && TryVisit(screen, stage, atHome: false)) || TryVisit(screen, stage, atHome: true))
                Report(screen.Name, stage);
            else
                missed.Add(screen);
        }
        Enter(stage, atHome: true);
        Report("At home again", stage.Seconds(10));
        return missed;
    }

    // A player's restart would begin with a new process.
    static void CollectEndedGame()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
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
        Scenes.Open(SceneNames.Game);
        stage.Seconds(1);
    }
}
