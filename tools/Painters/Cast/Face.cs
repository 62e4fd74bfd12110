/*
 * Draws the features as one string, later ones over earlier: both halves, glasses, mouth,
 * moustache, nose and at times a tear. Half builds a side for positive x and flips it for the
 * other, so x grows away from the nose in the code of eye and brow. The emotion's numbers bend
 * lids, brows and irises, while the gesture replaces only the open eyes or the mouth, which lets
 * Head.Patch redraw just that part.
 */
namespace Kestrane.Painters.Cast;

/// <summary>Eyes, brows, nose and mouth, around x = 0 and at the heights of <see cref="HeadOutlines"/>.</summary>
sealed class Face(Person person, Emotion emotion, HeadOutlines outlines, Gesture gesture)
{
    /// <summary>
    /// Centred on (0, 0) with its tip up; Head uses the same drop beside a scared face.
    /// </summary>
    public const string Drop = "M0-22Q20 8 12 17Q0 28-12 17Q-20 8 0-22Z";

    const string Ink = "#3A1B2E";
    const string Crease = "#8A2E3E";
    const double EyeX = 74;
    const double EyeY = 408;

    readonly string shade = person.SkinInShade(0.45);
    readonly string lips = person.IsWoman ? "#C93F58" : "#8A3A36";

    public static string Water => Down("#E0F6FF", "#5AB8F5");

    /// <summary>
    /// Emotions are records, so a copy of Sad with a changed value no longer equals it and gets no
    /// tear.
    /// </summary>
    public string Draw() =>
        Half(-1) + Half(1) + Glasses() + Lips() + Moustache() + Nose()
        + (emotion == Emotion.Sad && person.IsWoman && !person.IsOld ? At(-96, 462, Shape(Drop, Water)) : "");

    static string Facing(int side, string shapes) => side < 0 ? Mirrored(shapes) : shapes;

    /// <summary>
    /// Heights grow downward, so a lift of 10 puts the brow at 330. The slope is negated: 22 for
    /// Angry turns the brow by -22, which lowers its inner end.
    /// </summary>
    string Half(int side) =>
        Facing(side, Cheek() + At(EyeX, EyeY, gesture == Gesture.Blink ? ShutEye() : Eye(side))
            + At(EyeX, 340 - emotion.BrowLift, Brow(), turn: -emotion.BrowSlope));

    string Cheek()
    {
        // Freckles are drawn with the blush, so a bearded face gets neither.
        if (person.Whiskers == Whiskers.Beard)
            return "";
        var blush = person.IsWoman ? 0.36 : 0.22;
        return Ellipse(94, 478, 46, 32, Outward(Stop("#FF6A70", blush), Stop("#FF6A70", blush * 0.65), Stop("#FF6A70", 0)))
            + (person.HasFreckles ? Circle(78, 472, 3.2, shade) + Circle(98, 478, 3.2, shade) + Circle(112, 466, 3, shade) : "");
    }

    string Eye(int side)
    {
        var size = emotion.EyeSize * (person.IsWoman ? 1 : 0.9);
        var (width, height) = (38 * size, 41 * size);
        // Both control heights of the lid's curve come from Lid: 0 gives -1.3 * height, and 0.5
        // would give 0. A woman's neutral 0.07 gives 1.3 * 41 * (0.14 - 1), about -45.8. A
        // positive LidSlope lowers the inner control point and raises the outer one.
        var (top, slope) = (1.3 * height * (2 * emotion.Lid - 1), 1.2 * emotion.LidSlope);
        var bottom = height * (emotion == Emotion.Happy ? 0.89 : 1.1);
        var lid = $"M{-width} 8C{-width} {top + slope} {width * 0.9} {top - slope} {width + 2} 6";
        var white = Shape($"{lid}C{width * 0.9} {bottom} {-width * 0.85} {bottom} {-width} 8Z", White);
        var lashes = $"M{width - 8} -12Q{width + 6} -6 {width + 19} -15Q{width + 14} 4 {width} 10Z";

        // Mirrored back, so that both eyes look the same way and catch the same light.
        return white + Clipped(white, Facing(side, Iris(4 - 2 * side)) + At(0, 5, Line(lid, "#43307E", 10, 0.2)))
            + Line(lid, Ink, person.IsWoman ? 8 : 5.5)
            + (person.IsWoman ? Shape(lashes, Ink) : "")
            + (person.IsOld ? Line("M-14 48Q8 55 30 42", shade, 3.5, 0.6) : "");
    }

    string ShutEye() =>
        Line("M-36 10Q2 36 39 8", Ink, person.IsWoman ? 8 : 6)
        + (person.IsWoman ? Shape("M30 10Q44 10 55 0Q50 20 30 19Z", Ink) : "")
        + (person.IsOld ? Line("M-14 48Q8 55 30 42", shade, 3.5, 0.6) : "");

    /// <summary>
    /// x is 2 for the right eye and 6 for the left, which is flipped twice, so both irises sit to
    /// the right of their eye's centre. The larger highlight sinks by 16 * Lid, 4.8 for Sad, to
    /// stay clear of a lowered lid.
    /// </summary>
    string Iris(double x)
    {
        var radius = 28 * emotion.IrisSize * (person.IsWoman ? 1 : 0.88);
        return Circle(x, 1, radius, Down(Shaded(person.Iris, 0.7), person.Iris, Lit(person.Iris, 0.35)))
            + Circle(x, 0, radius * 0.56, "#24122E")
            + Circle(x - radius * 0.36, emotion.Lid * 16 - radius * 0.3, radius * 0.29, White)
            + Circle(x + radius * 0.4, radius * 0.42, radius * 0.13, White, 0.9);
    }

    string Brow() =>
        Shape(person.IsWoman ? "M-34 8Q-39-2-29-5Q10-18 42 8Q8-4-34 8Z" : "M-36 11Q-45-3-32-9Q14-24 46 9Q10 0-36 11Z",
            Shaded(person.Hair, person.IsOld ? 0.42 : 0.35));

    string Glasses()
    {
        if (person.Glasses is not { } frames)
            return "";
        // The ring of radius 56 around 74 reaches from 18 to 130, where the bridge and the side
        // arm begin; a new radius must move both.
        var lens = Stroked(Circle(EyeX, EyeY + 3, 56, White, 0.12), frames, 7) + Line("M130 402L146 396", frames, 7);
        return lens + Mirrored(lens) + Line("M-18 402Q0 390 18 402", frames, 7);
    }

    string Lips()
    {
        var tongue = Ellipse(4, 54, 30, 23, "#F4717C");
        var upperTeeth = Shape("M-60-20H60V6Q0 22-60 8Z", White);
        // The first match wins, so the two arms for Talk must stay ahead of the moods, which serve
        // None and Blink. Only Smile reaches the last arm; a man's lips have opacity 0 there,
        // which leaves the crease.
        var mouth = emotion.Mouth switch
        {
            Mouth.Smile when gesture == Gesture.Talk =>
                Open("M-36 2Q0 12 38 0Q30 38 0 38Q-28 38-36 2Z", At(0, -10, tongue) + At(0, 2, upperTeeth)),
            _ when gesture == Gesture.Talk =>
                Open("M-26 20Q-24 4 0 4Q24 4 26 20Q22 32 0 31Q-22 32-26 20Z", At(0, -8, tongue) + upperTeeth),
            Mouth.Laugh => Open("M-47-6Q0 10 47-8Q40 47 0 48Q-38 47-47-6Z", tongue + upperTeeth),
            Mouth.Round => Open("M0-6C30-6 30 54 0 54C-30 54-30-6 0-6Z", tongue),
            Mouth.Wail => Open("M-44 38Q-46-4 0 0Q46-4 44 38Q40 46 26 41Q0 34-26 41Q-40 46-44 38Z", tongue + upperTeeth),
            Mouth.Gritted => Open("M-44 30Q-44 0-20 3L20 3Q44 0 44 30Q42 38 30 36Q0 31-30 36Q-42 38-44 30Z",
                Rect(-60, -10, 120, 60, White) + Line("M-44 22Q0 15 44 22", "#C9B6CC", 3)),
            Mouth.Frown => Line("M-30 26Q0 2 30 26", Crease, 7) + Line("M-10 36Q0 32 10 36", lips, 6, 0.45),
            _ => Shape("M-40 4Q0 22 42 0Q28 33 0 32Q-26 32-40 4Z", lips, person.IsWoman ? 0.75 : 0)
                + Line("M-40 4Q0 32 42 0", Crease, person.Whiskers == Whiskers.Beard ? 12 : 6),
        };
        return person.Whiskers == Whiskers.Beard ? At(0, 508, mouth, 0.82) : At(0, 504, mouth);
    }

    /// <summary>
    /// The fill covers the inner half of the lip line, so a width of 7 shows as 3.5. Teeth and
    /// tongue may be larger than the mouth, since the outline clips them.
    /// </summary>
    string Open(string outline, string inside) =>
        Line(outline, lips, person.IsWoman ? 7 : 3) + Shape(outline, "#6A1830") + Clipped(Shape(outline, White), inside);

    string Moustache()
    {
        if (person.Whiskers != Whiskers.Moustache)
            return "";
        var outline = outlines.Beard("moustacheTwirl");
        // Read from right to left: the outline's point (384, 492) moves to the origin, is enlarged
        // there, and ends at (0, 494).
        return Transformed("translate(0 494) scale(1.35 1.3) translate(-384 -492)",
            At(0, 3, Shape(outline, shade, 0.6)) + Shape(outline, Down(White, Shaded(person.Hair, 0.15))));
    }

    /// <summary>
    /// Drawn after the moustache, so it lies on top where they meet; person.Nose scales nose and
    /// shadow together around (4, 462).
    /// </summary>
    string Nose() =>
        At(4, 462,
            Ellipse(2, 5, 20, 13, shade, 0.55)
            + Ellipse(0, -1, 18, 14, Around(0.38, 0.3, 0.7, Lit(person.Skin, 0.45), Mix(person.Skin, "#FF6A5A", 0.22))),
            person.Nose);
}
