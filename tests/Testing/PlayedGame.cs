using System.Numerics;
using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>
/// A game that code plays as a person would: it reads what is on screen and touches it, with the verbs of
/// <see cref="Playing"/>.
/// </summary>
public abstract class PlayedGame : IDisposable
{
    /// <summary>The running game.</summary>
    public GameInstance Game { get; protected set; } = null!;

    /// <summary>The errors logged so far.</summary>
    public abstract IEnumerable<string> Errors { get; }

    /// <summary>All texts on screen, in reading order of the tree.</summary>
    public IReadOnlyList<string> Texts => [.. Readables().Select(found => found.Text)];

    /// <summary>
    /// All that a finger could press right now: it is in the window, takes presses, and nothing lies over its middle.
    /// </summary>
    public IReadOnlyList<Node> Pressables =>
        [.. Visible().Where(node => node.Components.Any(part => part is IPressHandler and not Control { IsUsable: false })
            && IsOnTop(node))];

    /// <summary>How much memory the decoded pictures of bundles take.</summary>
    public long DecodedBytes => DecodedImages.Current.Bytes;

    /// <summary>How much memory the paintings take, and pictures in the sizes in which they are shown.</summary>
    public long PaintedBytes => PaintCache.Current.Bytes;

    /// <summary>Whether an element with this text or name is on screen.</summary>
    public bool Sees(string element) => FindElement(element) is not null;

    /// <summary>The visible element with this text, or else with this node name.</summary>
    public Node Element(string element) =>
        FindElement(element)
        ?? throw new InvalidOperationException($"'{element}' is not on screen. On screen: {string.Join(" | ", Texts)}");

    /// <summary>
    /// The first visible text that contains another, whatever the case of their letters; null when there is none.
    /// </summary>
    public Node? FindText(string text) =>
        Readables().FirstOrDefault(found => found.Text.Contains(text, StringComparison.OrdinalIgnoreCase)).Node;

    /// <summary>The first visible button that says a text; null when there is none.</summary>
    public Node? FindButtonWithText(string text) =>
        Readables()
            .Where(found => found.Text == text)
            .Select(found => found.Node.GetAbove<Button>()?.Node)
            .FirstOrDefault(button => button is not null);

    /// <summary>The first active component that a filter accepts; null when there is none.</summary>
    public T? FindObjectOfType<T>(Func<T, bool> filter)
        where T : class =>
        Find.All<T>().FirstOrDefault(filter);

    /// <summary>Whether a filter accepts any active component of a type.</summary>
    public bool Exists<T>(Func<T, bool> filter)
        where T : class =>
        FindObjectOfType(filter) is not null;

    /// <summary>The first active node that a filter accepts; null when there is none.</summary>
    public Node? FindSceneObject(Func<Node, bool> filter) => Find.Nodes().FirstOrDefault(filter);

    /// <summary>The direct child with this name; null when there is none.</summary>
    public Node? FindChildWithName(Node parent, string name) => parent.ChildAt(name);

    /// <summary>Where an element's middle is, in pixels from the lower left corner.</summary>
    public Vector2 PointOf(string element) => PointOf(Element(element));

    /// <inheritdoc cref="PointOf(string)"/>
    public Vector2 PointOf(Node node) => node.ToScreen(node.Middle);

    /// <summary>What is left to do of a double click.</summary>
    internal Action? SecondClick { get; set; }

    /// <summary>What a click at a point would hit.</summary>
    internal static IClickHandler? ClickedAt(Vector2 point) => HitTest.At(point)?.Node.GetAbove<IClickHandler>();

    /// <summary>Draws what is on screen.</summary>
    public SKBitmap Draw()
    {
        var bitmap = new SKBitmap(Game.Host.PixelSize.Width, Game.Host.PixelSize.Height);
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels());
        do
            Game.Draw(surface.Canvas);
        while (PaintCache.Current.Finish());
        return bitmap;
    }

    /// <inheritdoc/>
    public abstract void Dispose();

    /// <summary>
    /// The second click of a double click at a point, which must do nothing. It comes while the test goes on, unless the player
    /// does something else first. Where quick taps are wanted there is none.
    /// </summary>
    internal Action SecondClickAt(Vector2 point)
    {
        var (game, first, time) = (Game, ClickedAt(point), Game.Clock.UnscaledNow + 0.25);
        return () =>
        {
            if (game == Game && game.Clock.UnscaledNow < time)
                return;
            SecondClick = null;
            if (game != Game || TapRun.AreForQuickTaps(first, ClickedAt(point)))
                return;
            game.Send(new(InputKind.PointerDown) { Point = point, Pointer = 0 });
            game.Send(new(InputKind.PointerUp) { Point = point, Pointer = 0 });
        };
    }

    /// <summary>Runs one frame with what the player does in it.</summary>
    internal void PlayFrame()
    {
        SecondClick?.Invoke();
        RunFrame();
    }

    /// <summary>Runs one frame.</summary>
    protected abstract void RunFrame();

    /// <summary>Ends the game as a player would and starts it again with what it stored.</summary>
    protected internal abstract void StartAgain();

    bool IsOnTop(Node node)
    {
        var point = PointOf(node);
        var isInside = point.X > 0 && point.Y > 0 && point.X < Screen.Width && point.Y < Screen.Height;
        var hit = isInside ? HitTest.At(point)?.Node : null;
        while (hit is not null && hit != node)
            hit = hit.Parent;
        return hit is not null;
    }

    Node? FindElement(string element) =>
        Readables().FirstOrDefault(found => found.Text == element).Node
        ?? Visible().FirstOrDefault(node => node.Name == element);

    IEnumerable<(Node Node, string Text)> Readables() =>
        from node in Visible()
        where node.Get<IReadable>() is not null
        from readable in node.Components.OfType<IReadable>()
        where readable.ReadableText.Length > 0
        select (node, readable.ReadableText);

    IEnumerable<Node> Visible()
    {
        Game.Enter();
        var visible = new List<Node>();
        foreach (var canvas in Find.All<Canvas>().Where(canvas => canvas.Root == canvas))
            Gather(canvas.Node);
        return visible;

        void Gather(Node node)
        {
            if (!node.IsActive || node.Get<FadeGroup>() is { Alpha: <= 0.01f })
                return;
            visible.Add(node);
            for (var i = 0; i < node.Children.Count; i++)
                Gather(node.Children[i]);
        }
    }
}
