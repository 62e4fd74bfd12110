using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.App.DevTools;

/// <summary>A quarter of a disc in a corner of the window, where nothing of the game reaches. It opens the console.</summary>
sealed class CornerTab : Graphic, IClickHandler, IHoverHandler
{
    const float Radius = 84;

    static readonly Sign prompt = new("M7 7L12 12L7 17M14 17H18");
    static readonly SKColor ground = Skin.Violet.Foot;

    // Clockwise, as fractions of the window.
    static readonly Vector2[] corners = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];

    bool isHovered;

    public Listeners OnClick { get; } = new();

    /// <summary>Goes on to the next corner.</summary>
    public void Move()
    {
        var next = corners[(Array.IndexOf(corners, Node.AnchorMin) + 1) % corners.Length];
        Node.At(next.X, next.Y);
    }

    public override bool IsHit(Vector2 point) => Vector2.Distance(point, Corner(Node.Size)) <= Radius;

    public override void Draw(DrawContext context)
    {
        const float size = 56;
        var corner = Corner(context.Size);
        var middle = Vector2.Lerp(corner, context.Size / 2, 0.74f);
        var alpha = isHovered ? 1 : 0.6f;
        context.Surface.DrawCircle(corner.X, corner.Y, Radius, context.Fill(ground.Fade(alpha)));
        context.Painting(prompt, SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size), Color.Fade(alpha));
    }

    public void OnEnter(Touch touch) => Change(ref isHovered, true);

    public void OnLeave(Touch touch) => Change(ref isHovered, false);

    void IClickHandler.OnClick(Touch touch) => OnClick.Raise();

    // The window's corner, from the upper left of the element on.
    Vector2 Corner(Vector2 size) => size * new Vector2(Node.Pivot.X, 1 - Node.Pivot.Y);
}
