using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Controls;

/// <summary>Marks the keyboard focus with a ring that glides between elements.</summary>
[RunOrder(1000)]
sealed class FocusRing : Graphic
{
    const float GlideSeconds = 0.12f;

    static readonly Vector2 gap = new(12);
    static readonly Vector2 edge = new(8);

    ISelectHandler? chosen;
    Node element = null!;
    List<Label> texts = [];
    float corner;
    (Vector2 Low, Vector2 High) start;
    float way;

    Canvas Canvas => Node.Parent!.Get<Canvas>()!;

    /// <summary>Creates the ring, which survives scene changes.</summary>
    public static void Start()
    {
        var canvas = Parts.Overlay("Focus ring", Layers.Windows);
        canvas.Part("Ring", BottomLeft()).Add(new FocusRing { CatchesTouches = false });
    }

    /// <summary>The order at which it marks a node: what covers the node, as a curtain does, covers the ring too.</summary>
    public static int OrderOn(Node node) => node.GetAbove<Canvas>()!.DrawOrder + 1;

    public override void Draw(DrawContext context)
    {
        if (chosen is null)
            return;
        var area = new SKRect(0, 0, context.Size.X, context.Size.Y);
        var radius = corner + gap.X;
        context.Surface.DrawRoundRect(area, radius, radius, context.Stroke(Palette.Ink, 16));
        context.Surface.DrawRoundRect(area, radius, radius, context.Stroke(Skin.Gold.Top, 8));
    }

    // Late, so that it follows elements that moved in this frame.
    protected override void OnLateUpdate()
    {
        if (Selection.Current != chosen)
            Choose(Selection.Current);
        if (chosen is null)
            return;
        Canvas.SortingOrder = OrderOn(element);
        way = Math.Min(1, way + Time.UnscaledDelta / GlideSeconds);
        var (low, high) = Area();
        Node.Position = Vector2.Lerp(start.Low, low, way);
        Node.Size = Vector2.Lerp(start.High, high, way) - Node.Position;
    }

    void Choose(ISelectHandler? next)
    {
        start = (Node.Position, Node.Position + Node.Size);
        way = chosen is null ? 1 : 0;
        chosen = next;
        Repaint();
        if (next is null)
            return;
        element = next is TextField ? next.Node.Parent! : next.Node;
        texts = [.. Find.Below<Label>(element)];
        var plate = Find.Below<Image>(element).FirstOrDefault(static image => image.Painting is Plate);
        corner = plate is { Painting: Plate look } ? look.RadiusOn(new(plate.Node.Width, plate.Node.Height)) : 40;
    }

    (Vector2 Low, Vector2 High) Area()
    {
        var screen = Node.Parent!;
        var (low, high) = BoxOf(element);
        // A tag can hang over the edge, where the ring would cross its text.
        foreach (var text in texts.Where(static text => text is { IsRunning: true, Text: not "" }))
        {
            var (below, above) = BoxOf(text.Node);
            (low.Y, high.Y) = (Math.Min(low.Y, below.Y), Math.Max(high.Y, above.Y));
        }
        return (Inside(low - gap), Inside(high + gap));

        (Vector2 Low, Vector2 High) BoxOf(Node node)
        {
            var (a, b) = (Place(node, node.Min), Place(node, node.Min + node.Size));
            return (Vector2.Min(a, b), Vector2.Max(a, b));
        }

        Vector2 Place(Node node, Vector2 point) => screen.FromScreen(node.ToScreen(point)) - screen.Min;

        Vector2 Inside(Vector2 point) => Vector2.Clamp(point, edge, screen.Size - edge);
    }
}
