namespace Kestrane.Game.Core.Player.Economy;

/// <summary>Keys of the word game that several features name.</summary>
public static class PrefKeys
{
    public const string CURRENCY = "coins";
    public const string STREAK = "fire";
    public const string SAVE_VERSION_CODE = "save_version_code";
    public const string CURRENT_LEVEL = "current_level";
}
