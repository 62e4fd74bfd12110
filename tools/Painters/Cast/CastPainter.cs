namespace Kestrane.Painters.Cast;

/// <summary>
/// Paints one of the story's people, named by character id: a portrait for each emotion, and the sprites that stand and walk on
/// the stage, from the front and from behind. Only animation frames may end in a number.
/// </summary>
public sealed class CastPainter : Painter
{
    const double StageScale = 0.3;

    /// <summary>How far apart the hands are in each frame of the applause.</summary>
    static readonly double[] applause = [1, 0, 0.7, 0, 0.85, 0.1];

    public override IEnumerable<Artwork> Paint(Order order)
    {
        var person = Array.Find(Person.All, person => person.Id == order.Subject)
            ?? throw new OrderException($"There is nobody with the id '{order.Subject}'.");
        var outlines = new HeadOutlines(order.Packages);
        foreach (var emotion in Emotion.All)
        {
            var (name, doll) = ($"{order.Name}/{person.PortraitPrefix}_{emotion.Name}", new Doll(person, emotion, outlines));
            yield return Portrait(name, doll);
            yield return FacePatch($"{name}_blink", doll.Draw(Gesture.Blink));
            yield return FacePatch($"{name}_talk", doll.Draw(Gesture.Talk));
        }
        foreach (var (name, doll) in Stances(person, outlines))
        {
            yield return Sprite($"{order.Name}/{person.Id}_{name}_iso", doll);
            yield return Sprite($"{order.Name}/{person.Id}_{name}_iso_back", doll with { FromBehind = true });
        }
        if (person.Id != "emma")
            yield break;
        foreach (var (frame, apart) in applause.Index())
            yield return Sprite(
                $"{order.Name}/emma_clapping_{frame}", new(person, Emotion.Happy, outlines) { Pose = Pose.Clapping(apart) });
    }

    static IEnumerable<(string Name, Doll Doll)> Stances(Person person, HeadOutlines outlines) =>
    [
        .. Emotion.All.Select(emotion => (emotion.Name, new Doll(person, emotion, outlines))),
        ("walk1", new(person, Emotion.Neutral, outlines) { Step = 1, Pose = Pose.Striding(-1) }),
        ("walk2", new(person, Emotion.Neutral, outlines) { Step = -1, Pose = Pose.Striding(1) }),
    ];

    // The firm edge of other pictures would be heavy on faces.
    static Drawing Portrait(string name, Doll doll) =>
        new(name, 760, 1040, At(380, 0, doll.Draw())) { Scale = 0.8, Quality = 85, Edge = 0.2 };

    // The game lays it over the portrait's rectangle from (220, 320) on.
    static Drawing FacePatch(string name, string shapes) => new(name, 340, 280, At(380 - 220, -320, shapes)) { Scale = 0.8 };

    static Drawing Sprite(string name, Doll doll) =>
        new(name, 230, 460,
            Glow(119, 430, 80, "#24103A", 0.65, 28) + At(115, 428 - Doll.Ground * StageScale, doll.Draw(), StageScale))
        {
            Scale = 1.25,
            Quality = 85,
            Edge = 0.24,
        };
}
