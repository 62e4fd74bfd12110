/*
 * Puts an emoji into a setting, such as an easel, a plinth or a leaded window, and returns the
 * whole as a string of shapes around 0, 0. Hero.Craft calls one method for each kind of work. Cast
 * recolours shapes with a filter and serves both Statue here and Jewels.Coin. Frames and grounds
 * come before the emoji, while mosaic joints come after it.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>An emoji shown as a work of art: painted, photographed, carved, leaded or tiled.</summary>
static class Exhibits
{
    const string Wood = "#B8763E";
    const string Lead = "#3A2C58";

    public static string Easel(string subject) =>
        Line("M-6-92L-58 92M6-92L58 92M0 40V80", Wood, 11) + Rect(-74, -76, 148, 124, "#FFF9EC", 5)
        + Rect(-66, -68, 132, 108, Down("#9CD8FF", "#FFE9C0"), 2) + Emoji(subject, 0, -14, 100)
        + Rect(-84, 44, 168, 14, Soft(Wood), 6);

    public static string Photo(string subject) =>
        At(0, 0, Rect(-70, -82, 140, 164, "#DCD2EE", 6), 1, 9)
        + At(0, 0, Rect(-72, -86, 144, 172, Down(White, "#EFE7FF"), 6) + Rect(-61, -75, 122, 122, Down("#58A8F5", "#C8F0D8"), 2)
            + Emoji(subject, 0, -13, 108) + Line("M-36 66q10-9 18 0t18 0t18 0t18 0", "#8F6BE8", 3.5), 1, -7);

    public static string Puppet(string subject) =>
        Line("M-62-76L-44 20M62-92L44 20M0-84V-20", "#8C7CB0", 2) + Line("M-66-74L66-94", Wood, 11)
        + Line("M-34-96L34-72", Lit(Wood), 11) + Emoji(subject, 0, 26, 138);

    public static string Statue(string material, string subject) =>
        Rect(-50, 54, 100, 30, Soft("#CFC6DE")) + Rect(-62, 44, 124, 14, Soft("#E6DFF0"), 4)
            + Rect(-68, 80, 136, 15, Soft("#E6DFF0"), 4)
        + Cast(material, Emoji(subject, 0, -22, 152));

    /// <summary>Shapes in one material: their brightness picks between its shade and its shine.</summary>
    public static string Cast(string material, string shapes)
    {
        // One matrix row each for red, green and blue. The weights 0.3, 0.59 and 0.11 add up to 1,
        // so black becomes the shade, white the shine, and the rest falls between: with a shade of
        // 0.2 and a shine of 0.8, a middle grey gives 0.5. The fixed last row keeps the alpha as
        // it was.
        var rows = Repeat(3, channel =>
        {
            var (shade, shine) = (Level(Shaded(material, 0.75), channel), Level(Mix(material, White, 0.4), channel));
            var span = shine - shade;

            // The shade is added through the alpha column: the renderer scales the constant one by 255.
            return $"{span * 0.3:0.###} {span * 0.59:0.###} {span * 0.11:0.###} {shade:0.###} 0 ";
        });
        return Filtered($"""<feColorMatrix type="matrix" values="{rows}0 0 0 1 0"/>""", shapes);

        // Reads two hex digits after the # as a share of 255, so channel 1 of #FF8000 is 128 /
        // 255, about 0.5. The colour must have six digits.
        static double Level(string colour, int channel) => Convert.ToInt32(colour.Substring(1 + 2 * channel, 2), 16) / 255.0;
    }

    public static string Window(string colour, string subject)
    {
        var edge = Polar.Parse("0,-96 44,-74 70,-36 72,10 72,52 72,92 24,92 -24,92 -72,92 -72,52 -72,10 -70,-36 -44,-74");
        string[] panes = [colour, Mix(colour, White, 0.45), Mix(colour, "#FFD15C", 0.6), Mix(colour, "#6A45C9", 0.45)];
        // Each pane is a triangle from the shared centre 0, 10 to two neighbouring corners. The
        // remainder joins the last corner, 12, back to corner 0, so the corners must be listed in
        // order round the window.
        var glass = Repeat(edge.Length, i =>
            Shape(Corners((0, 10), edge[i], edge[(i + 1) % edge.Length]), panes[i % panes.Length]));
        // The disc hides the point where the panes meet and gives the emoji an even ground.
        return Stroked(glass + Circle(0, 10, 52, Outward(White, Lit(colour, 0.7))), Lead, 4) + Line(Corners(edge), Lead, 9)
            + Emoji(subject, 0, 10, 90);
    }

    public static string Mosaic(string colour, string subject)
    {
        // The half is 14 * 12 / 2 = 84, so the tiles fill the square from -84 to 84, and the plate
        // behind them stands out by 5 on each side.
        const int tiles = 14, side = 12, half = tiles * side / 2;
        return Rect(-half - 5, -half - 5, 2 * half + 10, 2 * half + 10, "#E8DCC8", 8) + Repeat(tiles * tiles, Tile)
            + Emoji(subject, 0, 0, 138)
            + Line(Repeat(tiles + 1, i => $"M{i * side - half} {-half}V{half}M{-half} {i * side - half}H{half}"), "#FFF6E4", 1.5,
            0.8);

        string Tile(int i)
        {
            var (column, row) = (i % tiles, i / tiles);
            var isBorder = column is 0 or tiles - 1 || row is 0 or tiles - 1;
            // Border tiles alternate between the plain colour and a shade of 0.55, like a
            // chessboard. Inside, the remainder of i * i by 7 is 0, 1, 2 or 4, so the share of
            // white is 0.2, 0.26, 0.32 or 0.44: uneven to the eye, yet the same on each run.
            var fill = isBorder ? Shaded(colour, (column + row) % 2 * 0.55) : Mix(colour, White, 0.2 + i * i % 7 * 0.06);
            return Rect(column * side - half, row * side - half, side, side, fill);
        }
    }

    /// <summary>
    /// The six joints run across the bright side only. Their ends move by the slopes of its two
    /// edges, so a change to those corners needs new steps here.
    /// </summary>
    public static string Pyramid() =>
        Shape("M0-72L-102 84L30 92Z", Down("#FFE09A", "#F0B050")) + Shape("M0-72L30 92L102 72Z", Down("#D9903F", "#B06A30"))
        + Repeat(6, i => Line($"M{-14.6 * (i + 1)} {-50 + i * 22.3}L{4.3 * (i + 1)} {-49 + i * 23.4}", "#B06A30", 2, 0.5))
        + Shape("M0-72L-21-40L6-38L21-42Z", Soft("#FFD23C")) + Shape("M-40 88V62Q-30 50-20 63V89Z", "#6A3A28");
}
