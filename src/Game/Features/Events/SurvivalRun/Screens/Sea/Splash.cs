/*
 * Plays a growing, fading ring, a burst of drops and a sound where a thing is, all in the thing's
 * parent, so that its own scale and fading do not touch them.
 */
namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>Drops and a ring where something falls into the sea.</summary>
static class Splash
{
    static readonly ParticleEffect drops = new()
    {
        Size = (12, 26),
        Colors = [0xFFFFFFFF, 0xFFC8F6FF, 0xFF8FE4FF],
        Burst = 16,
        Life = (0.4f, 0.7f),
        Direction = (55, 125),
        Speed = (320, 720),
        Gravity = new(0, -2000),
    };

    public static void At(Node thing, float size = 220)
    {
        // The thing must have a parent.
        var water = thing.Parent!;
        var ring = water.RunPicture("island_ripples", Middle(), size);
        ring.Node.SendToBack();
        (ring.Node.WorldPosition, ring.Node.Scale) = (thing.WorldPosition, new(0.4f));
        ring.Node.ScaleTo(1.5f, 0.8).Ease(Ease.OutCubic);
        // Fading takes as long as growing, so the ring is destroyed when both are done.
        ring.FadeTo(0, 0.8).Ease(Ease.InQuad).Then(ring.Node.Destroy);
        drops.PlayAt(water, thing.WorldPosition);
        Sound.Play("Splash", 0.8f, Rng.Effects.Range(0.85f, 1.2f));
    }
}
