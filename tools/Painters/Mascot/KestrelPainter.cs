/*
 * Yields one picture per entry in poses, each named after the order and the mood. A pose holds
 * ready SVG text for eyes, brow and extras together with angles for wings and head, and Bird joins
 * these with the parts that are the same in every mood. Bird's origin is on the ground between the
 * feet, so heights are negative; Head has its own origin at the middle of the skull.
 */
namespace Kestrane.Painters.Mascot;

/// <summary>The game's mascot, a young kestrel, in every mood. He stands on the lower edge of his picture.</summary>
public sealed class KestrelPainter : Painter
{
    const int Side = 560;
    const string Ink = "#34205E";
    const string Slate = "#4A5FB0";
    const string Amber = "#FFB62E";

    /// <summary>Wings are turned by degrees from hanging down; the head is tilted clockwise.</summary>
    static readonly Pose[] poses =
    [
        new("Hello", OpenEye, Brow(-8, -8), IsBeakOpen: true, LeftWing: 14, RightWing: 128, Tilt: -6),
        new("Curious", OpenEye, Brow(-12, -6), IsBeakOpen: false, LeftWing: 8, RightWing: 8, Tilt: 9),
        new("Happy", SmilingEye, "", IsBeakOpen: true, LeftWing: 62, RightWing: 62, Tilt: -4),
        new("InLove", HeartEye, "", IsBeakOpen: true, LeftWing: 126, RightWing: 126, Tilt: 0, Extra: Hearts),
        new("Worried", OpenEye, Brow(-22, -4), IsBeakOpen: false, LeftWing: 38, RightWing: 38, Tilt: -7, Extra: Drop(128, -296)),
        new("Sad", LoweredEye(14), Brow(-24, 0), IsBeakOpen: false, LeftWing: 0, RightWing: 0, Tilt: 6,
            Extra: Drop(-104, -206), RightEye: LoweredEye(-14)),
    ];

    /// <summary>
    /// Built on request rather than stored in a field: static fields are initialised in textual
    /// order, so a field down here would still be null when poses is filled.
    /// </summary>
    static string OpenEye =>
        Ellipse(0, 0, 41, 44, "#FFD75E") + Ellipse(0, 0, 34, 38, Down(Ink, "#5A3A9A"))
        + Circle(-11, -14, 12, White) + Circle(12, 14, 5.5, White, 0.85);

    static string SmilingEye => Line("M-30 10Q0-32 30 10", Ink, 14);

    static string HeartEye => Heart(0, 2, 1.25, 0) + Ellipse(-18, -16, 8, 6, White, 0.8);

    // Its lid falls to the left by the slope.
    static string LoweredEye(int slope) =>
        Clipped(Shape($"M-50 {slope - 16}L50 {-slope - 16}V54H-50Z", White), OpenEye)
        + Line($"M-40 {slope * 0.8 - 16}L40 {-slope * 0.8 - 16}", Ink, 8);

    /// <summary>
    /// These are in Bird's coordinates, where the upper edge of the picture is at y = -548.
    /// </summary>
    static string Hearts => Heart(-182, -468, 0.85, -18) + Heart(190, -482, 0.65, 16) + Heart(132, -520, 0.4, 8);

    /// <summary>
    /// The origin sits 12 above the lower edge because the toes reach 3 below it: their centre is
    /// at -10 and their radius is 13.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) =>
        poses.Select(pose => new Drawing($"{order.Name}/{pose.Name}", Side, Side, At(Side / 2, Side - 12, Bird(pose))) { Edge = Drawing.FirmEdge });

    /// <summary>
    /// Goes from back to front: the body covers the roots of tail, legs and wings, and the head
    /// covers the neck. Extra stays outside the tilted head, so hearts and drops don't lean with
    /// it. The right wing is a mirrored left one, so equal angles give a symmetrical pose.
    /// </summary>
    static string Bird(Pose pose) =>
        Tail() + Foot(-52) + Foot(52)
        + Wing(pose.LeftWing) + Mirrored(Wing(pose.RightWing))
        + Body() + At(0, -306, Head(pose), 1, pose.Tilt) + pose.Extra;

    /// <summary>
    /// The three feathers fan out at -62, -79 and -96 degrees from one point that the body later
    /// hides.
    /// </summary>
    static string Tail() =>
        Repeat(3, i => At(60, -80,
            Rect(-24, 0, 48, 140, Down("#B84E1E", "#E9813A"), 24) + Rect(-24, 98, 48, 16, Ink, 4, 0.75), 1, -62 - i * 17));

    static string Foot(double x) =>
        Rect(x - 11, -50, 22, 40, "#E98A14", 10) + Repeat(3, toe => Ellipse(x + (toe - 1) * 22, -10, 15, 13, Soft(Amber)));

    /// <summary>
    /// The last layer is the shade under the head. It is clipped to the same ellipse as the body,
    /// so the two must change together or the shade spills over the edge.
    /// </summary>
    static string Body() =>
        Ellipse(0, -156, 140, 128, Around(0.38, 0.3, 0.8, "#FFA858", "#F07F32", "#C4561E"))
        + Ellipse(0, -140, 100, 106, Around(0.42, 0.4, 0.7, "#FFFBF0", "#FFEBCB", "#F7CC98"))
        + Each<(int X, int Y)>([(-46, -128), (0, -120), (46, -128), (-24, -84), (24, -84)], spot =>
            At(spot.X, spot.Y, Shape("M-11-7Q0-1 11-7Q9 9 0 14Q-9 9-11-7Z", "#C9703A", 0.8)))
        + Clipped(Ellipse(0, -156, 140, 128, White), Glow(0, -190, 170, "#8A3A14", 0.55, 56));

    /// <summary>
    /// Drawn as the left wing, hanging from the shoulder at (-112, -206), which is also the point
    /// it turns about. The three long feathers get shorter (78, 70, 62) as they turn further (-2,
    /// 13, 28 degrees).
    /// </summary>
    static string Wing(double turn) =>
        At(-112, -206,
            Repeat(3, i =>
                At(0, 30, Ellipse(0, 62, 22, 78 - i * 8, Down("#5E78CC", i == 1 ? "#2F3A84" : "#3A4796")), 1, i * 15 - 2))
            + Ellipse(-12, 46, 46, 68, Around(0.35, 0.3, 0.8, "#A9C2F5", "#7793DE", Slate))
            + Each<(int X, int Y)>([(-30, 44), (-8, 60), (-26, 80)], spot => Ellipse(spot.X, spot.Y, 5, 8, Ink, 0.45)),
            1, turn);

    /// <summary>
    /// The tufts come before the skull, which hides their roots. The eyes are placed twice rather
    /// than mirrored, so their glints stay on the same side; an eye with a sloping lid therefore
    /// needs its own RightEye. The brow is mirrored.
    /// </summary>
    static string Head(Pose pose) =>
        Each<(int X, int Turn, double Size)>([(-26, -34, 0.75), (30, 38, 0.7), (0, 4, 1)], tuft =>
            At(tuft.X, -122, Shape("M-20 10Q-26-50 14-76Q8-40 22 10Z", Down("#FFB060", "#EC7A30")), tuft.Size, tuft.Turn))
        + Skull(Around(0.36, 0.22, 0.85, "#B4CBFA", "#7C98E2", Slate))
        + Clipped(Skull(White), Mask() + Mirrored(Mask()) + Glow(0, -138, 84, "#F58A3C", 1, 62))
        + Line("M-124-62Q-104-100-64-114", White, 11, 0.45)
        + At(-66, 4, pose.Eye) + At(66, 4, pose.RightEye ?? pose.Eye) + pose.Brow + Mirrored(pose.Brow)
        + At(0, 44, Beak(pose.IsBeakOpen));

    static string Skull(string fill) => Ellipse(0, 0, 168, 140, fill);

    // One half of the pale face.
    static string Mask() =>
        Shape("M1-24Q-28-78-80-70Q-152-52-146 34Q-140 130 1 150Z", Down(White, "#FFE6C4"))
        + Glow(-102, 62, 44, "#FF6F8E", 0.75);

    /// <summary>
    /// This is the left brow. A negative turn lifts its inner end, which looks worried, and a
    /// negative rise moves it up.
    /// </summary>
    static string Brow(double turn, double rise) => At(-68, -56 + rise, Line("M-22 2Q0-8 22 2", Ink, 9, 0.85), 1, turn);

    /// <summary>
    /// The open mouth is painted first so that the upper beak overlaps its top.
    /// </summary>
    static string Beak(bool isOpen) =>
        (isOpen ? Ellipse(0, 26, 27, 30, "#E98A14") + Ellipse(0, 24, 19, 23, "#8A1E42") + Ellipse(0, 36, 13, 10, "#FF7D98") : "")
        + Shape(isOpen ? "M-32 2Q0-44 32 2Q18 14 0 28Q-18 14-32 2Z" : "M-30 0Q0-42 30 0Q20 24 0 44Q-20 24-30 0Z",
            Down("#FFE07A", Amber, "#EE8A14"))
        + Ellipse(-8, -8, 9, 5, White, 0.7);

    static string Heart(double x, double y, double scale, double turn) =>
        At(x, y, Shape("M0 32C-56-4-30-48 0-20C30-48 56-4 0 32Z", Down("#FF7D98", "#EE2F5A")), scale, turn);

    static string Drop(double x, double y) =>
        At(x, y - 60, Shape("M0-30Q24 4 20 14A20 20 0 0 1-20 14Q-24 4 0-30Z", Down("#D4F4FF", "#4CB8F5"))
            + Ellipse(-7, 12, 4, 7, White, 0.8));

    /// <summary>
    /// Extra defaults to nothing, and a null RightEye means that both eyes are the same.
    /// </summary>
    sealed record Pose(
        string Name, string Eye, string Brow, bool IsBeakOpen, double LeftWing, double RightWing, double Tilt, string Extra = "",
        string? RightEye = null);
}
