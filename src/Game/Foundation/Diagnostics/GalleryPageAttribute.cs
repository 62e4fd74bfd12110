namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Shows what a static method builds as a page of the gallery: <c>[GalleryPage("Buttons")]</c>.</summary>
/// <param name="name">The page's title; pages are sorted by it.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GalleryPageAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>Whether the page fills the window, as a screen of the game does.</summary>
    public bool IsScreen { get; init; }

    /// <summary>Whether the page needs a started game, for prices or saves.</summary>
    public bool NeedsGame { get; init; }
}
