namespace Kestrane.Game.Ui.Paint;

/// <summary>Beams of light that turn slowly about the middle.</summary>
public sealed class Rays : Graphic
{
    public override void Draw(DrawContext context) =>
        Sunburst.Beams(
            context.Surface, new(context.Size.X / 2, context.Size.Y / 2), context.Size.X / 2, context.Fill(Color));

    // They stop after a while, so that an idle window draws nothing.
    protected override void OnCreated() => Node.TurnBy(90, 20).Ease(Ease.OutSine);
}
