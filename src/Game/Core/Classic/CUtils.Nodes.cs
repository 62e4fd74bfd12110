using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Core.Classic;

/// <content>Queries and recursive changes on scene nodes.</content>
public static partial class CUtils
{
    /// <summary>A copy of the list, which stays as it is while children are added or destroyed.</summary>
    public static List<Node> GetChildren(Node parent) => [.. parent.Children];

    public static List<Node> GetActiveChildren(Node parent) => GetChildren(parent).FindAll(child => child.ActiveSelf);

    /// <summary>A component of the object that is tagged as the scene's controller, or null.</summary>
    public static T? GetGameController<T>()
        where T : Component =>
        Find.Tagged(ControllerTag)?.Get<T>();

    /// <summary>Whether a pixel lies outside the window by more than a margin.</summary>
    public static bool IsOutOfScreen(Vector2 pixel, float margin = 0) =>
        !SKRect.Inflate(SKRect.Create(Screen.Width, Screen.Height), margin, margin).Contains(pixel.X, pixel.Y);

    public static bool IsObjectSeenByCamera(Node node) => node.IsActive && !IsOutOfScreen(node.ToScreen(node.Middle));

    /// <summary>Sets the sorting order of a node and all its descendants.</summary>
    public static void ChangeSortingLayerRecursively(Node root, int order)
    {
        root.GetOrAdd<Canvas>();
        foreach (var layer in Find.Below<Canvas>(root, inactiveToo: true))
            (layer.OverridesSorting, layer.SortingOrder) = (true, order);
    }

    /// <summary>Tints everything that a part draws, texts included.</summary>
    public static void ChangeRendererColorRecursively(Node root, SKColor color) => Tint<Graphic>(root, color);

    /// <summary>Tints only the images of a part.</summary>
    public static void ChangeImageColorRecursively(Node root, SKColor color) => Tint<Image>(root, color);

    static void Tint<T>(Node root, SKColor color)
        where T : Graphic
    {
        foreach (var graphic in Find.Below<T>(root, inactiveToo: true))
            graphic.Color = color;
    }
}
