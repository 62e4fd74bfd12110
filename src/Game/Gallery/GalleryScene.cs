namespace Kestrane.Game.Gallery;

/// <summary>Shows every control and effect by itself.</summary>
public static class GalleryScene
{
    public const string Name = "Gallery";

    public static void Build(Node root) => new Node("Gallery", root).Add<Canvas>();
}
