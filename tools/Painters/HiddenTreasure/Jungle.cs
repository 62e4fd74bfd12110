namespace Kestrane.Painters.HiddenTreasure;

/// <summary>The leaves around the temple and the board.</summary>
static class Jungle
{
    const string Green = "#2FA35C";
    const string Deep = "#04281E";

    static readonly double[] spread = [-66, 62, -34, 30, 0];

    /// <summary>Five fronds that grow upward from (0, 0).</summary>
    public static string Bush() =>
        Repeat(spread.Length, i => At(0, 0, Frond(i < 2 ? Mix(Green, Deep, 0.3) : Green), 0.75 + i * 0.06, spread[i]));

    static string Frond(string colour) =>
        Shape("M0 0C-60-60-58-170 0-250C58-170 60-60 0 0",
            Across(Lit(colour, 0.18), Stop(colour, at: 0.5), Stop(Mix(colour, Deep, 0.3), at: 0.5), Mix(colour, Deep, 0.4)))
        + Line("M0 0V-225" + Repeat(4, i => $"M-28 {-85 - i * 32}L0 {-55 - i * 34}L28 {-85 - i * 32}"), White, 4, 0.15);
}
