namespace Kestrane.Game.Progression;

/// <summary>Settings of the ratings by which levels can be chosen for a player. No level is chosen by them yet.</summary>
public static class EloConfig
{
    static readonly PerGame<Settings> settings = new(() => new());

    /// <summary>How strongly a result changes a rating.</summary>
    public static int KFactor => settings.Value.KFactor;

    public static void SetKFactor(int kFactor)
    {
        if (kFactor < 1)
            Log.Warning($"[EloConfig] Ignoring invalid K factor: {kFactor}");
        else
            settings.Value.KFactor = kFactor;
    }

    sealed class Settings
    {
        public int KFactor { get; set; } = 30;
    }
}
