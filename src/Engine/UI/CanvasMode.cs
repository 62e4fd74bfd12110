namespace Kestrane.Engine.UI;

/// <summary>How a canvas is positioned.</summary>
public enum CanvasMode
{
    /// <summary>On the screen, above the world; world units are pixels.</summary>
    Overlay,

    /// <summary>In the world, always filling the camera's view.</summary>
    Camera,

    /// <summary>In the world, wherever its node is placed.</summary>
    World,
}
