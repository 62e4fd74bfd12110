/*
 * Draws a cat from simple shapes in two poses, sitting and walking, and puts it into four stage
 * pictures and a portrait. Both poses are built upwards from the ground at y = 0 and share tail,
 * paws and head, so a change to one of those shows in both. Symmetrical parts of the head are
 * drawn for the right side and mirrored. No state is kept between the pictures.
 */
namespace Kestrane.Painters.Cast;

/// <summary>Paints the inn's cat, a flat character: one picture for each of its four states, and a portrait.</summary>
public sealed class CatPainter : Painter
{
    /// <summary>
    /// Tail, legs, paws and bib take lighter or darker tones of Fur and Bib, so a new value here
    /// carries through the whole cat.
    /// </summary>
    const string Fur = "#54407E", Bib = "#F4ECFF", Pink = "#FF9AB0", Ink = "#24122E";

    /// <summary>
    /// Idle and sit share one picture under two names. In the portrait the cat's ground lies at
    /// 1010 of 1040, so its 800 units fit below the upper edge.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        OnStage(order, "idle", Sitting()),
        OnStage(order, "walk", Walking()),
        OnStage(order, "talk", Sitting(Gesture.Talk)),
        OnStage(order, "sit", Sitting()),
        new Drawing($"{order.Name}/{order.Subject}_neutral", 760, 1040, At(380, 1010, Sitting())) { Scale = 0.8, Edge = 0.2 },
    ];

    /// <summary>The cat on its haunches, standing on (0, 0) and 800 units high.</summary>
    internal static string Sitting(Gesture gesture = Gesture.None) =>
        Tail("M-130-50Q-300-40-280-210Q-268-290-214-300")
        + Each([-1, 1], side => Ellipse(side * 120, -100, 92, 100, Puffed(Shaded(Fur, 0.15))))
        + Shape("M-96-440Q-180-260-140-30Q0 10 140-30Q180-260 96-440Z", Soft(Fur))
        + Shape("M-66-410Q-90-280 4-170Q96-280 72-410Z", Down(Shaded(Bib, 0.25), Bib))
        + Each([-58, 62], x => Rect(x - 40, -200, 80, 190, Down(Stop(Fur, 0), Lit(Fur, 0.1), Fur), 40) + Paw(x))
        + At(6, -540, Head(gesture), 1, -6);

    /// <summary>
    /// At a scale of 0.23 the sitting cat is about 184 units high. Its ground at 478 lies just
    /// below the centre of the shadow at 474.
    /// </summary>
    static Drawing OnStage(Order order, string state, string shapes) =>
        new($"{order.Name}/{order.Subject}_{state}", 300, 500, Glow(150, 474, 75, Night, 0.5, 20) + At(150, 478, shapes, 0.23))
        {
            Edge = 0.2,
        };

    /// <summary>
    /// Each pair holds the x of a leg's top and that of its paw. The body is painted after the legs
    /// and hides where they start, as the paws hide where they end.
    /// </summary>
    static string Walking() =>
        Tail("M-240-290Q-380-360-330-520Q-310-570-270-570")
        + Each([(-210, -270), (-150, -100), (90, 40), (140, 210)], leg =>
            Line($"M{leg.Item1} -220L{leg.Item2} -40", Shaded(Fur, 0.15), 76) + Paw(leg.Item2))
        + Ellipse(-40, -260, 240, 130, Puffed(Fur)) + At(180, -430, Head(Gesture.None), 0.9);

    static string Tail(string path) => Line(path, Shaded(Fur, 0.2), 62);

    /// <summary>
    /// The paw reaches from y = -60 to 8, slightly below the ground line, and the two strokes part
    /// the toes.
    /// </summary>
    static string Paw(double x) =>
        Ellipse(x, -26, 52, 34, Puffed(Bib)) + Line($"M{x - 15} -20v20M{x + 15} -20v20", Shaded(Bib, 0.35), 5);

    /// <summary>
    /// Drawn around its own middle, so the poses can scale and tilt it. Talk is the one gesture
    /// that changes something; a blink looks like no gesture.
    /// </summary>
    static string Head(Gesture gesture)
    {
        var ear = Shape("M50-140Q130-250 186-256Q212-170 186-50Z", Soft(Fur))
            + Shape("M96-136Q134-200 170-212Q182-160 168-96Z", Pink);
        // One eye with its whiskers, for the right side; the mirrored copy makes the left.
        var half = Ellipse(88, -8, 46, 52, Down("#F5B82E", "#FFEC8A")) + Ellipse(86, -8, 26, 42, Ink)
            + Line("M120 66L250 44M124 88L246 100", Bib, 5, 0.8);
        // An empty string adds nothing, so a closed mouth is just the line under the nose.
        var mouth = gesture == Gesture.Talk ? Ellipse(0, 108, 22, 26, "#8A2848") : "";
        // Collar and bell come first and tuck under the chin, and the ears before the skull that
        // covers their roots. The glints in the eyes are placed singly, at -102 and 72, because
        // mirroring would put the light on opposite sides; here both sit left of their eye's
        // centre.
        return Line("M-92 150Q0 196 92 150", "#F0566E", 34) + Circle(0, 200, 26, Puffed("#FFC247")) + ear + Mirrored(ear)
            + Shape("M-214 30Q-210-170 0-170Q210-170 214 30Q190 160 0 164Q-190 160-214 30Z", Puffed(Fur))
            + Shape("M0 10Q24 50 66 72Q84 140 0 146Q-84 140-66 72Q-24 50 0 10Z", Bib) + half + Mirrored(half)
            + Each([-102, 72], x => Circle(x, -28, 12, White)) + mouth
            + Line("M-40 92Q-16 112 0 78Q16 112 40 92", Fur, 6) + Shape("M-20 52Q0 44 20 52Q12 76 0 78Q-12 76-20 52Z", Pink);
    }
}
