namespace Kestrane.Testing;

/// <summary>
/// Plays tests one after the other in the same game and writes down how they ended. One that fails stops none of the others.
/// </summary>
/// <param name="game">The game that they play.</param>
/// <param name="name">What the run is called in the log and in the name of its results.</param>
/// <param name="folder">Where the results go.</param>
public sealed class TestRun(PlayedGame game, string name, string folder = "Logs")
{
    readonly List<string> results = [];
    int passed;
    int knownErrors;

    /// <summary>The test that is running, or ran last.</summary>
    public string CurrentTest { get; private set; } = "";

    /// <summary>Whether a test is being played.</summary>
    public bool RunningTest { get; private set; }

    /// <summary>How fast the game runs for the tests. What they wait for is counted in real seconds all the same.</summary>
    public float TimeScale
    {
        get;
        set => Time.Scale = field = value;
    } = 1;

    /// <summary>Plays a test, which fails when it throws or the game has logged an error since the last one.</summary>
    public TestRun Play(Action<PlayedGame> test)
    {
        CurrentTest = test.Method.Name.Replace('_', ' ');
        RunningTest = true;
        TestLog($"Running test {CurrentTest}");
        try
        {
            test(game);
            if (game.Errors.Skip(knownErrors).FirstOrDefault() is { } error)
                throw new InvalidOperationException($"The game logged an error: {error}");
            TestPassed();
        }
        catch (Exception e)
        {
            TestFailed(e.Message);
        }
        RunningTest = false;
        knownErrors = game.Errors.Count();
        return this;
    }

    /// <summary>Writes the results and returns the exit code, which is 0 when all tests passed.</summary>
    public int Complete()
    {
        var path = Path.Combine(folder, $"{name}Results.txt");
        TestLog($"{passed}/{results.Count} TESTS PASSED - Writing output to {path}");
        Directory.CreateDirectory(folder);
        File.WriteAllText(path, $"{passed}/{results.Count}\n{string.Join('\n', results)}\n");
        return passed == results.Count ? 0 : 1;
    }

    /// <summary>Logs the progress of the run.</summary>
    // Release builds log errors only.
    public void TestLog(string text) => game.Game.Host.Write(new(LogLevel.Info, $"=== {name} === {text}", ""));

    void TestPassed()
    {
        TestLog($"{CurrentTest} passed");
        results.Add($"Pass - {CurrentTest}");
        passed++;
    }

    void TestFailed(string why)
    {
        TestLog($"{CurrentTest} failed: {why}");
        results.Add($"Fail - {CurrentTest}");
        Log.Guard("[TestRun]", () => game.Save(Path.Combine(folder, $"{CurrentTest}.png")));
    }
}
