/*
 * Turns a pose into arms and a step into legs, in the doll's coordinates. UpperArm and Forearm are
 * separate so that Doll can put the body between them; they meet at the elbow with the same
 * radius. Capsule shapes sleeves, trouser legs and fingers. Hands are drawn pointing up from a
 * wrist at (0, 0) and then turned along the forearm.
 */
namespace Kestrane.Painters.Cast;

/// <summary>The arms and legs of a doll. A side is -1 for the left of the picture and 1 for the right.</summary>
sealed class Limbs(Person person)
{
    /// <summary>
    /// Used as a radius, so a sleeve is about twice as wide.
    /// </summary>
    readonly double thickness = person.IsWoman ? 37 : 45;
    /// <summary>
    /// Laid across both arms in the doll's coordinates, so upper arm and forearm match at the
    /// elbow; the skin's gradient is laid around a wrist instead.
    /// </summary>
    readonly string sleeve = Between(-260, 600, 330, 1000, Lit(person.Top, 0.2), person.Top, Shaded(person.Top));
    readonly string skin = Between(-40, -90, 40, 10, Lit(person.Skin, 0.15), person.SkinInShade(0.15));

    public string Leg(int side, int step, bool fromBehind)
    {
        var ahead = step * side;
        // ahead is 1 for the leading leg, -1 for the other and 0 when standing. With Build 1 and
        // step 1 the right foot is at (110, 1420) and the left at (-110, 1360). From behind the
        // leading foot is the farther one and goes up, to 1340.
        var (x, y) = (side * 52 * person.Build + ahead * 58, 1390 + ahead * (fromBehind ? -40 : 40) - side * 10);
        var cloth = Across(Lit(person.Trousers, 0.1), Shaded(person.Trousers, side > 0 ? 0.45 : 0.25));
        var shoe = Shape("M-44-18Q0-34 38-20Q96 2 90 36Q60 56-36 38Q-52 20-44-18Z", Puffed("#8A4A2E"))
            + Line("M-38 38Q50 58 88 38", "#F6E3C8", 11);
        return Shape(Capsule(side * 56 * person.Build, 1010, Math.Round(62 * person.Build), x, y - 45, 40), cloth)
            + At(x, y, shoe, turn: fromBehind ? -16 : 8) + Rect(x - 46, y - 48, 92, 34, Lit(person.Trousers, 0.3), 14);
    }

    public string UpperArm(Arm arm, int side) =>
        Shape(Capsule(
            side * (118 * person.Build - 14), 690, thickness + 5, Out(arm.ElbowX, side), arm.ElbowY, thickness - 4), sleeve);

    /// <summary>Forearm and hand, with the shadow that they throw on the body.</summary>
    public string Forearm(Arm arm, int side, string body)
    {
        var (elbow, wrist) = (Out(arm.ElbowX, side), Out(arm.WristX, side));
        // The sleeve stops a fifth short of the wrist: between 830 and 965 its last circle is
        // centred at 938, and the cuff covers the join.
        var outline = Capsule(elbow, arm.ElbowY, thickness - 4,
            double.Lerp(wrist, elbow, 0.2), double.Lerp(arm.WristY, arm.ElbowY, 0.2), thickness - 8);
        var hand = side < 0 ? Mirrored(Draw(arm.Hand)) : Draw(arm.Hand);
        var cuff = Rect(4 - thickness, -2, 2 * thickness - 8, 28, Soft(Lit(person.Top, 0.4)), 11);
        // Hands point up, so 90 is added: an arm straight down has an angle of 90 and turns its
        // hand by 180.
        var angle = double.RadiansToDegrees(Math.Atan2(arm.WristY - arm.ElbowY, wrist - elbow)) + 90;
        return Clipped(Shape(body, White), At(4, 10, Shape(outline, "#3A1650", 0.22)))
            + Shape(outline, sleeve) + At(wrist, arm.WristY, hand + cuff, turn: angle);
    }

    /// <summary>The outline around two circles.</summary>
    static string Capsule(double x1, double y1, double radius1, double x2, double y2, double radius2)
    {
        // Edge steps sideways from a centre, and a negative radius takes the other side. For a
        // line straight down sin is 1 and cos 0, so the edges lie at x + radius and x - radius,
        // and each arc is a half circle.
        var (sin, cos) = Math.SinCos(Math.Atan2(y2 - y1, x2 - x1));
        return $"M{Edge(x1, y1, radius1)}L{Edge(x2, y2, radius2)}A{radius2} {radius2} 0 0 1 {Edge(x2, y2, -radius2)}"
            + $"L{Edge(x1, y1, -radius1)}A{radius1} {radius1} 0 0 1 {Edge(x1, y1, radius1)}Z";

        string Edge(double x, double y, double radius) => $"{x + sin * radius:0.##} {y - cos * radius:0.##}";
    }

    // A broad body pushes the arms outward, but hands that meet before it must still meet.
    double Out(double x, int side) => side * (x > 100 ? x + (person.Build - 1) * 90 : x);

    /// <summary>
    /// The distance from 1.4 makes the second finger the longest: the tips are centred at -91.4,
    /// -100.4, -98.6 and -89.6.
    /// </summary>
    string Draw(Hand hand) => hand switch
    {
        Hand.Open => Repeat(4, i => Shape(Capsule(-21 + i * 14, -42, 11, -39 + i * 26, -104 + Math.Abs(i - 1.4) * 9, 10), skin))
            + Shape(Capsule(-14, -18, 14, -54, -50, 10.5), skin) + Ellipse(0, -30, 32, 34, skin)
            + Line("M-14-38Q0-30-2-14", person.SkinInShade(0.4), 3, 0.5),
        Hand.Fist => Closed(36, "M-12-61V-44M3-63V-44M17-58V-43"),
        _ => Closed(43, "M-9-74V-54M7-75V-54M20-66V-52"),
    };

    /// <summary>
    /// The palm's lower end stays at 8 for either length; its top is 8 - 2 * length, so -64 for a
    /// fist and -78 for a relaxed hand.
    /// </summary>
    string Closed(double length, string fingers) =>
        Ellipse(0, 8 - length, 33, length, skin) + Shape(Capsule(-16, -14, 14, -34, -42, 11), skin)
        + Line(fingers, person.SkinInShade(0.5), 3.5, 0.6);
}
