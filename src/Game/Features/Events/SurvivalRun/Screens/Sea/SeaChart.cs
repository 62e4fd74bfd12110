using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>
/// Where things lie in a sea of some size, from its middle. The way leads up a tall sea, and across a wide one to the right.
/// </summary>
sealed record SeaChart(Vector2 Size, int Levels)
{
    public Vector2 Treasure => IsWide ? new(Half.X - 360, Half.Y - 400) : new(0, Half.Y - 510);

    public Vector2 Boat => IsWide ? new(-Half.X * 0.3f, Half.Y - 250) : new(-440, Treasure.Y - 100);

    public Vector2 Dolphin => IsWide ? new(Half.X - 300, 380 - Half.Y) : new(450, Treasure.Y - 90);

    public Vector2 Turtle => IsWide ? new(Half.X * 0.2f, Half.Y - 270) : new(-470, IslandAt(Levels / 2).Y + 20);

    /// <summary>Free water near the start, for a hint.</summary>
    public Vector2 Hint => IslandAt(0) + (IsWide ? new Vector2(90, 290) : new Vector2(510, -60));

    bool IsWide => Size.X > Size.Y;

    Vector2 Half => Size / 2;

    /// <summary>After k won levels the crowd stands on island k; 0 is the start.</summary>
    public Vector2 IslandAt(int island)
    {
        var side = island % 2 == 0 ? -1 : 1;
        var scatter = 30 * MathF.Sin(island * 2.1f);
        if (IsWide)
        {
            var way = (float)island / Levels;
            return new(float.Lerp(290 - Half.X, Treasure.X - 400, way), float.Lerp(-150, -70, way) - side * 160 + scatter);
        }

        // The steps get shorter towards the horizon.
        var far = 1 - MathF.Pow(1 - island / (Levels + 1f), 1.15f);
        return new(side * float.Lerp(270, 225, far) + scatter, float.Lerp(250 - Half.Y, Treasure.Y - 70, far));
    }

    public float ScaleAt(int island) => IsWide ? 1.1f : float.Lerp(1.1f, 0.66f, (float)island / Levels);
}
