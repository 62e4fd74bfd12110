/*
 * Builds the head in views that Doll stacks: Behind goes under the trunk, Front over it, and Back
 * replaces both when the doll is seen from behind. Front lays skin, beard, face, hair and
 * ornaments over each other. Patch repeats Front with a gesture and clips it to the eyes or the
 * mouth, so that hair crossing that part stays in place. Each hairstyle needs at least one layer,
 * as the last serves as the whole shape.
 */
namespace Kestrane.Painters.Cast;

/// <summary>A head with its hair, in the square of <see cref="HeadOutlines"/>.</summary>
sealed class Head(Person person, Emotion emotion, HeadOutlines outlines, Gesture gesture = Gesture.None)
{
    /// <summary>
    /// Ten to the right of HeadOutlines.Middle, which turns the face while the skull stays centred.
    /// </summary>
    const double FaceMiddle = 394;

    /// <summary>
    /// Hair() looks up the person's style here, so a new Hairstyle needs an entry, or the lookup
    /// throws a KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<string, string> strands = new()
    {
        ["sideComed"] = "M462 215Q380 165 262 235M440 235Q350 215 235 300M455 180Q400 125 310 150M485 225Q535 250 545 330",
        ["bun"] = "M372 215Q290 215 238 330M376 170Q270 165 222 270M396 215Q478 215 530 330M392 170Q498 165 546 270",
        ["undercut"] = "M270 225Q320 165 400 150M340 235Q400 180 470 165M420 235Q470 205 520 205",
    };

    /// <summary>
    /// With a package, HeadOutlines searches its file at each call; the results are kept in fields
    /// because several methods draw the same outline.
    /// </summary>
    readonly string skull = outlines.Head;
    readonly string[] hairLayers = outlines.Hair(person.Hairstyle);
    readonly string[] longHair = outlines.LongHair(person.LongHair);
    readonly string hairFill = Between(250, 80, 520, 560, Lit(person.Hair, 0.2), person.Hair, Shaded(person.Hair, 0.35));

    /// <summary>The hair that hangs behind the shoulders.</summary>
    public string Behind() =>
        At(0, 10, Repeat(longHair.Length, layer =>
            Shape(longHair[layer],
                layer == 0 ? Down(person.Hair, Shaded(person.Hair, 0.2), person.Hair) : Shaded(person.Hair, 0.55))));

    /// <summary>
    /// The beard goes under the face so that the mouth stays visible, and the hair over the face so
    /// that it can fall across it.
    /// </summary>
    public string Front() =>
        Skin() + Beard() + At(FaceMiddle, 0, new Face(person, emotion, outlines, gesture).Draw()) + Hair() + Ornaments();

    /// <summary>Only the part of the face that the gesture changes.</summary>
    public string Patch() =>
        Clipped(
            gesture == Gesture.Blink
                ? Rect(FaceMiddle - 142, 350, 284, 112, White, 40)
                : Rect(FaceMiddle - 64, 482, 128, 88, White, 16),
            Front());

    /// <summary>
    /// The ellipse covers the skull with hair. longHair is empty for a person without long hair,
    /// hence the check before its first layer is used.
    /// </summary>
    public string Back() =>
        Shape(skull, person.Skin) + Ellipse(384, 345, 178, 205, hairFill) + Hair()
        + (longHair.Length > 0 ? At(0, 10, Shape(longHair[0], hairFill)) : "")
        + Line("M340 230Q270 380 300 500M400 230Q390 400 400 525M450 240Q510 380 480 500", Shaded(person.Hair, 0.5), 6, 0.35);

    string Skin()
    {
        var shade = person.SkinInShade(0.45);
        var flush = emotion == Emotion.Angry ? Glow(395, 420, 190, "#FF3B30", 0.4, 110)
            : emotion == Emotion.Scared ? Glow(390, 310, 190, "#6A7BE8", 0.5, 110)
            : "";
        // The hair's shadow is its whole shape moved by (5, 16). The move is outside Parted, so
        // the shadow falls to the right for either parting; the skull clips both shadow and flush.
        return Shape(skull, Around(0.42, 0.48, 0.62, Lit(person.Skin), Stop(person.Skin, 1, 0.6), person.SkinInShade(0.35)))
            + Clipped(Shape(skull, White), At(5, 16, Parted(Shape(hairLayers[^1], shade, 0.5))) + flush)
            + Line("M224 462Q204 440 208 422Q218 416 226 432M544 462Q564 440 560 422Q550 416 542 432", shade, 6, 0.7);
    }

    /// <summary>
    /// Replace marks each path that Shape wrote as even-odd, so that a contour nested in the
    /// outline stays open whichever way it runs.
    /// </summary>
    string Beard() =>
        person.Whiskers == Whiskers.Beard
            ? Shape(outlines.Beard("fullBeard"), Down(Lit(person.Hair, 0.1), Shaded(person.Hair, 0.25)))
                .Replace("<path", """<path fill-rule="evenodd" """)
            : "";

    string Hair()
    {
        var lines = strands[person.Hairstyle];
        var shine = Glow(315, 185, 125, Lit(person.Hair, 0.6), 0.6, 62) + Line(lines, Shaded(person.Hair, 0.5), 5, 0.4)
            + At(-3, -11, Line(lines, Lit(person.Hair, 0.55), 6, 0.4));
        // The bun comes first, so the hair covers its foot. A style with a single layer gives an
        // empty range here and is drawn by its last layer alone.
        return Bun() + Parted(
            Each(hairLayers[..^1], layer => Shape(layer, Shaded(person.Hair, 0.15)))
            + Shape(hairLayers[^1], hairFill) + Clipped(Shape(hairLayers[^1], White), shine));
    }

    string Bun() =>
        person.Hairstyle != "bun" ? ""
            : Circle(384, 105, 92, Puffed(person.Hair))
                + Line("M325 95Q350 40 410 45M355 100Q385 65 440 80", Lit(person.Hair, 0.35), 6, 0.5)
                + (person.Jewellery is { } band ? Line("M305 122Q384 84 463 122", band, 26) : "");

    /// <summary>
    /// The earring arcs end 1 beside their start, since SVG draws nothing for an arc that ends
    /// where it starts.
    /// </summary>
    string Ornaments() =>
        (emotion == Emotion.Scared ? At(535, 310, Shape(Face.Drop, Face.Water), 1.7, -12) : "")
        + (emotion == Emotion.Angry ? Emoji("anger-symbol", 545, 200, 120) : "")
        + (person.Jewellery is { } gold ? Line("M222 488a25 28 0 1 0 1 0M546 488a25 28 0 1 0 1 0", gold, 9) : "")
        + (person.HasFlower ? Emoji("blossom", 245, 262, 115, -25) : "");

    /// <summary>
    /// Flipping around 0 and moving by 768 maps x to 768 - x: 300 becomes 468, and the middle stays
    /// at 384.
    /// </summary>
    string Parted(string hair) => person.IsPartedLeft ? At(2 * HeadOutlines.Middle, 0, Mirrored(hair)) : hair;
}
