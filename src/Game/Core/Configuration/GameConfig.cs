namespace Kestrane.Game.Core.Configuration;

/// <summary>What the studio of the word game can set, as it is written in JSON.</summary>
public sealed record GameConfig
{
    public int adPeriod;
    public int rewardedVideoPeriod;
    public int rewardedVideoAmount;
    public string androidPackageID = "";
    public string iosAppID = "";
    public string macAppID = "";

    /// <summary>The game's page on the social platform.</summary>
    public string facebookPageID = "kestrane";

    public bool enableFacebookFeatures = true;
    public int fontSizeInDiskSelectLevel;

    /// <summary>How large the letters of a wheel are that has room for them.</summary>
    public int fontSizeInDiskMainScene = 126;

    /// <summary>How large the letters of the board are in a cell of 80 units.</summary>
    public int fontSizeInCellMainScene = 58;
}
