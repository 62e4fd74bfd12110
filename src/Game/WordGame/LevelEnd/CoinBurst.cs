using System.Collections;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Lets what was won fly, piece by piece, from one part of the level-complete screen to another.</summary>
static class CoinBurst
{
    const double FlyDuration = 0.7;
    const double Stagger = 0.1;
    const int MostCounted = 30;

    /// <summary>A handful for a sum of coins; one for each where every piece counts.</summary>
    public static int Pieces(int amount, bool isCounted) =>
        isCounted ? Math.Clamp(amount, 1, MostCounted) : Math.Clamp(amount, 4, 8);

    /// <param name="layer">What the pieces fly in; they end with it.</param>
    /// <param name="picture">What flies.</param>
    /// <param name="count">How many pieces.</param>
    /// <param name="from">Where they start.</param>
    /// <param name="to">What takes them.</param>
    /// <param name="firstLanded">Called when the first one arrives.</param>
    public static IEnumerator Play(Node layer, string picture, int count, Node from, Node to, Action? firstLanded = null)
    {
        Tween? flight = null;
        for (var i = 0; i < count; i++)
        {
            var (piece, place) = (layer.Picture(picture, Middle(), 76).Node, i);
            piece.WorldPosition = from.ToWorld(from.Middle);
            piece.ScaleTo(Rng.Effects.Range(1.05f, 1.12f), 0.14).Ease(Ease.OutBack);
            var bend = Rng.Effects.Range(0.1f, 0.16f) * (i % 2 == 0 ? 1 : 0.3f);
            flight = piece.FlyTo(to, FlyDuration + Rng.Effects.Range(0, 0.025f), bend).Ease(Ease.InQuad)
                .Then(() => Land(piece, place));
            yield return Wait.Seconds(Stagger);
        }
        yield return flight;
        to.PunchScale(0.22f, 0.35, elasticity: 0.5f);

        void Land(Node piece, int place)
        {
            piece.Destroy();
            Sound.Play("Coin", 0.6f, Sound.Chime(place));
            to.PunchScale(0.08f, 0.12, elasticity: 0);
            if (place == 0)
                firstLanded?.Invoke();
        }
    }
}
