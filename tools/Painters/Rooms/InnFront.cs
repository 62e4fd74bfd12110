/*
 * Draws the inn's front as one SVG string around (0, 0), with the ground at y = 0 and heights
 * negative. The constructor's flag picks the palette once and is read again wherever light,
 * flowers or damage depend on it. Draw joins the parts from back to front, and these share Window,
 * Masonry and Leaves, while Noise keeps stones, tiles and foliage the same in repeated drawings.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>Quillmere Inn from the mere. It stands on (0, 0), 940 units wide and 800 high.</summary>
/// <param name="isRestored">Lit up and in bloom, rather than dark and boarded up.</param>
sealed class InnFront(bool isRestored)
{
    const string Lamplight = "#FFC86A";

    /// <summary>
    /// Lit and Shaded derive further tones from these five colours, so changing stone, for example,
    /// also changes sills, steps and chimney caps.
    /// </summary>
    readonly string plaster = isRestored ? "#F6D8BC" : "#9A90B8";
    readonly string stone = isRestored ? "#B890A4" : "#6E6694";
    readonly string timber = isRestored ? "#7A3E48" : "#3E3260";
    readonly string roof = isRestored ? "#C2506A" : "#54427E";
    readonly string paint = isRestored ? "#2B9AA0" : "#3A6682";

    /// <summary>Whether the observatory shows, which is a secret until the last chapter.</summary>
    public bool HasDome { get; init; }

    /// <summary>
    /// The dome and chimneys come first so that the roof hides their feet: scaled by 0.8 and moved
    /// by -112, the dome's base at -540 lands at -544, just under the ridge at -560. The gable must
    /// follow the wing it stands before, and the bushes cover the foot of the walls.
    /// </summary>
    public string Draw() =>
        (HasDome ? At(24, -112, Dome(), 0.8) : "") + Chimney(-290, -650) + Chimney(110, -630) + Wing() + Gable() + Conservatory()
        + Door() + InnSign() + Ivy(-372, 9) + Ivy(150, 5) + Each([-400, -300, -185, 190, 300], Bush)
        + (isRestored ? Garland(-380, -150) + Garland(150, 330) : "");

    /// <summary>
    /// Before the restoration one lower window, at -200, is lit already, while those at -206 above
    /// and 230 below are boarded up.
    /// </summary>
    string Wing() =>
        Masonry(-370, -190, 700, 190) + Rect(-384, -370, 728, 186, Soft(plaster))
        + Line("M-384-188H344" + Each([-378, -262, -150, 150, 338], x => $"M{x} -370V-188") + "M290-370L338-290M290-188L338-270",
            timber, 13)
        + Rect(-384, -370, 728, 50, Down(Stop(Night, 0.45), Stop(Night, 0)))
        + Tiled("M-424-356Q-372-420-346-560H306Q332-420 384-356Z", -424, -560, 808, 204)
        + Each([-250, 215], Dormer)
        + Each([-320, -206, 222], x => Window(x, -322, 62, 92, isLit: isRestored, isBoarded: !isRestored && x == -206))
        + Each([-300, -200, 230], x => Window(x, -146, 64, 96, isLit: isRestored || x == -200, isBoarded: !isRestored && x > 0));

    /// <summary>
    /// The fading strip at the right is the gable's shadow on the wing, so it precedes the gable's
    /// own walls. The wide dark stroke lies 8 below the roof stroke and shows beneath it as the
    /// thickness of the roof.
    /// </summary>
    string Gable() =>
        Rect(140, -380, 34, 380, Across(Stop(Night, 0.35), Stop(Night, 0))) + Masonry(-140, -200, 280, 200)
        + Shape("M-152-196V-440L0-650L152-440V-196Z", Soft(Lit(plaster, 0.15)))
        + Line("M-152-198H152M-150-410H150M-146-198V-440M146-198V-440M0-410V-198M-70-410L-110-490M70-410L110-490", timber, 13)
        + Line("M-196-396Q-90-510 0-664Q90-510 196-396", Shaded(roof, 0.45), 40)
        + Line("M-196-404Q-90-518 0-672Q90-518 196-404", roof, 26)
        + Each([-72, 72], x => Window(x, -356, 62, 100, isRestored, isBoarded: false))
        + (isRestored ? Glow(0, -492, 90, Lamplight, 0.6) : "")
        + Circle(0, -492, 42, timber) + Circle(0, -492, 32, Pane(isRestored))
        + Line("M-32-492H32M0-524V-460", timber, 5)
        + Line("M0-680V-770", timber, 7) + Emoji("feather", 4, -780, 84, isRestored ? 40 : 100);

    string Conservatory() =>
        Shape("M330-250Q450-240 470-150V0H330Z", isRestored ? Down("#BFF0E0", "#FFE6A0") : Down("#5E6A9A", "#3A3C6E"), 0.92)
        + Line("M330-250Q450-240 470-150V-20M330-150H470M330-70H470M378-240V-20M426-218V-20", Lit(plaster, 0.2), 7)
        + Masonry(330, -44, 146, 44);

    /// <summary>
    /// Drawn around x = 240 in colours that do not depend on the restoration; Draw moves and scales
    /// it into place.
    /// </summary>
    static string Dome() =>
        Rect(130, -620, 220, 80, Soft("#D8B8C0")) + Shape("M116-616a124 128 0 0 1 248 0Z", Puffed("#3FB8B0"))
        + Shape("M190-616L214-742H252L244-616Z", Down("#FFF6D0", Lamplight)) + Rect(108, -624, 264, 18, Soft("#FFC247"), 9)
        + Line("M220-660L150-770", "#FFF3E0", 26) + Line("M156-760L140-786", "#FFC247", 36);

    /// <summary>
    /// (x, y) is the shaft's upper left corner. Smoke drifts left by 5i², so the five puffs shift
    /// by 0, 5, 20, 45 and 80 while they grow and fade.
    /// </summary>
    string Chimney(double x, double y) =>
        Rect(x + 8, y - 34, 18, 30, Soft(roof), 3) + Rect(x + 34, y - 26, 18, 30, Soft(roof), 3) + Masonry(x, y, 60, 130)
        + Rect(x - 8, y - 8, 76, 18, Lit(stone, 0.2), 4)
        + (isRestored ? Repeat(5, i => Glow(x + 20 - i * i * 5, y - 60 - i * 34, 26 + i * 9, "#E8D8FF", 0.5 - i * 0.08)) : "");

    string Dormer(int x) =>
        Shape($"M{x - 46} -400v-76l46-44l46 44v76Z", Soft(plaster)) + Line($"M{x - 60} -466l60-60l60 60", Shaded(roof), 16)
        + Window(x, -474, 44, 60, isRestored, isBoarded: false, hasShutters: false);

    /// <summary>
    /// The left lantern burns in both states, the right one only after the restoration.
    /// </summary>
    string Door() =>
        Shape("M-66 0V-112a66 66 0 0 1 132 0V0Z", Lit(stone, 0.3)) + Shape("M-50 0V-110a50 50 0 0 1 100 0V0Z", Soft(paint))
        + Line("M-17-150V0M17-150V0", Shaded(paint, 0.4), 3) + Circle(32, -66, 6, "#FFC247")
        + Rect(-84, -6, 168, 16, Lit(stone, 0.35), 5) + Rect(-104, 8, 208, 18, Lit(stone, 0.15), 6)
        + Each([-102, 102], x => (isRestored || x < 0 ? Glow(x, -128, 90, Lamplight) : "")
            + Rect(x - 12, -146, 24, 36, Pane(isRestored || x < 0), 6) + Shape($"M{x - 18} -144l18-18l18 18Z", timber));

    /// <summary>
    /// The board has its own origin on the bracket, so that the old sign tilts by 16 around its
    /// hanging point while the bracket stays put.
    /// </summary>
    string InnSign() =>
        Line("M-384-300H-490M-384-250Q-400-296-450-300", Lit(timber, 0.4), 8) + At(-446, -298,
            Line("M-26 0V24M26 0V24", Lit(timber, 0.4), 4) + Rect(-46, 22, 92, 84, Soft("#FFC247"), 16)
            + Rect(-39, 29, 78, 70, Soft(paint), 11) + Emoji("feather", 0, 64, 60), 1, isRestored ? 0 : 16);

    /// <summary>
    /// x is the middle and y the top. The shutters are a single rectangle behind the pane, 38
    /// wider, of which 19 shows on either side. Flowers and boards have fixed spans of 60 and 88,
    /// whatever the width, which suits windows a little over 60 wide.
    /// </summary>
    string Window(double x, double y, double width, double height, bool isLit, bool isBoarded, bool hasShutters = true) =>
        (isLit ? Glow(x, y + height / 2, height * 1.1, Lamplight, 0.6) : "")
        + (hasShutters ? Rect(x - width / 2 - 19, y + 6, width + 38, height - 8, Soft(paint), 4) : "")
        + Stroked(Rect(x - width / 2, y, width, height, Pane(isLit), 12), timber, 6)
        + Line($"M{x} {y}v{height}M{x - width / 2} {y + height * 0.42:0}h{width}", timber, 4)
        + Rect(x - width / 2 - 10, y + height, width + 20, 12, Lit(stone, 0.3), 4)
        + (isRestored && hasShutters ? Repeat(6, i => Circle(x - 30 + i * 12, y + height - i % 2 * 6, 8, Blossom(i))) : "")
        + (isBoarded ? Line($"M{x - 44} {y + 22}l88 20M{x - 44} {y + 74}l88-16", "#8A7484", 16) : "");

    static string Blossom(int place) => place % 3 == 0 ? "#4FB880" : place % 3 == 1 ? "#FF7A9A" : "#FFE08A";

    static string Pane(bool isLit) => isLit ? Down("#FFF6C8", "#FFB040") : Along(0, 0, 1, 1, "#4A4486", "#201A48");

    /// <summary>
    /// Stones of 50 by 24 repeat every 54 and 28, and the darker backing shows as joints. Odd rows
    /// move left by 27, hence the spare columns: a width of 700 gets 12 + 2 = 14, reaching 729
    /// before clipping.
    /// </summary>
    string Masonry(double x, double y, double width, double height) =>
        Clipped(Rect(x, y, width, height, White), Rect(x, y, width, height, Shaded(stone, 0.3))
            + Repeat((int)height / 28 + 1, row => Repeat((int)width / 54 + 2, i => Rect(x + i * 54 - row % 2 * 27, y + row * 28,
                50, 24, Mix(Lit(stone, 0.15), Shaded(stone, 0.2), Noise(i, row)), 7))));

    /// <summary>
    /// The rectangle must be the bounding box of the outline. Rows climb from the eaves in steps of
    /// 26, and eight of them cover 222, enough for the roof's 204. An old roof leaves out tiles
    /// whose noise is below 0.06, baring the dark backing.
    /// </summary>
    string Tiled(string outline, double x, double y, double width, double height) =>
        Clipped(Shape(outline, White), Shape(outline, Shaded(roof, 0.55)) + Repeat(8, up => Repeat((int)width / 38 + 2, i =>
            !isRestored && Noise(up, i) < 0.06 ? "" : Rect(x + i * 38 - up % 2 * 19, y + height - 40 - up * 26, 36, 40,
                Mix(Lit(roof, 0.14), Shaded(roof, 0.25), Noise(i, up)), 14))));

    /// <summary>
    /// Nine sprays make 45 leaves, 7.5 apart, and so climb 330. The spread of 80 - i narrows the
    /// plant upwards, and x also seeds it, so the two plants differ.
    /// </summary>
    string Ivy(double x, int sprays) =>
        Repeat(sprays * 5, i => Circle(x + (Noise(i, x) - 0.4) * (80 - i), -i * 7.5, 11 + Noise(x, i) * 9, Puffed(Leaves(i))));

    string Bush(int x) => Repeat(4, i => Circle(x - 36 + i * 24, 2 - i % 3 * 9, 26 + Noise(x, i) * 10, Puffed(Leaves(i))));

    string Leaves(int place) => Mix(isRestored ? "#3E9C74" : "#34507A", "#24306A", Noise(place) * 0.5);

    /// <summary>
    /// Lights sit in the middle of eight equal parts, not at the ends. The sine is added to y,
    /// which grows downwards, so the row sags from about -345 to -325.
    /// </summary>
    static string Garland(double from, double to) =>
        Repeat(8, i => At(from + (to - from) * (i + 0.5) / 8, -350 + 26 * Math.Sin(Math.PI * (i + 0.5) / 8),
            Glow(0, 0, 20, "#FFE08A") + Circle(0, 0, 4.5, "#FFF8D8")));
}
