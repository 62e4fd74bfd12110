/*
 * Defines the effects as variations of one another: petals and pollen copy snow, leaves and hearts
 * copy petals. A change to snow therefore reaches each of them that does not override it. A base
 * has to stand above its copies, since static fields are set in order.
 */
namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>What drifts through a month's sky: snow, hearts, petals, pollen or leaves.</summary>
static class MonthWeather
{
    static readonly ParticleEffect snow = new()
    {
        Size = (10, 24),
        Opacity = Ease.Keys((0, 0, 0), (0.15f, 1, 0), (0.75f, 1, 0), (1, 0, 0)),
        Burst = 12,
        Rate = 9,
        Seconds = double.PositiveInfinity,
        Life = (2, 3.4f),
        Direction = (240, 280),
        Speed = (50, 100),
    };

    static readonly ParticleEffect petals = snow with
    {
        Shapes = [new Silhouette("M0-1Q1.1 0 0 1Q-1.1 0 0-1Z")],
        Size = (26, 40),
        Colors = [Palette.White, 0xFFFFD0E4, 0xFFFF8FB8],
        Burst = 6,
        Rate = 4,
        Direction = (205, 245),
        Spin = (-120, 120),
    };

    static readonly ParticleEffect leaves = petals with { Size = (36, 54), Colors = [0xFFFFC040, 0xFFF07828, 0xFFD03828] };

    static readonly ParticleEffect pollen = snow with
    {
        Shapes = [new Halo(Palette.White)],
        Size = (24, 48),
        Colors = [Palette.White, 0xFFFFF0A0],
        Rate = 6,
        Direction = (40, 110),
        Speed = (20, 50),
    };

    /// <summary>
    /// Rises where petals fall, and resets the spin to zero so that the hearts stay upright.
    /// </summary>
    static readonly ParticleEffect hearts = petals with
    {
        Shapes = [new Silhouette("M0 .9C-1.9-.4-.5-1.4 0-.45C.5-1.4 1.9-.4 0 .9Z")],
        Direction = (75, 105),
        Spin = default,
    };

    /// <summary>
    /// The first match wins, so "&lt;= 5" is left with March to May, "&lt;= 8" with June to August,
    /// and the last case with September to November.
    /// </summary>
    public static ParticleEffect Of(DateTime month) => month.Month switch
    {
        12 or 1 => snow,
        2 => hearts,
        <= 5 => petals,
        <= 8 => pollen,
        _ => leaves,
    };
}
