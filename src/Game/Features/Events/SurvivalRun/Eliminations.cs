namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>Decides how many rivals leave in a round.</summary>
public static class Eliminations
{
    /// <param name="remaining">Everybody who is still in the run, the player included.</param>
    /// <param name="target">How many should be left at the end; 0 lets 5 to 20 percent leave each round.</param>
    /// <param name="roundsLeft">The rounds still to play, this one included.</param>
    /// <param name="random">The source of chance.</param>
    public static int Roll(int remaining, int target, int roundsLeft, Rng random)
    {
        if (target < 1)
        {
            var least = Math.Max(1, Nearest(remaining * 0.05f));
            var drawn = random.Range(least, Math.Max(least, Nearest(remaining * 0.2f)) + 1);
            return Math.Clamp(drawn, 0, Math.Max(0, remaining - 1));
        }
        var surplus = remaining - target;
        if (surplus <= 0 || roundsLeft < 2)
            return Math.Max(0, surplus);

        // The rounds are weighted n, n - 1 ... 1, so the early ones remove the most.
        var expected = Nearest(roundsLeft * surplus / ((roundsLeft + 1) * roundsLeft * 0.5f));
        var spread = Math.Max(1, expected * 0.15f);
        return Math.Clamp(Nearest(expected + random.Range(-spread, spread)), 1, surplus);
    }

    /// <summary>How many icons of a crowd stand for those who left. The player's own never falls.</summary>
    public static int Shown(int eliminated, int remaining, int crowd)
    {
        var rivalsShown = Math.Min(crowd, remaining) - 1;
        return eliminated < 1 || rivalsShown < 1
            ? 0
            : Math.Clamp(Nearest((float)eliminated / (remaining - 1) * rivalsShown), 1, rivalsShown);
    }

    static int Nearest(float value) => (int)MathF.Round(value);
}
