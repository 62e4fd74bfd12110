using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>
/// A game without a window: frames are stepped by hand, as fast as the machine can. Any number may run at once, each with a
/// data folder and a clock of its own.
/// </summary>
public sealed class Stage : PlayedGame
{
    static readonly DateTimeOffset firstDay = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

    readonly Action? start;
    readonly GameOptions options;
    readonly bool ownsFolder;
    readonly Lock recording = new();

    // A clock that a test sets forward looks like a frozen game to those who watch it.
    readonly List<string> expectedErrors = ["[ANR]"];
    List<FolderSnapshot>? passed;

    Stage(Action? start, SKSizeI size, string? dataFolder, Func<GameOptions, GameOptions>? change)
    {
        this.start = start;
        ownsFolder = dataFolder is null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("stage-").FullName;
        options = new() { DataFolder = DataFolder, Development = true, HasScratchData = true, OnFileChanged = Record };
        options = change?.Invoke(options) ?? options;
        Clock = new(firstDay);
        Host = new StageHost(Clock) { PixelSize = size };
        Begin();
    }

    Stage(Stage other, FolderSnapshot disk)
    {
        (start, ownsFolder, expectedErrors) = (other.start, true, other.expectedErrors);
        DataFolder = Directory.CreateTempSubdirectory("stage-").FullName;
        disk.Restore(DataFolder);
        options = other.options with { DataFolder = DataFolder, OnFileChanged = null };
        Clock = new(other.Clock.GetUtcNow());
        Host = new StageHost(Clock) { PixelSize = other.Host.PixelSize };
        Begin();
    }

    /// <summary>The game's clock.</summary>
    public SteppedClock Clock { get; }

    /// <summary>What stands in for the window.</summary>
    public StageHost Host { get; }

    /// <summary>The game's data folder; deleted at the end unless it was given.</summary>
    public string DataFolder { get; }

    /// <summary>How long a frame lasts.</summary>
    public double FrameSeconds { get; set; } = 1 / 60.0;

    /// <summary>How long a frame waits, in real time, for the work of other threads.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromMilliseconds(100);

    /// <summary>Draws and times every frame, if there is one. All else is then done as for a player, too.</summary>
    public FrameMeter? Meter
    {
        get;
        set => Host.ReturnsMemory = (field = value) is not null;
    }

    /// <inheritdoc/>
    public override IEnumerable<string> Errors =>
        Host.Log.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    /// <summary>Starts a game and runs its first frame.</summary>
    /// <param name="start">Registers and opens scenes, as the program would.</param>
    /// <param name="width">The picture's width in pixels.</param>
    /// <param name="height">The picture's height in pixels.</param>
    /// <param name="dataFolder">Where the game stores what it keeps; an empty folder of its own by default.</param>
    /// <param name="options">Changes what else the game is started with.</param>
    public static Stage Start(
        Action? start = null,
        int width = 540,
        int height = 960,
        string? dataFolder = null,
        Func<GameOptions, GameOptions>? options = null) =>
        new(start, new(width, height), dataFolder, options);

    /// <summary>
    /// Names errors that the test causes, by a part of their lines. Any other fails the test when the stage is disposed.
    /// </summary>
    public Stage Expect(params string[] errors)
    {
        expectedErrors.AddRange(errors);
        return this;
    }

    /// <summary>Resizes the window.</summary>
    public Stage Resize(int width, int height)
    {
        Host.PixelSize = new(width, height);
        return this.Frames();
    }

    /// <summary>Ends the game as a power cut would, and starts it again with what had reached the disk.</summary>
    public Stage Kill()
    {
        MainThread.WaitForBackgroundWork(Game, TimeSpan.FromSeconds(5)); // What is being written reaches the disk.
        var disk = FolderSnapshot.Take(DataFolder);
        Game.Dispose();
        disk.Restore(DataFolder);
        Begin();
        return this;
    }

    /// <summary>Plays, and returns every state that the data folder had meanwhile: each is one that a power cut can leave.</summary>
    public IReadOnlyList<FolderSnapshot> Record(Action<Stage> play)
    {
        passed = [];
        Record();
        play(this);
        MainThread.WaitForBackgroundWork(Game, Patience);
        lock (recording)
            return Interlocked.Exchange(ref passed, null);
    }

    /// <summary>Starts the same game on a copy of what was on the disk at a moment, and leaves this one alone.</summary>
    public Stage StartFrom(FolderSnapshot disk) => new(this, disk);

    /// <inheritdoc/>
    public override void Dispose()
    {
        Game.Dispose();
        if (ownsFolder)
            Directory.Delete(DataFolder, recursive: true);
        var errors = Errors.Where(line => !expectedErrors.Exists(line.Contains)).ToList();
        if (errors.Count > 0)
            throw new InvalidOperationException($"The game logged errors that its test does not expect:\n{string.Join('\n', errors)}");
    }

    /// <inheritdoc/>
    protected override void RunFrame()
    {
        // How busy the machine is must not decide how much time a game has passed until something is ready.
        MainThread.WaitForBackgroundWork(Game, Patience);
        Clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
        if (Meter is null)
            Game.Step(FrameSeconds);
        else
            Meter.Step(Game, FrameSeconds);
        Game.EndFrame();
    }

    /// <inheritdoc/>
    protected internal override void StartAgain()
    {
        Game.Dispose();
        Begin();
    }

    void Record()
    {
        lock (recording)
            passed?.Add(FolderSnapshot.Take(DataFolder));
    }

    void Begin()
    {
        Game = new GameInstance(options, Host);
        start?.Invoke();
        RunFrame();
    }
}
