namespace Kestrane.Game.Ui.Controls;

/// <summary>Builds the game's name.</summary>
public static class Logos
{
    /// <returns>The feather on it.</returns>
    public static Node Logo(this Node page)
    {
        page.Title("Kestrane", Top(280), 170).IsVerbatim = true;
        return page.Picture("Icons/Feather", Top(230, right: 340), 140).Node;
    }
}
