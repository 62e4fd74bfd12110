namespace Kestrane.Game.Core.Lives;

/// <summary>The lives that the story will ask for. Until it does, nothing takes any.</summary>
public sealed class LifeManager : Singleton<LifeManager>
{
    public const string LIVES_KEY = "player_lives";
    public const string LAST_LIFE_LOSS_KEY = "last_life_loss_time";

    /// <summary>Gives the player all lives back. Where none are stored, none are missing.</summary>
    public void RefillLives()
    {
        QVPrefs.DeleteKey(LIVES_KEY);
        QVPrefs.DeleteKey(LAST_LIFE_LOSS_KEY);
        Log.Info("[LifeManager] Lives fully refilled!");
    }

    // Whoever takes the date back leaves the clock of lost lives in the future.
    [DebugOption("Overrides")]
    static void DebugResetLives() => Instance.RefillLives();
}
