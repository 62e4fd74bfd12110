namespace Kestrane.Painters.Rewards;

/// <summary>A chest with golden bands, about 200 wide, around (0, 0).</summary>
public sealed record Chest(string Light, string Dark)
{
    const string Rivet = "#B8620A";

    public static readonly IReadOnlyDictionary<string, Chest> Kinds = new Dictionary<string, Chest>
    {
        ["bronze"] = new("#C9713A", "#8A3F1C"),
        ["silver"] = new("#DDE4F5", "#8894B8"),
        ["gold"] = new("#FFB52E", "#C9650E"),
        ["blue"] = new("#4FA3FF", "#2350C4"),
        ["red"] = new("#F5566E", "#A81C42"),
        ["violet"] = new("#A06BF5", "#5B2DB5"),
    };

    static readonly (double X, double Y)[] heap = [(-26, -50), (28, -52), (-58, -24), (58, -24), (0, -30)];

    public string Shut() => Box() + Lid() + Fittings();

    public string Open() =>
        Stroked(Shape("M-88-10L-98-96Q0-124 98-96L88-10Z", Down(Dark, Mix(Dark, "#000000", 0.5))), Treasure.Gold, 13)
        + Glow(0, -24, 112, "#FFE680", 1)
        + Each(heap, coin => Circle(coin.X, coin.Y + 1, 29, Rivet) + Emoji("coin", coin.X, coin.Y, 62))
        + Box() + Fittings() + Sparkle(-66, -70, 15) + Sparkle(70, -58, 11);

    string Box() =>
        Glow(0, 74, 118, Night, 0.5, 18)
        + Rect(-90, -8, 180, 82, Down(Light, Dark), 14) + Line("M-86 22H86M-86 46H86", "#000000", 3, 0.13);

    string Lid() =>
        Shape("M-94-4V-28Q-94-76-46-76H46Q94-76 94-28V-4Z", Down(Mix(Light, White, 0.25), Light))
        + Line("M-88-42H88", "#000000", 3, 0.13) + Rect(-40, -68, 80, 11, White, 6, 0.33)
        + Rect(-74, -78, 26, 76, Treasure.Gold, 9) + Rect(48, -78, 26, 76, Treasure.Gold, 9);

    static string Fittings() =>
        Each([-61, 61], x => Rect(x - 13, 0, 26, 77, Treasure.Gold, 7) + Circle(x, 32, 4.5, Rivet) + Circle(x, 58, 4.5, Rivet))
        + Rect(-90, 6, 180, 9, "#000000", 0, 0.19) + Rect(-99, -12, 198, 21, Treasure.Gold, 9)
        + Stroked(Shape("M-24-24H24V16Q24 32 0 40Q-24 32-24 16Z", Treasure.Gold), "#C2700F", 4)
        + Circle(0, 0, 8, "#6A3008") + Rect(-4, 0, 8, 20, "#6A3008", 3);
}
