namespace Kestrane.Game.Core.Progress;

/// <summary>The versions that the game's forms for other systems had when this one began.</summary>
public static class GameVersion
{
    public const string ANDROID = "1.0.0";
    public const string IOS = "1.0";
    public const string WP = "1.0.0.0";
}
