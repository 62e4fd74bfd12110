using System.Numerics;

namespace Kestrane.Game.Ui.Widgets;

/// <summary>Keeps what follows the pointer on its canvas.</summary>
public static class SceneObjectExtensions
{
    /// <summary>The point of the world that is nearest to this one and lies on the canvas.</summary>
    public static Vector2 Clamped(this Canvas canvas, Vector2 point)
    {
        var (lowerLeft, _, upperRight, _) = canvas.Node.Corners();
        return Vector2.Clamp(point, lowerLeft, upperRight);
    }

    /// <summary>Where on the canvas a point of the window lies, in the world.</summary>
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
