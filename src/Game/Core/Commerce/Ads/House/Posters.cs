namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>Builds the pictures of the promoted games.</summary>
static class Posters
{
    public static readonly (float Width, float Height) Size = (900, 1000);

    public static readonly (float Width, float Height) FramedSize = (Size.Width + 28, Size.Height + 38);
    static readonly Plate frame = Plates.Card with { Corner = 60, Lip = 0xFFB9AADD, LipHeight = 10 };

    /// <summary>The whole poster in a white frame, with the game's name in its sky.</summary>
    public static Node Poster(this Node parent, GameLink game)
    {
        var poster = parent.Plate(frame, Middle(), FramedSize).Node;
        poster.Name = "Poster";
        var picture = poster.Part("Picture", Top(14), Size);
        picture.Add(new Mask { Radius = 48 });
        picture.Picture(game.Poster, Fill(), 0);
        picture.Title(game.AppName, Top(50), 112, Palette.Night, width: 820).IsVerbatim = true;
        return poster;
    }

    /// <summary>A card with the game's poster and slogan.</summary>
    /// <returns>The block of the slogan, with room for a button at its foot.</returns>
    public static Node PosterCard(this QVWindow window, string title, GameLink game)
    {
        const float scale = 0.78f;
        var (stand, words) = window.PairCard(
            title, (FramedSize.Width * scale, FramedSize.Height * scale), (760, 370), CardLook.Violet);
        stand.Poster(game).Scale = new(scale);
        words.Text(game.Slogan, Top(), 56, Palette.White, lines: 2).MinSize = 40;
        return words;
    }

    /// <summary>The poster's middle, as an app icon.</summary>
    public static Node AppIcon(this Node parent, GameLink game, Place place, float size)
    {
        var icon = parent.Part("Icon", place, (size, size));
        icon.Add(new Mask { Radius = size * 0.22f });
        icon.Picture(game.Poster, Middle(up: size * 0.19f), size * 1.8f);
        return icon;
    }
}
