/*
 * Sets out three sockets when the component is created and lays a full star, scaled to zero, in
 * each one that was earned. Play grows those stars one by one from left to right, while Complete
 * brings them all to full size for a player who goes on early.
 */
using System.Collections;
using System.Numerics;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The one to three stars of a level that was rated. They are not seen until <see cref="Play"/>.</summary>
sealed class EarnedStars(int stars) : Component
{
    public const int Most = 3;

    readonly List<Node> earned = [];

    public IEnumerator Play()
    {
        foreach (var (place, star) in earned.Index())
        {
            star.ScaleTo(1, 0.35).Ease(Ease.OutBack);
            star.Burst(Skin.Gold.Top, 360);
            Sound.Play("Star", pitch: Sound.Chime(place));
            yield return Wait.Seconds(0.22);
        }
    }

    public void Complete() => earned.ForEach(star => star.ScaleTo(1, 0.15));

    protected override void OnCreated()
    {
        for (var place = 0; place < Most; place++)
        {
            // Runs through -1, 0 and 1, so the outer sockets sit 250 to either side, smaller and
            // tilted 14 in opposite directions.
            var side = place - 1;
            var socket = Node.Picture("RatingStars/Empty", Middle(side * 250, side == 0 ? 14 : -46), side == 0 ? 320 : 264);
            (socket.Color, socket.Node.Rotation) = (0xFF5A35A0, -14 * side);
            if (place >= stars)
                continue;
            var star = socket.Node.Picture("RatingStars/Full", Middle(), socket.Node.Width).Node;
            star.Scale = Vector2.Zero;
            earned.Add(star);
        }
    }
}
