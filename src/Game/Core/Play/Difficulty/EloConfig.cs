namespace Kestrane.Game.Core.Play.Difficulty;

/// <summary>
/// Takes how strongly a result changes a player's rating. This game chooses no level by ratings, so what is rated sleeps.
/// </summary>
public static class EloConfig
{
    /// <summary>Raised after each change, but not after a load that fell back to the built-in settings.</summary>
    public static readonly Signal OnConfigReloaded = new();

    static readonly PerGame<int?> runtimeKFactor = new(() => null);

    /// <summary>The factor that holds through all loads of other settings; null until one was set.</summary>
    public static int? RuntimeKFactor => runtimeKFactor.Value;

    public static void SetKFactor(int kFactor)
    {
        if (kFactor < 1)
        {
            Log.Warning($"[EloConfig] Ignoring invalid K factor: {kFactor}");
            return;
        }
        runtimeKFactor.Value = kFactor;
        Log.Info($"[EloConfig] KFactor set to {kFactor}");
        OnConfigReloaded.Raise();
    }
}
