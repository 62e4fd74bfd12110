namespace Kestrane.Game.Core.Difficulty;

/// <summary>Settings of the ratings by which levels can be chosen for a player. No level is chosen by them yet.</summary>
public static class EloConfig
{
    static readonly PerGame<int> kFactor = new(() => 30);

    /// <summary>How strongly a result changes a rating.</summary>
    public static int KFactor => kFactor.Value;

    public static void SetKFactor(int k)
    {
        if (k < 1)
            Log.Warning($"[EloConfig] Ignoring invalid K factor: {k}");
        else
            kFactor.Value = k;
    }
}
