using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Converts and clamps pointer positions on a canvas.</summary>
public static class SceneObjectExtensions
{
    /// <summary>Clamps a world point to the canvas.</summary>
    public static Vector2 Clamped(this Canvas canvas, Vector2 point)
    {
        var (lowerLeft, _, upperRight, _) = canvas.Node.Corners();
        return Vector2.Clamp(point, lowerLeft, upperRight);
    }

    /// <summary>The world position on the canvas of a window pixel.</summary>
    public static Vector2 WorldPosition(this Canvas canvas, Vector2 pointer) =>
        canvas.Clamped(canvas.Node.ToWorld(canvas.Node.FromScreen(pointer)));

    [GalleryPage("Following the pointer")]
    static void ShowInGallery(Node page) => page.Picture("Icons/Star", Middle(), 200).Node.Add<Follower>();

    sealed class Follower : Component
    {
        protected override void OnUpdate()
        {
            if (Pointer.IsDown)
                Node.WorldPosition = Node.GetAbove<Canvas>()!.Root.WorldPosition(Pointer.Point);
        }
    }
}
