using System.Numerics;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.UI;

/// <summary>The one view into the world: it shows a fixed height of it, as wide as the window allows.</summary>
public static class Camera
{
    static readonly PerGame<Vector2> position = new(() => default);
    static readonly PerGame<float> halfHeight = new(() => 5);

    /// <summary>The world's point at the middle of the screen.</summary>
    public static Vector2 Position
    {
        get => position.Value;
        set
        {
            position.Value = value;
            Canvases.FitAll();
        }
    }

    /// <summary>Half the height that is shown, in world units.</summary>
    public static float HalfHeight
    {
        get => halfHeight.Value;
        set
        {
            halfHeight.Value = value;
            Canvases.FitAll();
        }
    }

    /// <summary>Pixels per world unit.</summary>
    public static float PixelsPerUnit => Screen.Height / (2 * HalfHeight);

    /// <summary>From the world to the screen's pixels, from its lower left corner on.</summary>
    public static Matrix3x2 ToScreen =>
        Matrix3x2.CreateTranslation(-Position)
        * Matrix3x2.CreateScale(PixelsPerUnit)
        * Matrix3x2.CreateTranslation(Screen.Width / 2f, Screen.Height / 2f);

    /// <summary>The world's point that is seen at a pixel.</summary>
    public static Vector2 FromScreen(Vector2 pixel) =>
        (pixel - new Vector2(Screen.Width, Screen.Height) / 2) / PixelsPerUnit + Position;
}
