namespace Kestrane.Painters.Cast;

/// <summary>Paints the inn's cat, a flat character: one picture for each of its four states, and a portrait.</summary>
public sealed class CatPainter : Painter
{
    const string Cat = "black-cat";

    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        OnStage(order, "idle", Emoji(Cat, 150, 412, 150, mirrored: true)),
        OnStage(order, "walk", Emoji(Cat, 150, 408, 150, -7, mirrored: true)),
        OnStage(order, "talk",
            Emoji(Cat, 150, 412, 150, -12, mirrored: true) + Line("M226 352l16-14M232 372l22-4", White, 6, 0.9)),
        OnStage(order, "sit", Emoji(Cat, 150, 412, 150, -24, mirrored: true)),
        new Drawing(
            $"{order.Name}/{order.Subject}_neutral", 760, 1040, Emoji(Cat, 380, 740, 520, mirrored: true)) { Scale = 0.8 },
    ];

    static Drawing OnStage(Order order, string state, string shapes) =>
        new($"{order.Name}/{order.Subject}_{state}", 300, 500, Glow(150, 476, 75, Night, 0.5, 20) + shapes);
}
