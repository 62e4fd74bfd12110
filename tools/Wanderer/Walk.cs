/*
 * Plays one random walk through the game and reports what breaks. Take starts a stage and repeats
 * Step, which does one weighted random action, lets some time pass and then runs the checks.
 * Actions go through Do, which remembers their names, and problems go through Report into the
 * Findings that the parallel walks share. The fields carry what later checks compare with: errors
 * already seen, the level reached and the order in which windows opened.
 */
using System.Numerics;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Wanderer;

/// <summary>
/// One player who does whatever can be done, from a level, a day, a language and an interface that the seed chooses.
/// </summary>
sealed class Walk(int seed, Findings findings)
{
    /// <summary>
    /// Texts are checked at steps 25, 75, 125 and so on, the way to a level at 99, 199 and so on,
    /// so the two slow checks do not meet in one step.
    /// </summary>
    const int StepsToCheck = 50;

    static readonly int[] levels = [0, 4, 12, 19, 26, 31, 36, 36, 48, 120, 498];
    static readonly (int Width, int Height)[] windows = [(412, 960), (540, 960), (720, 960), (1280, 720)];

    /// <summary>
    /// Choices are drawn from this one sequence, so an added or moved draw changes what a seed
    /// plays.
    /// </summary>
    readonly Random random = new(seed);
    readonly Queue<string> lastSteps = [];
    readonly List<QVModal> opened = [];
    Stage stage = null!;
    int step;
    int knownErrors;
    int reached;

    static List<QVWindow> Windows => [.. QVModal.OpenModals.OfType<QVWindow>().Where(window => window.IsShowing)];

    public void Take(int steps)
    {
        using (stage = Start())
        {
            // Inside the using, so that the stage still exists when Report saves its picture. An
            // exception ends the walk.
            try
            {
                for (; step < steps; step++)
                    Step();
            }
            catch (Exception e)
            {
                Report($"Crash: {e}");
            }
        }
    }

    Stage Start()
    {
        var (level, isClassic) = (Pick(levels), seed % 5 == 0);
        var started = StartStage.Open(isClassic ? "\"Update2026V1\": 0" : "", prepare: () =>
        {
            if (!Preferences.Has("unlocked_level"))
                Prefs.UnlockedLevel = level;
        }, options: options => options with { Development = false });
        started.Expect(""); // Errors are findings, and end no walk.
        started.FrameSeconds = 1 / 20.0;
        started.Clock.SetDate(new DateTimeOffset(2026, 6, 1, 0, 0, 0, TimeSpan.Zero).AddHours(random.Next(365 * 24)));
        return started.UntilStage(LoadingStage.EndOfStartup).Speak(Pick(LocalizationManager.Languages).LanguageCode);
    }

    void Step()
    {
        // The limits are upper bounds out of 1000 and must ascend: 560 are taps, the next 100 find
        // words, and the last 5 kill the game.
        Action action = random.Next(1000) switch
        {
            < 560 => TapSomething,
            < 660 => FindWords,
            < 720 => () => Do("tap anywhere", () => stage.Tap(AnyPoint())),
            < 780 => () => Do("drag", () =>
                stage.Drag(stage.Pressables is { Count: > 0 } all ? stage.PointOf(Pick(all)) : AnyPoint(), AnyPoint())),
            < 870 => Escape,
            < 940 => () => Do("wait", () => stage.Seconds(random.Next(1, 6))),
            < 960 => Resize,
            < 970 => Minimise,
            < 985 => MoveClock,
            < 990 => () => Do("language", () => stage.Speak(Pick(LocalizationManager.Languages).LanguageCode)),
            < 995 => () => Begin("restart", () => stage.Restart()),
            _ => Kill,
        };
        action();
        stage.Seconds(Pick([0, 0.1, 0.4, 0.4, 1]));
        // Quitting is allowed, but the checks below need a running game.
        if (stage.Game.HasQuit)
            Begin("start after quitting", () => stage.Restart());
        CheckLog();
        CheckProgress();
        CheckOrderOfWindows();
        if (step % StepsToCheck == StepsToCheck / 2)
            CheckTexts();
        if (step % (2 * StepsToCheck) == 2 * StepsToCheck - 1)
            CheckWayToLevel();
    }

    void TapSomething()
    {
        if (stage.Pressables is not { Count: > 0 } all)
            return;
        var (node, isDouble) = (Pick(all), random.Next(8) == 0);
        var point = stage.PointOf(node);
        Do($"tap{(isDouble ? " twice" : "")} {node}", () => _ = isDouble ? stage.Tap(point).Tap(point) : stage.Tap(point));
    }

    void FindWords()
    {
        if (!MainController.Available || !MainController.Instance.IsPlaying)
        {
            TapSomething();
            return;
        }
        // ToList fixes the words before tracing, which changes what is incomplete. The test before
        // each word is needed because an earlier one may have ended the level.
        var answers = WordRegion.Instance.GetIncompleteWords().Select(line => line.Answer).Take(Pick([1, 3, 99, 99])).ToList();
        Do($"trace {answers.Count} words", () => answers.ForEach(word =>
        {
            if (MainController.Available && MainController.Instance.IsPlaying
                && WordRegion.Instance.Lines.Any(line => line.Answer == word))
                stage.Trace(word);
        }));
    }

    void Escape()
    {
        // Taken before the key is pressed, since Windows looks anew at each call. With A, B and C
        // open, C may close, but not A or B.
        var below = Windows.SkipLast(1).ToList();
        Do("escape", () => stage.Press(Key.Escape));
        if (below.Find(window => !window.IsShowing) is { } closed)
            Report($"Escape has closed {closed.GetType().Name}, which was not on top");
    }

    void Resize()
    {
        var (width, height) = Pick(windows);
        Do($"resize to {width} x {height}", () => stage.Resize(width, height));
    }

    void Minimise() =>
        Do("minimise", () =>
        {
            stage.Game.Focus(false);
            stage.Game.Pause(true);
            stage.Clock.Advance(TimeSpan.FromMinutes(random.Next(90)));
            stage.Game.Pause(false);
            stage.Game.Focus(true);
        });

    void MoveClock()
    {
        var hours = Pick([1, 5, 13, 24, 24, 72, 24 * 15, -1, -24, -24 * 20]);
        Do($"move the clock by {hours} h", () => stage.Clock.SetDate(stage.Clock.GetUtcNow().AddHours(hours)));
    }

    // The last moments before a crash may be lost, so only what is older has to be there afterwards.
    void Kill()
    {
        // With 3 seconds of waiting, the level known before must survive: 12 followed by 11 is
        // then reported by CheckProgress. Without waiting, whatever was saved becomes the new
        // measure.
        var (before, seconds) = (reached, Pick([0, 3]));
        stage.Seconds(seconds);
        Begin("kill", () => stage.Kill());
        reached = seconds > 0 ? before : Prefs.UnlockedLevel;
    }

    void Begin(string name, Action start) =>
        Do(name, () =>
        {
            start();
            stage.UntilStage(LoadingStage.EndOfStartup);
        });

    void CheckLog()
    {
        var errors = stage.Host.Log.Where(line => line.Level == LogLevel.Error).ToList();
        // The log keeps old lines, so those counted before are skipped. Findings compares first
        // lines, so the stack does not split one error into several kinds.
        foreach (var line in errors.Skip(knownErrors))
            Report($"Error line: {line.Message}\n{string.Join('\n', line.Stack.Split('\n').Take(6))}".TrimEnd());
        knownErrors = errors.Count;
    }

    void CheckProgress()
    {
        if (Prefs.UnlockedLevel < reached)
            Report($"Progress went back from level {reached} to {Prefs.UnlockedLevel}");
        if (CurrencyController.GetBalance() < 0)
            Report("The coins are below 0");
        // Also set after a setback, so that it is reported once and not at each later step.
        reached = Prefs.UnlockedLevel;
    }

    void CheckOrderOfWindows()
    {
        var now = Windows;
        // Keeps modals in the order they opened, hidden ones too, until they are destroyed.
        // Intersect keeps that order: after A, then B, finding B below A is a fault, and A is
        // named. With no window showing both sides are empty and equal, so now[^1] has an element.
        opened.AddRange([.. QVModal.OpenModals.Except(opened)]);
        opened.RemoveAll(window => window.IsDestroyed);
        if (!now.SequenceEqual(opened.Intersect(now)))
            Report($"{now[^1].GetType().Name} has come back above a window that was opened after it");
    }

    // What flies over a text is gone at the second look.
    void CheckTexts()
    {
        string[] Look() => [.. TextReport.Tight(), .. TextReport.Overlapping(), .. Reading.UnknownTexts()];
        stage.Seconds(1);
        var first = Look();
        if (first.Length == 0)
            return;
        stage.Seconds(4.3);
        // Reports what both looks have found, 4.3 seconds apart.
        foreach (var fault in first.Intersect(Look()).Where(fault => !WaitsBelowAd(fault)))
            Report($"Text: {fault}");

        // Any other message has left by now.
        static bool WaitsBelowAd(string fault) => BackKey.AreWindowsCovered && fault.StartsWith("Toasts/");
    }

    void CheckWayToLevel()
    {
        // Tries for up to 150 rounds of a second. Two rounds in three tap Play if it is there;
        // otherwise the first presses Escape and the second taps at random. The third taps at
        // random even beside Play, in case Play leads nowhere.
        for (var attempt = 0; attempt < 150; attempt++)
        {
            if (stage.Game.HasQuit)
                Begin("start after quitting", () => stage.Restart());
            if (MainController.Available && MainController.Instance.IsPlaying)
                return;
            if (stage.Pressables.FirstOrDefault(node => node.Name == "Play") is { } play && attempt % 3 != 2)
                Do("play", () => stage.Tap(play));
            else if (attempt % 3 == 0)
                Do("escape", () => stage.Press(Key.Escape));
            else
                TapSomething();
            stage.Seconds(1);
        }
        Report($"No level can be reached from: {string.Join(" | ", stage.Texts)}");
    }

    void Do(string name, Action action)
    {
        // Noted before it runs, so that the report of a crash names the step that caused it. The
        // last six are kept.
        lastSteps.Enqueue(name);
        if (lastSteps.Count > 6)
            lastSteps.Dequeue();
        action();
    }

    void Report(string what)
    {
        var picture = $"artifacts/wanderer/{seed}-{step}.png";
        // The picture is saved for the first finding of its kind; repeats just raise the count.
        if (findings.Add(what, $"seed {seed}, step {step}, {picture}, after: {string.Join("; ", lastSteps)}"))
            Log.Guard("[Wanderer]", () => stage.Save(picture));
    }

    Vector2 AnyPoint() => new(random.Next(stage.Host.PixelSize.Width), random.Next(stage.Host.PixelSize.Height));

    /// <summary>
    /// The list must not be empty, so callers test Pressables first.
    /// </summary>
    T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
