namespace Kestrane.Game.Core.Classic;

/// <summary>The versions of the game's builds for other platforms at start-up.</summary>
public static class GameVersion
{
    public const string ANDROID = "1.0.0";
    public const string IOS = "1.0";
    public const string WP = "1.0.0.0";
}
