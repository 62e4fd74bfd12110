/*
 * Draws one piece of the sea for the order's subject, or passes a "view/" subject's shapes to
 * View. Shapes are SVG strings, laid from back to front: foam, sand, grass, then what stands on
 * them. Step, Ripples, TreasureIsland, Boat and Buoy are drawn around (0, 0) and placed with At,
 * so the views can use island and boat again at other sizes. Shore and Palms use the coordinates
 * of their picture directly.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.SurvivalRun;

/// <summary>
/// The sea of the survival run. Subjects: "step", "ripples", "treasure", "shore", "palms", "boat", "buoy", and the views of its
/// cards: "view/day", "view/dusk", "view/night", "view/won".
/// </summary>
public sealed partial class IslandPainter : Painter
{
    static readonly string sand = Down("#FFE9B0", "#E8B468");

    /// <summary>
    /// The offsets leave room for what rises above the origin: the treasure's glow reaches 400 up
    /// and its foam 92 down, so with the origin at 410 they fill 10 to 502 of 520.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        order.Subject switch
        {
            "step" => new Drawing(order.Name, 380, 260, At(190, 130, Step())) { Scale = 1.7 },
            "ripples" => new Drawing(order.Name, 380, 260, At(190, 150, Ripples())),
            "treasure" => new Drawing(order.Name, 760, 520, At(380, 410, TreasureIsland())) { Scale = 1.3 },
            "shore" => new Drawing(order.Name, 320, 320, Shore()) { Scale = 1.3 },
            "palms" => new Drawing(order.Name, 360, 360, Palms()) { Scale = 1.3 },
            "boat" => new Drawing(order.Name, 180, 180, At(90, 136, Boat())) { Scale = 1.3, Edge = 0.16 },
            "buoy" => new Drawing(order.Name, 300, 300, At(150, 150, Buoy())) { Scale = 1.2, Edge = Drawing.FirmEdge },
            "view/day" => View(order, DayView()),
            "view/dusk" => View(order, DuskView()),
            "view/night" => View(order, NightView()),
            "view/won" => View(order, WonView()),
            _ => throw new OrderException($"The sea has no '{order.Subject}'."),
        },
    ];

    // The middle of its lawn is the middle of the picture, which is where the crowd stands.
    static string Step() =>
        Ring(62, 176, 54, 0.33) + Ellipse(0, 58, 152, 44, White, 0.45)
        + Shape("M-132 0L-122 56Q-70 92 0 90Q80 92 124 56L132 0Z", Across("#C9A282", "#A0785E", "#6E4E48"))
        + Line("M-70 44l4 36M72 44l-4 36M4 58v30", "#4A2E2E", 4, 0.25)
        + Ellipse(0, 10, 136, 52, "#2F9646") + Ellipse(0, 0, 136, 50, Down("#B4F078", "#5CC452"))
        + Tuft(-104, 4, 0.7) + Tuft(108, 10, 0.6) + Circle(-70, 26, 4, White) + Circle(76, -22, 3.5, "#FFE680");

    /// <summary>
    /// The dark ellipse has the radii of the middle ring, 112 by 38, so that ring becomes its rim.
    /// </summary>
    static string Ripples() =>
        Ellipse(0, 0, 112, 38, "#0A4C9C", 0.4) + Ring(0, 150, 52, 0.27) + Ring(0, 112, 38, 0.47) + Ring(0, 60, 19, 0.33);

    /// <summary>
    /// The glow comes after the palms and before the chest, so it shines over the trees but behind
    /// chest and treasure. Both the "treasure" picture and two views show this island.
    /// </summary>
    static string TreasureIsland() =>
        Ellipse(0, 6, 350, 86, White, 0.33) + Ellipse(0, 0, 318, 72, sand) + Ellipse(0, -32, 250, 52, Down("#9BE26A", "#45AE4E"))
        + Standing("palm-tree", -210, -16, 270) + Standing("palm-tree", 220, -16, 240, mirrored: true)
        + Glow(0, -140, 260, "#FFF3A0", 0.95)
        + At(0, -96, Chest.Kinds["red"].Open(), 1.2)
        + At(-135, 14, Treasure.Pile(2), 0.58) + At(137, 14, Treasure.Pile(2), 0.58)
        + Sparkle(-120, -240, 22) + Sparkle(124, -226, 26);

    /// <summary>
    /// Five fronds fan out from the lower left corner, turned from -15 to 73 degrees. The middle
    /// one is largest: the scales are 0.55, 0.65, 0.75, 0.65 and 0.55.
    /// </summary>
    static string Shore() =>
        Ellipse(40, 310, 250, 130, White, 0.27) + Ellipse(30, 315, 230, 112, sand)
        + Repeat(5, i => Frond(0, 320, 0.75 - 0.1 * Math.Abs(i - 2), -15 + i * 22)) + Standing("crab", 186, 296, 96);

    /// <summary>
    /// Here the fronds lean left, from -85 to -13 degrees, and their root at 372 lies just below
    /// the picture's edge of 360.
    /// </summary>
    static string Palms() =>
        Ellipse(320, 340, 270, 170, White, 0.27) + Ellipse(330, 345, 250, 150, sand)
        + Standing("palm-tree", 280, 290, 280) + Repeat(4, i => Frond(360, 372, 0.58, -85 + i * 24))
        + Standing("spiral-shell", 160, 330, 70);

    static string Boat() =>
        Ellipse(0, 20, 80, 16, White, 0.33) + Shape("M-56 0H58L40 24H-42Z", Down("#F5566E", "#A81C42"))
        + Shape("M3-8V-126Q54-70 56-8Z", White) + Shape("M-6-8V-100Q-34-60-50-8Z", "#FFD15C");

    /// <summary>
    /// Width and height are radii, so 150 makes a ring 300 wide. It is centred on x = 0; to have it
    /// elsewhere, wrap it in At as DuskView does.
    /// </summary>
    static string Ring(double y, double width, double height, double opacity) =>
        Stroked(Ellipse(0, y, width, height, "none"), White, 5, opacity);

    static string Tuft(double x, double y, double scale) =>
        At(x, y, Shape("M-14 0Q-16-16-26-26Q-8-22-5-6Q-6-26 2-40Q9-22 6-6Q12-20 26-24Q16-14 14 0Z", "#2F9646"), scale);

    static string Frond(double x, double y, double scale, double turn) =>
        At(x, y, Shape("M0 0C-60-60-58-170 0-250C58-170 60-60 0 0", Across("#55B77A", "#2FA35C", "#1D7244"))
            + Line("M0 0V-225", White, 4, 0.18), scale, turn);
}
