namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Shows what a static method builds as a page of the gallery: <c>[GalleryPage("Buttons")]</c>.</summary>
/// <param name="name">What the page is called; pages stand in the order of their names.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GalleryPageAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>Whether the page fills the window, as a screen of the game does.</summary>
    public bool IsScreen { get; init; }

    /// <summary>Whether the page shows what only a started game has, such as prices and saves.</summary>
    public bool NeedsGame { get; init; }
}
