namespace Kestrane.Game.Ui.Controls;

/// <summary>Builds the game's name.</summary>
public static class Logos
{
    /// <returns>The feather on it; the whole logo is its parent.</returns>
    public static Node Logo(this Node page, Place? place = null)
    {
        var logo = page.Part("Logo", place ?? Top(), (900, 270));
        if (place is null)
            logo.Turns(Top(240), Top(70));
        logo.Title("Kestrane", Bottom(), 170).IsVerbatim = true;
        return logo.Picture("Icons/Feather", Top(-10, right: 330), 140).Node;
    }
}
