namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Builds the buttons that leave a won level.</summary>
static class WinButtonBuilders
{
    /// <summary>Next alone, or beside an ad that pays in the level's place.</summary>
    public static Node WinButtons(this Node parent, Place place, Action next, AdOffer? ad)
    {
        var part = parent.Part("Buttons", place, (900, 210));
        if (ad is null)
        {
            part.Button(Skin.Green, "Next", Middle(), next, 600, 196).Sheen();
            return part;
        }
        var watch = part.Button(Skin.Gold, $"+{ad.Coins}", Left(), ad.Watch, 450, 196);
        watch.Node.Name = "Watch an ad";
        watch.Label.Node.Fill(left: 140, right: 110, bottom: 52);
        watch.Label.FontSize = 80;
        watch.Face.Node.Picture("Icons/Television", TopLeft(34, 14), 104);
        watch.Face.Node.Picture("Icons/Coin", TopRight(36, 30), 76);
        watch.Face.Node.Text($"instead of {ad.InsteadOf}", Bottom(10), 40, Palette.Umber, width: 400);
        part.Button(Skin.Green, "Next", Right(), next, 420, 196).Sheen();
        return part;
    }

    public static void NoAdsButton(this Node parent, Place place, Action action) =>
        parent.RoundButton("Icons/Television", place, action, plate: Plates.Token).Node
            .Picture("Icons/Prohibited", BottomRight(), 50);

    /// <summary>An ad that pays some coins instead of others.</summary>
    public sealed record AdOffer(int Coins, int InsteadOf, Action Watch);
}
