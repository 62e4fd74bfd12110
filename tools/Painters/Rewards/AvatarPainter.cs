namespace Kestrane.Painters.Rewards;

/// <summary>An emoji on a coloured disc. The subject is its name and the colour: "fox/4FC3E8".</summary>
public sealed class AvatarPainter : Painter
{
    public override IEnumerable<Artwork> Paint(Order order) =>
        order.Subject.Split('/') is [var emoji, { Length: 6 } colour]
            ? [new Drawing(order.Name, 256, 256, Disc("#" + colour) + Shadowed(Emoji(emoji, 128, 130, 190), 5, 5, 0.3))]
            : throw new OrderException("An avatar needs an emoji and a colour, such as fox/4FC3E8.");

    static string Disc(string colour) => Circle(128, 128, 127, Down(Mix(colour, White, 0.4), colour));
}
