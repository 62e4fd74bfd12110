namespace Kestrane.Engine.Layouts;

/// <summary>A component that knows how large its element would like to be: a text, a picture, a layout.</summary>
public interface IMeasured
{
    /// <summary>The width that it would take if it could.</summary>
    float PreferredWidth { get; }

    /// <summary>The height that it needs at the element's present width.</summary>
    float PreferredHeight { get; }
}
