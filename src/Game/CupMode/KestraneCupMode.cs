namespace Kestrane.Game.CupMode;

/// <summary>The event in which players collect words against rivals. There is none yet.</summary>
public static class KestraneCupMode
{
    /// <summary>Opens the cup to the player, by the makers' settings for it.</summary>
    public static void Initialize(string json) => Log.Info("[KestraneCupMode] There is no cup yet.");

    public static void Disable()
    {
    }
}
