namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Builds the buttons that leave a won level.</summary>
static class WinButtonBuilders
{
    /// <summary>It stands at the same spot after every level, for players who always tap there.</summary>
    public static Node NextButton(this Node parent, Place place, Action next)
    {
        var button = parent.Button(Skin.Green, "Next", place, next, 600, 196);
        button.Sheen();
        return button.Node;
    }

    /// <summary>An ad that pays in the level's place.</summary>
    public static Node AdButton(this Node parent, Place place, AdOffer ad, float width = 430)
    {
        var button = parent.Button(Skin.Gold, $"+{ad.Coins}", place, ad.Watch, width, 150).Guard();
        button.Node.Name = "Watch an ad";
        button.Label.Node.Fill(left: 132, right: 96, bottom: 50);
        button.Label.FontSize = 76;
        button.Face.Node.Picture("Icons/Television", Left(24, up: 4), 104);
        button.Face.Node.Sticker("Icons/Coin", TopRight(32, 16), 66);
        var note = button.Face.Node.Text($"instead of {ad.InsteadOf}", at => at.Fill(132, 84, 20, 8), 38, Palette.Umber);
        (note.Wrap, note.MinSize) = (false, 26);
        return button.Node;
    }

    public static Node NoAdsButton(this Node parent, Place place, Action action)
    {
        var button = parent.RoundButton("Icons/Television", place, action, plate: Plates.Token).Guard().Node;
        button.Picture("Icons/Prohibited", BottomRight(), 50);
        return button;
    }

    /// <summary>An ad that pays some coins instead of others.</summary>
    public sealed record AdOffer(int Coins, int InsteadOf, Action Watch);
}
