using System.Numerics;
using System.Runtime.CompilerServices;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Testing;

/// <summary>
/// A game without a window, played by code: frames are stepped by hand, touches go where a player would put them, and
/// what is visible can be read. Any number may run at once, each with a data folder and a clock of its own.
/// </summary>
public sealed class Stage : IDisposable
{
    static readonly DateTimeOffset firstDay = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

    readonly Action? start;
    readonly bool ownsFolder;

    Stage(Action? start, SKSizeI size, string? dataFolder)
    {
        this.start = start;
        ownsFolder = dataFolder is null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("stage-").FullName;
        Host = new StageHost(Clock) { PixelSize = size };
        Game = Begin();
    }

    /// <summary>The clock that the game lives by.</summary>
    public SteppedClock Clock { get; } = new(firstDay);

    /// <summary>What stands in for the window.</summary>
    public StageHost Host { get; }

    /// <summary>The running game.</summary>
    public GameInstance Game { get; private set; }

    /// <summary>Where the game stores what it keeps; deleted at the end unless it was given.</summary>
    public string DataFolder { get; }

    /// <summary>How long a frame lasts.</summary>
    public double FrameSeconds { get; set; } = 1 / 60.0;

    /// <summary>The errors logged so far.</summary>
    public IEnumerable<string> Errors =>
        Host.Log.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    /// <summary>All texts on screen, in reading order of the tree.</summary>
    public IReadOnlyList<string> Texts => [.. Readables().Select(found => found.Text)];

    /// <summary>Starts a game and runs its first frame.</summary>
    /// <param name="start">Registers and opens scenes, as the program would.</param>
    /// <param name="width">The picture's width in pixels.</param>
    /// <param name="height">The picture's height in pixels.</param>
    /// <param name="dataFolder">Where the game stores what it keeps; an empty folder of its own by default.</param>
    public static Stage Start(Action? start = null, int width = 540, int height = 960, string? dataFolder = null) =>
        new(start, new(width, height), dataFolder);

    /// <summary>Ends the game as a player would and starts it again with what it stored.</summary>
    public Stage Restart()
    {
        Game.Dispose();
        Game = Begin();
        return this;
    }

    /// <summary>Runs frames.</summary>
    public Stage Frames(int count = 1)
    {
        for (; count > 0; count--)
        {
            Clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
            Game.Step(FrameSeconds);
            Game.EndFrame();
        }
        return this;
    }

    /// <summary>Runs as many frames as the time takes.</summary>
    public Stage Seconds(double seconds) => Frames((int)Math.Ceiling(seconds / FrameSeconds - 1e-6));

    /// <summary>Runs frames until a condition holds, and fails when it never does.</summary>
    public Stage Until(
        Func<bool> condition,
        int frames = 1200,
        [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        const int patience = 1000; // milliseconds that work on other threads gets, however fast the frames pass
        for (var frame = 0; !condition(); frame++)
        {
            if (frame >= frames + patience)
                throw new TimeoutException($"After {frames} frames still not: {what}\nOn screen: {string.Join(" | ", Texts)}");
            if (frame >= frames)
                Thread.Sleep(1);
            Frames();
        }
        return this;
    }

    /// <summary>Runs frames until a text or name is on screen.</summary>
    public Stage UntilSeen(string element, int frames = 1200) => Until(() => Sees(element), frames, $"'{element}' on screen");

    /// <summary>Whether an element with this text or name is on screen.</summary>
    public bool Sees(string element) => FindElement(element) is not null;

    /// <summary>The visible element that a player would call so: by its text, else by its object's name.</summary>
    public Node Element(string element) =>
        FindElement(element)
        ?? throw new InvalidOperationException($"'{element}' is not on screen. On screen: {string.Join(" | ", Texts)}");

    /// <summary>Where an element's middle is, in pixels from the lower left corner.</summary>
    public Vector2 PointOf(string element) => PointOf(Element(element));

    /// <inheritdoc cref="PointOf(string)"/>
    public Vector2 PointOf(Node node) => node.ToScreen(node.Min + node.Size / 2);

    /// <summary>Touches an element and lets go.</summary>
    public Stage Tap(string element) => Tap(PointOf(element));

    /// <inheritdoc cref="Tap(string)"/>
    public Stage Tap(Node node) => Tap(PointOf(node));

    /// <summary>Touches a point and lets go.</summary>
    public Stage Tap(Vector2 point) => Press(point).Release(point);

    /// <summary>Puts a finger down.</summary>
    public Stage Press(Vector2 point, int pointer = 0) => Send(new(InputKind.PointerDown) { Point = point, Pointer = pointer });

    /// <summary>Moves the finger.</summary>
    public Stage Move(Vector2 point, int pointer = 0) => Send(new(InputKind.PointerMove) { Point = point, Pointer = pointer });

    /// <summary>Lifts the finger.</summary>
    public Stage Release(Vector2 point, int pointer = 0) => Send(new(InputKind.PointerUp) { Point = point, Pointer = pointer });

    /// <summary>Drags a finger from point to point, a few frames for each stretch, and lifts it at the last.</summary>
    public Stage Drag(params ReadOnlySpan<Vector2> points)
    {
        const int steps = 6;
        Press(points[0]);
        for (var i = 1; i < points.Length; i++)
        {
            for (var step = 1; step <= steps; step++)
                Move(Vector2.Lerp(points[i - 1], points[i], step / (float)steps));
        }
        return Release(points[^1]);
    }

    /// <summary>Drags one element onto another.</summary>
    public Stage Drag(string from, string to) => Drag(PointOf(from), PointOf(to));

    /// <summary>Turns the wheel over a point.</summary>
    public Stage Wheel(Vector2 point, float up) => Send(new(InputKind.Wheel) { Point = point, Wheel = new(0, up) });

    /// <summary>Presses and releases a key.</summary>
    public Stage Press(Key key, bool control = false, bool shift = false) =>
        Send(new(InputKind.KeyDown) { Key = key, Control = control, Shift = shift })
        .Send(new(InputKind.KeyUp) { Key = key });

    /// <summary>Enters text.</summary>
    public Stage Type(string text) => Send(new(InputKind.Text) { Text = text });

    /// <summary>Gives the picture another size.</summary>
    public Stage Resize(int width, int height)
    {
        Host.PixelSize = new(width, height);
        return Frames();
    }

    /// <summary>Draws what is on screen.</summary>
    public SKBitmap Draw()
    {
        var bitmap = new SKBitmap(Host.PixelSize.Width, Host.PixelSize.Height);
        using var canvas = new SKCanvas(bitmap);
        do
            Game.Draw(canvas);
        while (PaintCache.Current.Finish());
        return bitmap;
    }

    /// <summary>Saves what is on screen as a PNG file.</summary>
    public Stage Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var bitmap = Draw();
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
        return this;
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        Game.Dispose();
        if (ownsFolder)
            Directory.Delete(DataFolder, recursive: true);
    }

    GameInstance Begin()
    {
        var game = new GameInstance(new GameOptions { DataFolder = DataFolder, Development = true }, Host);
        Game = game;
        start?.Invoke();
        Frames();
        return game;
    }

    Stage Send(in InputEvent input)
    {
        Game.Send(input);
        return Frames();
    }

    Node? FindElement(string element) =>
        Readables().FirstOrDefault(found => found.Text == element).Node
        ?? Visible().FirstOrDefault(node => node.Name == element);

    IEnumerable<(Node Node, string Text)> Readables() =>
        from node in Visible()
        from readable in node.Components.OfType<IReadable>()
        where readable.ReadableText.Length > 0
        select (node, readable.ReadableText);

    IEnumerable<Node> Visible()
    {
        Game.Enter();
        return Find.All<Canvas>()
            .Where(canvas => canvas.Root == canvas)
            .SelectMany(canvas => Below(canvas.Node));

        static IEnumerable<Node> Below(Node node) =>
            !node.IsActive || node.Get<FadeGroup>() is { Alpha: <= 0.01f }
                ? []
                : node.Children.SelectMany(Below).Prepend(node);
    }
}
