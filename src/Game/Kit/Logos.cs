/*
 * Sets the title and, 50 higher and 340 to the right, a feather.
 */
namespace Kestrane.Game.Kit;

/// <summary>Builds the game's name.</summary>
public static class Logos
{
    public static void Logo(this Node page)
    {
        page.Title("Kestrane", Top(280), 170);
        page.Picture("Icons/Feather", Top(230, right: 340), 140);
    }
}
