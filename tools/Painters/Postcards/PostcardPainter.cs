using System.Globalization;

namespace Kestrane.Painters.Postcards;

/// <summary>
/// Paints small scenes from a table beside the recipe: "Ads/Posters PostcardPainter/posters.txt". A line "[Name] width height"
/// begins a picture, and each line below it adds a layer:
/// <code>
/// sky    colours...                  from top to bottom
/// sun    x y radius colour           with rays
/// hill   y swing colours...          land or water down to the lower edge
/// knoll  y colours...                a round hill that is as wide as the picture
/// stand  emoji x y size [flip]       on the ground, with a shadow
/// fly    emoji x y size [degrees]
/// hero   emoji x y size [degrees]    in a white rim
/// stars  count depth                 glints in the upper part
/// flakes count colour                snow, petals or bubbles all over
/// </code>
/// </summary>
public sealed class PostcardPainter : Painter
{
    public override IEnumerable<Artwork> Paint(Order order)
    {
        var lines = File.ReadLines(Path.Combine(order.Folder, order.Subject))
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(words => words is [not ['#', ..], ..]);
        var cards = new List<Drawing>();
        foreach (var words in lines)
        {
            if (words is [['[', .. var name, ']'], var width, var height])
                cards.Add(new($"{order.Name}/{name}", Number(width), Number(height), "") { Quality = 84 });
            else if (cards is [.., var card])
                cards[^1] = card with { Shapes = card.Shapes + Layer(words, card) };
        }

        return cards;
    }

    static string Layer(string[] words, Drawing card)
    {
        return words[0] switch
        {
            "sky" => Rect(0, 0, card.Width, card.Height, Down(words[1..])),
            "sun" => Sun(N(1), N(2), N(3), words[4]),
            "hill" => Hill(card, N(1), N(2), words[3..]),
            "knoll" => Knoll(card, N(1), words[2..]),
            "stand" => Standing(words[1], N(2), N(3), N(4), mirrored: words[^1] == "flip"),
            "fly" => Emoji(words[1], N(2), N(3), N(4), N(5)),
            "hero" => Glow(N(2), N(3), N(4) * 0.8, White, 0.6)
                + Shadowed(Rimmed(Emoji(words[1], N(2), N(3), N(4), N(5)), 9), 14, 12),
            "stars" => Repeat((int)N(1), i => Sparkle(Spread(i, 0.618) * card.Width, Spread(i, 0.755) * N(2), 5 + i * 7 % 13)),
            "flakes" => Repeat((int)N(1), i =>
                Circle(Spread(i, 0.618) * card.Width, Spread(i, 0.755) * card.Height, 3 + i * 5 % 6, words[2], 0.75)),
            _ => throw new OrderException($"'{words[0]}' is no layer of a postcard."),
        };

        double N(int place) => place < words.Length ? Number(words[place]) : 0;
    }

    static string Sun(double x, double y, double radius, string colour)
    {
        var beam = Shape("M0 0L1200-130V130Z", Across(Stop(colour, 0.4), Stop(colour, 0)));
        return Repeat(14, i => At(x, y, beam, 1, i * 360 / 14.0))
            + Glow(x, y, radius * 3, colour) + Circle(x, y, radius, Lit(colour, 0.6));
    }

    static string Hill(Drawing card, double y, double swing, string[] colours)
    {
        var ridge = Enumerable.Range(0, (int)card.Width / 10 + 2)
            .Select(i => (i * 10.0, y + swing * (0.7 * Math.Sin(i / 13.0 + y) + 0.3 * Math.Sin(i / 5.5 + 2 * y))));
        return Shape(Corners([(0, card.Height), .. ridge, (card.Width + 10, card.Height)]), Down(colours));
    }

    static string Knoll(Drawing card, double top, string[] colours)
    {
        var (middle, foot) = (card.Width / 2, card.Height);
        var outline = $"M0 {foot}C60 {top + 40} {middle / 2} {top} {middle} {top}"
            + $"S{card.Width - 60} {top + 40} {card.Width} {foot}Z";
        return Shape(outline, White, 0.55) + At(0, 7, Shape(outline, Down(colours)));
    }

    // Multiples of an irrational number fall evenly, without the rows of a grid or the clumps of chance.
    static double Spread(int i, double step) => (0.3 + i * step + i * i * 0.0137) % 1;

    static double Number(string word) => double.Parse(word, CultureInfo.InvariantCulture);
}
