/*
 * Draws musical signs in a given colour, and flags on a rosette or in a speech bubble, as strings
 * of shapes around 0, 0. Note combines a stem with heads from its local Head, while Flag and
 * Speech take their picture from the emoji set under FlagSet.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Notes of music, flags and greetings.</summary>
static class Signs
{
    /// <summary>
    /// Goes before the country to form an emoji name, so "fr" becomes "circle-flags/fr".
    /// </summary>
    const string FlagSet = "circle-flags/";

    public static string Note(string kind, string colour)
    {
        // Shared by half, quarter and eighth. The other kinds have no stem or draw their own
        // lines.
        var stem = Line("M22 50V-84", colour, 14);
        return kind switch
        {
            "whole" => At(0, 20, Head(0, 0, hollow: true), 1.9),
            "half" => stem + Head(-12, 58, hollow: true),
            "quarter" => stem + Head(-12, 58),
            "eighth" => At(-14, 0, stem + Head(-12, 58) + Shape("M22-90Q40-60 70-44Q96-14 66 22Q74-24 22-36Z", Soft(colour))),
            "beamed" =>
                Line("M-22 56V-62M78 40V-78", colour, 14) + Line("M-17-58L73-74", colour, 26) + Head(-56, 62) + Head(44, 46),
            "sharp" => Line("M-22-76V88M22-88V76", Shaded(colour, 0.2), 13) + Line("M-54-18L54-44M-54 46L54 20", colour, 22),
            "flat" => Line("M-32-86V84Q70 24 38-6Q10-26-32 12", colour, 18),
            _ => throw Hero.Unknown("note", kind),
        };

        // A hollow head is a full one with a smaller white ellipse on top, so it is not
        // see-through. Both are tilted together by -20 degrees.
        string Head(double x, double y, bool hollow = false) =>
            At(x, y, Ellipse(0, 0, 42, 31, Puffed(colour)) + (hollow ? Ellipse(0, 0, 26, 13, White) : ""), 1, -20);
    }

    /// <summary>A country's colours on a rosette.</summary>
    public static string Flag(string country) =>
        Each([-1, 1], side => At(side * 22, 30, Shape("M-20 0H20V70L0 56L-20 70Z", Soft("#F0384F")), 1, side * -20))
        + Each(Polar.Ring(20, 72), pleat => Circle(pleat.X, pleat.Y - 12, 14, Soft("#FFC52E")))
        + Circle(0, -12, 73, "#FFF0B8") + Emoji(FlagSet + country, 0, -12, 136) + Ellipse(-18, -52, 34, 16, White, 0.2);

    /// <summary>
    /// The bubble is one outline with its tail at the lower left, which leaves the lower right
    /// corner free for the waving hand.
    /// </summary>
    public static string Speech(string country) =>
        Shape("M-44-86H44Q92-86 92-38V8Q92 56 44 56H-8L-60 92L-48 56Q-92 52-92 8V-38Q-92-86-44-86Z", Down("#F4EEFF", "#CDBCF5"))
        + Emoji(FlagSet + country, -8, -15, 116) + Emoji("waving-hand", 62, 42, 76);
}
