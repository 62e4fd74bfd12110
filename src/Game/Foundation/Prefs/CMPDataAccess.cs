namespace Kestrane.Game.Foundation.Prefs;

/// <summary>
/// Reads the stored TCF consent values. The long strings hold a "1" or "0" for each purpose, vendor or feature.
/// </summary>
public static class CMPDataAccess
{
    public static string GetVendorConsents() => GetString("VendorConsents");

    public static string GetPurposeConsents() => GetString("PurposeConsents");

    public static string GetSpecialFeaturesOptIns() => GetString("SpecialFeaturesOptIns");

    /// <summary>How many vendors the player allowed.</summary>
    public static int GetNumberOfConsentedNetworks() => GetVendorConsents().Count(each => each == '1');

    /// <summary>Whether the player has answered the consent window.</summary>
    public static bool GetUserWasUMPed() => !GetSpecialFeaturesOptIns().IsNullWhiteSpaceOrEmptyJson();

    internal static string GetString(string name, string otherwise = "") => Preferences.GetString($"IABTCF_{name}", otherwise);
}
