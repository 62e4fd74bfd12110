/*
 * Draws a picture cut into a grid of fragments, whose velocity, spin and life are chosen at random
 * once, when the object is built. A linear tween started in OnCreated moves the shared time on in
 * seconds, and Draw works out place, turn, size and opacity from that time alone, with no state
 * from frame to frame. When the tween is over, the node is destroyed.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>
/// A tile's cover as 25 fragments that fly apart, fall, shrink and fade. Its object ends with the last of them.
/// </summary>
sealed class TileShatter(Picture cover) : Graphic
{
    const int FragmentsPerAxis = 5;
    const float ShatterDuration = 0.5f;
    const float FragmentSpread = 250;
    const float FragmentGravity = 1200;
    const float FragmentRotation = 360;

    readonly Fragment[] fragments =
    [
        .. from row in Enumerable.Range(0, FragmentsPerAxis)
           from column in Enumerable.Range(0, FragmentsPerAxis)
           select Fragment.Launch(column, row),
    ];
    float time;

    public override void Draw(DrawContext context)
    {
        var size = context.Size / FragmentsPerAxis;
        var source = new Vector2(cover.Area.Width, cover.Area.Height) / FragmentsPerAxis;
        foreach (var fragment in fragments)
        {
            var age = time / fragment.Life;
            // Opacity holds until 0.3 of a fragment's life and is gone at 0.9. Shrinking starts at
            // 0.4, so the scale is still about 0.31 when the fragment vanishes.
            var alpha = 1 - Math.Clamp((age - 0.3f) / 0.6f, 0, 1);
            var shrunk = Math.Clamp((age - 0.4f) / 0.6f, 0, 1);
            var place = size * (fragment.Cell + new Vector2(0.5f)) + fragment.Velocity * time
                + new Vector2(0, FragmentGravity / 2 * time * time);
            var part = SKRect.Create(source.X * fragment.Cell.X, source.Y * fragment.Cell.Y, source.X, source.Y);
            context.Surface.Save();
            // The origin moves to the fragment's middle first, so that it spins and shrinks about
            // itself.
            context.Surface.Translate(place.X, place.Y);
            context.Surface.RotateDegrees(fragment.Spin * age);
            context.Surface.Scale(1 - shrunk * shrunk);
            context.Image(
                cover.Image, part, SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y), context.Tint(Color.Fade(alpha)));
            context.Surface.Restore();
        }
    }

    protected override void OnCreated()
    {
        CatchesTouches = false;
        // Past 0.9 of its life a fragment is transparent, so the longest life sets the end: 0.6 s
        // gives 0.54 s.
        var faded = 0.9f * fragments.Max(fragment => fragment.Life);
        Node.Drive(0, faded, faded, now => Change(ref time, now)).Ease(Ease.Linear).Then(Node.Destroy);
    }

    // In the drawing's coordinates, where y grows downward.
    readonly record struct Fragment(Vector2 Cell, Vector2 Velocity, float Spin, float Life)
    {
        public static Fragment Launch(int column, int row)
        {
            var (random, cell) = (Rng.Effects, new Vector2(column, row));
            // The division is of integers, 5 / 2 = 2, which is the middle cell. Its fragment has
            // no outward direction and takes a random one.
            var outward = cell - new Vector2(FragmentsPerAxis / 2);
            var direction =
                Unit(Unit(outward == Vector2.Zero ? random.InCircle() : outward) + 0.3f * (random.InCircle() - Vector2.UnitY));
            return new(
                cell,
                direction * FragmentSpread * random.Range(0.6f, 1.4f),
                FragmentRotation * random.Range(-1f, 1),
                ShatterDuration * random.Range(0.8f, 1.2f));
        }

        /// <summary>
        /// Normalizing a zero vector would give NaN, and the fragment would have no valid place.
        /// </summary>
        static Vector2 Unit(Vector2 vector) => vector.Length() < 1e-5f ? Vector2.Zero : Vector2.Normalize(vector);
    }
}
