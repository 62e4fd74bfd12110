namespace Kestrane.Game.Foundation.Prefs;

/// <summary>
/// Reads the stored TCF consent values. The long strings hold a "1" or "0" for each purpose, vendor or feature.
/// </summary>
public static class CMPDataAccess
{
    public static int GetCmpSdkID() => GetInt("CmpSdkID", -1);

    public static int GetCmpSdkVersion() => GetInt("CmpSdkVersion", -1);

    public static int GetPolicyVersion() => GetInt("PolicyVersion", -1);

    public static int GetGDPRApplicability() => GetInt("gdprApplies", -1);

    public static string GetPublisherCC() => GetString("PublisherCC", "AA");

    public static int GetPurposeOneTreatment() => GetInt("PurposeOneTreatment");

    public static int GetUseNonStandardTexts() => GetInt("UseNonStandardTexts");

    public static string GetTCString() => GetString("TCString");

    public static string GetVendorConsents() => GetString("VendorConsents");

    public static string GetVendorLegitimateInterests() => GetString("VendorLegitimateInterests");

    public static string GetPurposeConsents() => GetString("PurposeConsents");

    public static string GetPurposeLegitimateInterests() => GetString("PurposeLegitimateInterests");

    public static string GetSpecialFeaturesOptIns() => GetString("SpecialFeaturesOptIns");

    public static string GetPublisherRestrictions(int purposeId) => GetString($"PublisherRestrictions{purposeId}");

    public static string GetPublisherConsent() => GetString("PublisherConsent");

    public static string GetPublisherLegitimateInterests() => GetString("PublisherLegitimateInterests");

    public static string GetPublisherCustomPurposesConsents() => GetString("PublisherCustomPurposesConsents");

    public static string GetPublisherCustomPurposesLegitimateInterests() =>
        GetString("PublisherCustomPurposesLegitimateInterests");

    /// <summary>How many vendors the player allowed.</summary>
    public static int GetNumberOfConsentedNetworks() => GetVendorConsents().Count(each => each == '1');

    /// <summary>Whether the player has answered the consent window.</summary>
    public static bool GetUserWasUMPed() => !GetSpecialFeaturesOptIns().IsNullWhiteSpaceOrEmptyJson();

    /// <summary>All values, one per line.</summary>
    public static string GetHumanReadableTCString()
    {
        (string Name, object Value)[] all =
        [
            ("CmpSdkID", GetCmpSdkID()),
            ("CmpSdkVersion", GetCmpSdkVersion()),
            ("PolicyVersion", GetPolicyVersion()),
            ("gdprApplies", GetGDPRApplicability()),
            ("PublisherCC", GetPublisherCC()),
            ("PurposeOneTreatment", GetPurposeOneTreatment()),
            ("UseNonStandardTexts", GetUseNonStandardTexts()),
            ("TCString", GetTCString()),
            ("VendorConsents", GetVendorConsents()),
            ("VendorLegitimateInterests", GetVendorLegitimateInterests()),
            ("PurposeConsents", GetPurposeConsents()),
            ("PurposeLegitimateInterests", GetPurposeLegitimateInterests()),
            ("SpecialFeaturesOptIns", GetSpecialFeaturesOptIns()),
            ("PublisherRestrictions", GetPublisherRestrictions(0)),
            ("PublisherConsent", GetPublisherConsent()),
            ("PublisherLegitimateInterests", GetPublisherLegitimateInterests()),
            ("PublisherCustomPurposesConsents", GetPublisherCustomPurposesConsents()),
            ("PublisherCustomPurposesLegitimateInterests", GetPublisherCustomPurposesLegitimateInterests()),
        ];
        return "Human readable UMP TC String: \n" + string.Concat(all.Select(each => $"IABTCF_{each.Name}: {each.Value}\n"));
    }

    [DebugOption("Ads")]
    static void LogTCStringHumanReadable() => Log.Info(GetHumanReadableTCString());

    static int GetInt(string name, int otherwise = 0) => Preferences.GetInt($"IABTCF_{name}", otherwise);

    static string GetString(string name, string otherwise = "") => Preferences.GetString($"IABTCF_{name}", otherwise);
}
