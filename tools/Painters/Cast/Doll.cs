/*
 * Stacks the SVG of a person from Head, Limbs and Clothes, later shapes covering earlier ones.
 * Draw() gives the whole figure, and Draw(Gesture) a patch of face under the same neck transform,
 * so that it lands on the head drawn before. The body outline is shared: it is filled, it clips
 * the clothes, and it catches the shadows of the forearms.
 */
namespace Kestrane.Painters.Cast;

/// <summary>
/// A whole person, turned a little to the right, around x = 0 from the hair at y = 0 down to <see cref="Ground"/>.
/// </summary>
sealed record Doll(Person Person, Emotion Emotion, HeadOutlines Outlines)
{
    public const double Ground = 1420;

    /// <summary>
    /// Set once at construction; a copy made by "with" that changes Emotion or Person keeps its old
    /// arms unless Pose is set as well.
    /// </summary>
    public Pose Pose { get; init; } = Emotion.Pose(Person);

    /// <summary>Which foot is ahead: -1, 1, or 0 for standing.</summary>
    public int Step { get; init; }

    public bool FromBehind { get; init; }

    public string Draw()
    {
        var (head, limbs, clothes) = (new Head(Person, Emotion, Outlines), new Limbs(Person), new Clothes(Person, FromBehind));
        var body = BodyOutline();
        var forearms = limbs.Forearm(Pose.Left, -1, body) + limbs.Forearm(Pose.Right, 1, body);
        var trunk = limbs.Leg(1, Step, FromBehind) + limbs.Leg(-1, Step, FromBehind)
            + limbs.UpperArm(Pose.Left, -1) + limbs.UpperArm(Pose.Right, 1)
            + Shape(body, Soft(Person.Top)) + Clipped(Shape(body, White), clothes.OnBody() + Roundness())
            + Shape("M-42 540H46V632Q2 690-42 632Z", Down(Stop(Person.SkinInShade(0.6), 1, 0.3), Person.Skin)) + clothes.AtNeck();
        // From the front the forearms come last, over the body; from behind they come first, so
        // that the trunk hides them.
        return FromBehind
            ? forearms + trunk + OnNeck(head.Back())
            : OnNeck(head.Behind()) + trunk + OnNeck(head.Front()) + forearms;
    }

    /// <summary>What is laid over the face while it makes a gesture.</summary>
    public string Draw(Gesture gesture) => OnNeck(new Head(Person, Emotion, Outlines, gesture).Patch());

    /// <summary>
    /// SVG applies the last transform first: the head's middle moves from 384 to 0, then the head
    /// turns around (0, 580).
    /// </summary>
    string OnNeck(string shapes) => Transformed($"rotate({Emotion.Tilt} 0 580) translate({-HeadOutlines.Middle} 0)", shapes);

    string BodyOutline()
    {
        var (wide, waist) = (Math.Round(118 * Person.Build), Math.Round((Person.IsWoman ? 88 : 104) * Person.Build));
        return $"M-46 628Q{10 - wide} 640 {-wide - 8} 690Q{-wide} 800 {-waist} 900Q{-wide - 4} 970 {-wide} 1040"
            + $"Q0 1085 {wide} 1040Q{wide + 4} 970 {waist} 900Q{wide} 800 {wide + 8} 690Q{wide - 10} 640 46 628Z";
    }

    string Roundness()
    {
        // With Build 1 this is 138, past the outline's widest 126, so the shading reaches both
        // edges.
        var half = 118 * Person.Build + 20;
        return Rect(-half, 600, 2 * half, 500,
            Across(Stop("#3A1650", 0.16), Stop("#FFF3D6", 0.06, 0.2), Stop("#3A1650", 0, 0.6), Stop("#3A1650", 0.36)));
    }
}
