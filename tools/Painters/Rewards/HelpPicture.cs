namespace Kestrane.Painters.Rewards;

/// <summary>What the pictures on the events' "How to Play" cards have in common.</summary>
public static class HelpPicture
{
    static readonly string[] letters = ["M-24-19L-12 19L0-10L12 19L24-19", "M0-19V19", "M-15 19V-19L15 19V-19"];

    public static Drawing Of(string name, string shapes) => new(name, 460, 345, shapes);

    /// <summary>The word WIN, and an arrow to the lower right, where the picture shows what a win earns.</summary>
    public static string WonLevel() =>
        Repeat(letters.Length, i => At(72 + i * 88, 78, Tile(letters[i])))
        + Line("M100 150Q104 244 196 246M180 228L199 246L180 264", White, 10)
        + Glow(325, 230, 125, "#FFE08A", 0.6);

    static string Tile(string letter) =>
        Rect(-40, -34, 80, 80, "#B85B0A", 16) + Rect(-40, -40, 80, 80, Treasure.Gold, 16) + Line(letter, "#7A3C05", 10);
}
