namespace Kestrane.Engine.Layouts;

/// <summary>A component that has a preferred size: a text, a picture, a layout.</summary>
public interface IMeasured
{
    /// <summary>The width that it takes when there is room.</summary>
    float PreferredWidth { get; }

    /// <summary>The height that it needs at the element's current width.</summary>
    float PreferredHeight { get; }
}
