/*
 * Turns region codes into names to show. A code is looked up in a fixed table of English names and
 * localization tags; the localized text wins where there is one, and the English name stands in
 * otherwise.
 */
namespace Kestrane.Game.Dormant.Core.Online;

/// <summary>The names of the regions that online matches are played in; this game has no such matches.</summary>
public static class CloudRegion
{
    static readonly Dictionary<string, (string Name, string Tag)> regions = new()
    {
        ["asia"] = ("Asia", "txtAsia"),
        ["au"] = ("Australia", "txtAu"),
        ["cae"] = ("Canada", "txtCanada"),
        ["eu"] = ("Europe", "txtEU"),
        ["in"] = ("India", "txtIndia"),
        ["jp"] = ("Japan", "txtJapan"),
        ["kr"] = ("South Korea", "txtSouthKorea"),
        ["ru"] = ("Russia West", "txtRuWest"),
        ["rue"] = ("Russia East", "txtRuEast"),
        ["sa"] = ("South America", "txtSouthAmerica"),
        ["tr"] = ("Turkey", "txtTurkey"),
        ["us"] = ("United States", "txtUS"),
        ["usw"] = ("US West", "txtUSWest"),
        ["za"] = ("South Africa", "txtSouthAfrica"),
    };

    public static string GetPunRegionName(string region) => region.Split('/')[0];

    public static string GetNameForRegionCode(string? code)
    {
        var (name, tag) = regions.GetValueOrDefault(code?.Replace("/*", "") ?? "", ("Automatic", "txtAutomatic"));
        return (LocalizationManager.IsActive ? LocalizationManager.Find(tag) : null) ?? name;
    }

    [DebugOption("Info", "Log regions")]
    static void LogRegions() => Log.Info($"[CloudRegion] {string.Join(", ", regions.Keys.Select(GetNameForRegionCode))}");
}
