/*
 * Flies a batch of reward icons to a counter on a canvas layer of its own. SpawnMultiple schedules
 * the icons, each one reports its landing, and the last landing removes the layer and calls back.
 * A component on the layer counts the batches under way, which feeds IsAnyFlying and holds the
 * frame rate up for as long as the layer lives.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>How rewards pop up, fly to their counter and shrink on the way.</summary>
sealed record FlyingRewardIcon
{
    const int Order = Layers.Windows + 20;

    /// <summary>
    /// Counts layers, not icons, so a batch counts as flying even while its icons still wait for
    /// their turn.
    /// </summary>
    static readonly PerGame<int> flights = new(() => 0);

    public static bool IsAnyFlying => flights.Value > 0;

    public float Size { get; init; } = 130;

    /// <summary>How far from the start they may appear.</summary>
    public float Spread { get; init; } = 110;

    /// <summary>
    /// Left at 0, the icon grows out of nothing.
    /// </summary>
    public float StartScale { get; init; }

    public float PeakScale { get; init; } = 1.2f;

    public float EndScale { get; init; } = 0.5f;

    public double FlyDuration { get; init; } = 0.6;

    public double GlowPulseDuration { get; init; } = 0.3;

    public float GlowMaxAlpha { get; init; } = 0.6f;

    /// <summary>Lets icons fly one after the other from a point of the window, given in pixels.</summary>
    public void SpawnMultiple(Picture? picture, Vector2 start, Node target, int count, double delayBetween, string sound,
        Action onAllComplete)
    {
        // With no icon there would be no landing to finish the batch, so the callback runs at
        // once.
        if (count <= 0)
        {
            onAllComplete();
            return;
        }
        var layer = Scenes.Active.Root.Canvas("FlyingRewards", Order, turns: true);
        layer.Add<FrameRateHold>();
        var landed = 0;
        // With a delay of 0.1, three icons start at 0, 0.1 and 0.2 seconds.
        for (var i = 0; i < count; i++)
            layer.After(i * delayBetween, () => Spawn(layer, picture, start, target, () => Arrive(layer)));

        void Arrive(Node row)
        {
            // The number landed so far picks the chime, so it is read before it is raised.
            Sound.Play(sound, 0.7f, Sound.Chime(landed));
            if (++landed < count)
                return;
            row.Destroy();
            onAllComplete();
        }
    }

    void Spawn(Node layer, Picture? picture, Vector2 start, Node target, Action onComplete)
    {
        var icon = layer.Part(nameof(FlyingRewardIcon), Middle(), (Size, Size));
        var glow = icon.Glow(Middle(), 2 * Size, Palette.White);
        glow.Color = Palette.White.Fade(0);
        icon.Icon(picture, Middle(), Size);
        (icon.Position, icon.Scale) = (layer.FromScreen(start) + Rng.Effects.InCircle() * Spread, new(StartScale));
        // Pops up for 0.2 s, then moves and shrinks together for FlyDuration, 0.8 s by default.
        // The target's place is read when the sequence is built, so a counter that moves later is
        // not followed.
        icon.Sequence()
            .Append(icon.ScaleTo(PeakScale, 0.2).Ease(Ease.OutBack))
            .Append(icon.MoveTo(layer.FromScreen(target.ToScreen(target.Middle)), FlyDuration).Ease(Ease.InQuad))
            .Join(icon.ScaleTo(EndScale, FlyDuration).Ease(Ease.InQuad))
            .Join(glow.FadeTo(GlowMaxAlpha, GlowPulseDuration).Yoyo(2))
            .Then(() =>
            {
                icon.Destroy();
                onComplete();
            });
    }

    // Keeps flights smooth while the game saves power.
    sealed class FrameRateHold : Component
    {
        protected override void OnCreated()
        {
            // Batches may overlap: only the first switches the hold on, and only the last to go
            // switches it off.
            if (flights.Value++ == 0)
                FrameRateController.SetTempPowersave(true, 60);
        }

        protected override void OnDestroyed()
        {
            if (--flights.Value == 0)
                FrameRateController.SetTempPowersave(false, 30);
        }
    }
}
