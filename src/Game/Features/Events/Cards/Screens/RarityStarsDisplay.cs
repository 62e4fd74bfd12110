/*
 * Draws a row of stars as children of its node and can pop them in from left to right.
 * SetActiveStarCount has to come first, as PlayAnimation only animates the stars that are there.
 */
namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>One to five stars in a slight arch, which can pop in one after the other.</summary>
sealed class RarityStarsDisplay(float starSize, string picture = "Cards/Star") : Component
{
    const int MostStars = 5;
    const double SequentialDelay = 0.15;
    const double ScaleInDuration = 0.3;
    const float MaxScale = 1.3f;

    /// <summary>
    /// The children are the count, so nothing else may be added to this node.
    /// </summary>
    public int ActiveStarCount => Node.Children.Count;

    public void SetActiveStarCount(int count)
    {
        Node.DestroyChildren();
        count = Math.Clamp(count, 0, MostStars);
        for (var i = 0; i < count; i++)
        {
            // Three stars of size 60 get -1, 0 and 1: the outer ones lie 52.8 to the side and 2
            // lower.
            var fromMiddle = i - (count - 1) / 2f;
            Node.Picture(picture, Middle(fromMiddle * starSize * 0.88f, -fromMiddle * fromMiddle * starSize / 30), starSize);
        }
    }

    public void PlayAnimation(double delay = 0)
    {
        foreach (var (index, star) in Node.Children.Index())
        {
            // Hidden at once, so that a star is not seen before its turn; the fifth waits 0.6 s
            // longer than the first.
            star.Scale = default;
            star.Sequence().Pause(delay + index * SequentialDelay)
                .Append(star.ScaleTo(MaxScale, ScaleInDuration / 2).Ease(Ease.OutBack))
                .Append(star.ScaleTo(1, ScaleInDuration / 2).Ease(Ease.OutBack))
                .Named("pop");
        }
    }
}
