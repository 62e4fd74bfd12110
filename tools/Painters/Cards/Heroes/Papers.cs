/*
 * Draws things made of paper as strings of shapes around 0, 0. Scroll, Map and Book lay an emblem
 * on a fixed ground, while Fold looks a figure up in a table of faces and tints it in four tones
 * of one colour. Table entries are text: a bar parts the faces, a space the points, and
 * Polar.Parse reads the numbers, which must be whole.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Scrolls, maps, books and folded figures.</summary>
static class Papers
{
    const string Parchment = "#F8E2B0";
    const string Ink = "#9A6434";

    /// <summary>The faces of each folded figure, from back to front.</summary>
    static readonly Dictionary<string, string> folds = new()
    {
        ["boat"] = "0,-70 -52,30 0,40|0,-70 52,30 0,40|-98,4 0,36 -52,84|98,4 0,36 52,84|0,36 -52,84 52,84",
        ["plane"] = "96,-66 -96,4 -42,26|96,-66 -42,26 -30,84|96,-66 -16,38 46,70|-16,38 -30,84 10,52",
        ["heart"] = "0,-40 -44,-78 -92,-34|0,-40 44,-78 92,-34|-92,-34 0,-40 0,88 -88,0|92,-34 0,-40 0,88 88,0",
        ["fish"] = "40,0 96,-52 80,0|40,0 96,52 80,0|-96,0 -10,-72 50,0|-96,0 -10,72 50,0|-96,0 -46,-42 -34,0 -46,42",
        ["tulip"] = "-5,0 5,0 5,92 -5,92|0,92 -70,20 -22,44|0,92 70,20 22,44|0,-96 -34,-40 0,10 34,-40"
            + "|-58,-84 24,12 -36,4|58,-84 -14,14 36,4",
        ["pinwheel"] = "0,0 0,-96 48,-48|0,0 48,-48 48,0|0,0 96,0 48,48|0,0 48,48 0,48|0,0 0,96 -48,48|0,0 -48,48 -48,0"
            + "|0,0 -96,0 -48,-48|0,0 -48,-48 0,-48",
        ["fox"] = "-76,-88 -84,0 -16,-36|76,-88 84,0 16,-36|-84,0 -36,-38 0,-38 0,88|84,0 36,-38 0,-38 0,88"
            + "|-84,0 -24,24 0,88|84,0 24,24 0,88",
        ["swan"] = "-10,40 52,-50 70,40|-54,-84 -96,-52 -56,-60|-54,-84 -34,-70 -36,40 -76,44"
            + "|-76,44 96,0 50,84 -44,84|-36,40 84,-22 40,66",
        ["crane"] = "-8,30 -34,-88 30,10|20,66 98,-34 34,18|-74,-44 -100,-16 -70,-26|-74,-44 -24,20 -14,68"
            + "|-34,34 0,4 40,34 4,78|-4,44 52,-90 44,30",
    };

    /// <summary>
    /// The two rollers come last, so they cover the upper and lower ends of the sheet.
    /// </summary>
    public static string Scroll(string emblem) =>
        Rect(-62, -74, 124, 150, Across(Shaded(Parchment, 0.12), Parchment, Shaded(Parchment, 0.16))) + Emoji(emblem, 0, -16, 84)
        + Line("M-42 38H42M-42 52H20", Ink, 4, 0.6)
        + Each([-78, 78], y =>
        Rect(-86, y - 6, 172, 12, Soft(Ink), 6) + Rect(-70, y - 13, 140, 26, Down(Lit(Parchment, 0.6), "#DDB070"), 11));

    /// <summary>
    /// The sheet has three panels, and the middle one gets a thin dark layer so that the folds
    /// show. The dots lead from beneath the place at the left to 28, 10, just short of the red
    /// cross.
    /// </summary>
    public static string Map(string place) =>
        Shape("M-92-62L-30-76L30-62L92-76V66L30 80L-30 66L-92 80Z", Soft(Parchment))
            + Shape("M-30-76L30-62V80L-30 66Z", Ink, 0.12)
        + Shape("M-76 10Q-80-50-24-48Q20-62 60-40Q90 0 70 44Q30 66-10 48Q-70 62-76 10Z", "#8CCB78", 0.6)
        + Each(Polar.Parse("-34,34 -20,42 -4,42 10,34 18,20 28,10"), step => Circle(step.X, step.Y, 3.5, Ink))
        + Emoji(place, -30, -12, 78) + Line("M40-18L64 6M64-18L40 6", "#E8304A", 9);

    /// <summary>
    /// Built from the back cover forwards: pages, ribbon, front cover, spine. The front cover ends
    /// at 66, so the ribbon, which starts there, seems to hang out from behind it. The whole is
    /// tilted by -6 degrees at the end.
    /// </summary>
    public static string Book(string colour, string emblem) =>
        At(0, 0,
            Rect(-66, -70, 136, 160, Shaded(colour, 0.5), 12) + Rect(-56, 60, 122, 22, "#FFF6E0", 6)
                + Shape("M24 66H44V98L34 90L24 98Z", "#FFC52E")
            + Rect(-66, -88, 136, 154, Soft(colour), 12) + Rect(-66, -88, 20, 166, Shaded(colour, 0.3), 10)
            + Stroked(Rect(-34, -74, 92, 126, Lit(colour, 0.5), 8, 0.5), "#FFD86A", 4) + Emoji(emblem, 12, -11, 78), 1, -6);

    public static string Fold(string figure, string colour)
    {
        // Neighbours in this list differ in brightness, so that faces next to each other in the
        // table stand apart.
        string[] tones = [Shaded(colour, 0.3), Lit(colour, 0.15), Shaded(colour, 0.12), Mix(colour, White, 0.4)];
        // An unknown figure throws here, before anything is drawn.
        var faces = (folds.GetValueOrDefault(figure) ?? throw Hero.Unknown("folded figure", figure)).Split('|');
        // Tones repeat after four faces: the fifth face of the fish has the first tone again, and
        // the pinwheel's eight run through them twice. Faces overlap, so their order in the table
        // decides which one hides another.
        return Stroked(Repeat(faces.Length, i => Shape(Corners(Polar.Parse(faces[i])), tones[i % tones.Length])), Shaded(colour),
            1.2);
    }
}
