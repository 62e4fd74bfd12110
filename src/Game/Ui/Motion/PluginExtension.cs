namespace Kestrane.Game.Ui.Motion;

/// <summary>Small extension methods for nodes, lists and numbers.</summary>
public static class PluginExtension
{
    /// <summary>Shuffles a list; the same seed gives the same order.</summary>
    public static void Shuffle<T>(this IList<T> list, int? seed) =>
        (seed is { } given ? new Rng((ulong)given) : Rng.Shared).Shuffle(list);

    public static void Times(this int n, Action action)
    {
        for (var i = 0; i < n; i++)
            action();
    }

    public static void SetColorAlpha(this Graphic graphic, float alpha) =>
        graphic.Color = graphic.Color.WithAlpha(255).Fade(alpha);
}
