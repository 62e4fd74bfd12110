namespace Kestrane.Painters.Cards;

/// <summary>What a <see cref="Landscape"/> has behind its hero. From <see cref="Tiles"/> on, it is the wall of a room.</summary>
enum Backdrop
{
    Clouds,
    Peaks,
    Stars,
    Water,
    Shore,
    Skyline,
    Space,
    Cave,
    Tiles,
    Awning,
    Planks,
    Shelves,
    Curtains,
    Arches,
    Bunting,
}
