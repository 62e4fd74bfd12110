namespace Kestrane.Game.Ui.Controls;

/// <summary>Builds the game's logo.</summary>
public static class Logos
{
    /// <returns>The feather on it; the whole logo is its parent.</returns>
    public static Node Logo(this Node page, Place? place = null)
    {
        var logo = page.Part("Logo", place ?? Top(), (900, 270));
        if (place is null)
            logo.Turns(Top(240), Top(70));
        var feather = logo.Picture("Icons/Feather", Top(-40, right: 372), 180).Node;
        if (Resources.Typeface($"Fonts/{Texts.Letters.Family}") is { } typeface)
            logo.Part("Name", Fill()).Decorate(new Wordmark("Kestrane", typeface));
        return feather;
    }
}
