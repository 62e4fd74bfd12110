namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>The word game's tunable settings, as stored in JSON.</summary>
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

    /// <summary>The font size of the wheel's letters, when there is room.</summary>
    public int fontSizeInDiskMainScene = 126;

    /// <summary>The font size of the board's letters in a cell of 80 units.</summary>
    public int fontSizeInCellMainScene = 58;
}
