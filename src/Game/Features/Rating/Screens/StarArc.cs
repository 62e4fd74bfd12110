namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Five golden stars as a decoration; they pop in from the middle outwards.</summary>
static class StarArc
{
    public static void AddStarArc(this Node parent, Place place)
    {
        var arc = parent.Part("Stars", place, (860, 220));
        foreach (var step in (int[])[-2, 2, -1, 1, 0])
        {
            var distance = Math.Abs(step);
            var position = Middle(right: step * (190 - distance * 12), up: 10 - step * step * 10);
            var star = arc.Picture("RatingStars/Full", position, 210 - distance * 36).Node;
            star.Rotation = step * -9;
            star.PopIn(0.1 + distance * 0.08);
        }
    }
}
