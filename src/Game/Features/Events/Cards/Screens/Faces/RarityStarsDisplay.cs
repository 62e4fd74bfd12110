/*
 * Lays out a row of stars and animates them. SetActiveStarCount builds the stars as children of
 * the node, and PlayAnimation pops in those that exist, so the count must be set first. Idle then
 * keeps each one pulsing if IdleAnimation is on.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Events.Cards.Screens.Faces;

/// <summary>One to five stars in a slight arch, which can pop in one after the other.</summary>
sealed class RarityStarsDisplay(float starSize, string picture = "Cards/Star") : Component
{
    const int MostStars = 5;
    const double SequentialDelay = 0.15;
    const double ScaleInDuration = 0.3;
    const float MaxScale = 1.3f;
    const double IdlePulseDuration = 1.5;
    const double IdleCycle = 2;
    const float IdleScale = 1.1f;

    /// <summary>Whether the stars pulse once they have popped in.</summary>
    public bool IdleAnimation { get; set; }

    public int GetActiveStarCount() => Node.Children.Count;

    public void SetActiveStarCount(int count)
    {
        Node.DestroyChildren();
        count = Math.Clamp(count, 0, MostStars);
        for (var i = 0; i < count; i++)
        {
            var fromMiddle = FromMiddle(i, count);
            // The drop grows with the square of the distance: at size 30, a star 2 from the middle
            // sits 52.8 to the side and 4 lower.
            Node.Picture(picture, Middle(fromMiddle * starSize * 0.88f, -fromMiddle * fromMiddle * starSize / 30), starSize);
        }
    }

    public void PlayAnimation(double delay = 0)
    {
        // Ends earlier tweens first, so that two runs never fight over a scale, and leaves the
        // stars at full size if the node is inactive.
        ResetStars();
        if (!Node.IsActive)
        {
            Log.Warning("[RarityStarsDisplay] PlayAnimation called but gameObject is not active - skipping animation");
            return;
        }
        foreach (var (index, star) in Node.Children.Index())
        {
            star.Scale = default;
            // With five stars and no delay, the last starts at 0.6 seconds and is done at 0.9.
            star.Sequence().Pause(delay + index * SequentialDelay)
                .Append(star.ScaleTo(MaxScale, ScaleInDuration / 2).Ease(Ease.OutBack))
                .Append(star.ScaleTo(1, ScaleInDuration / 2).Ease(Ease.OutBack))
                .Then(() => Idle(star));
        }
    }

    public void ResetStars()
    {
        foreach (var star in Node.Children)
        {
            star.StopTweens();
            star.Scale = Vector2.One;
        }
    }

    protected override void OnDisabled() => ResetStars();

    void Idle(Node star)
    {
        if (!IdleAnimation)
            return;
        // The pulse takes 0.75 seconds each way, and a rest of 0.5 fills the cycle of 2.
        star.Sequence()
            .Append(star.ScaleTo(IdleScale, IdlePulseDuration / 2).Ease(Ease.InOutSine).Yoyo(2))
            .Pause(IdleCycle - IdlePulseDuration)
            .Loop();
    }
}
