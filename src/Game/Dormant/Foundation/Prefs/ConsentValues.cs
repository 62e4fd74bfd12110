/*
 * Adds static getters to CMPDataAccess for consent data that has been stored under the names of
 * the IAB consent framework. Numbers are read by the private GetInt, which puts the IABTCF_ prefix
 * before the name, and texts by CMPDataAccess.GetString. GetHumanReadableTCString calls these
 * getters, and some that CMPDataAccess has itself, to build one text, which a debug option writes
 * to the log. Nothing here changes a stored value.
 */
namespace Kestrane.Game.Dormant.Foundation.Prefs;

/// <summary>The consent values that the game does not ask for, and all of them as a text for testers.</summary>
public static class ConsentValues
{
    extension(CMPDataAccess)
    {
        // The fallback of -1 keeps a missing entry distinguishable from a stored 0.
        public static int GetCmpSdkID() => GetInt("CmpSdkID", -1);

        public static int GetCmpSdkVersion() => GetInt("CmpSdkVersion", -1);

        public static int GetPolicyVersion() => GetInt("PolicyVersion", -1);

        // There are three outcomes: 1 means that GDPR applies, 0 that it does not, and -1 that
        // nothing is stored, so a test for "not 0" would also accept the unknown case.
        public static int GetGDPRApplicability() => GetInt("gdprApplies", -1);

        // A missing entry reads as AA, the framework's default country code, not as an empty text.
        public static string GetPublisherCC() => CMPDataAccess.GetString("PublisherCC", "AA");

        // Here GetInt falls back to 0, so a missing entry and a stored 0 look the same.
        public static int GetPurposeOneTreatment() => GetInt("PurposeOneTreatment");

        public static int GetUseNonStandardTexts() => GetInt("UseNonStandardTexts");

        public static string GetTCString() => CMPDataAccess.GetString("TCString");

        public static string GetVendorLegitimateInterests() => CMPDataAccess.GetString("VendorLegitimateInterests");

        public static string GetPurposeLegitimateInterests() => CMPDataAccess.GetString("PurposeLegitimateInterests");

        // The purpose's number becomes part of the name, so 3 reads PublisherRestrictions3.
        public static string GetPublisherRestrictions(int purposeId) =>
            CMPDataAccess.GetString($"PublisherRestrictions{purposeId}");

        public static string GetPublisherConsent() => CMPDataAccess.GetString("PublisherConsent");

        public static string GetPublisherLegitimateInterests() => CMPDataAccess.GetString("PublisherLegitimateInterests");

        public static string GetPublisherCustomPurposesConsents() => CMPDataAccess.GetString("PublisherCustomPurposesConsents");

        public static string GetPublisherCustomPurposesLegitimateInterests() =>
            CMPDataAccess.GetString("PublisherCustomPurposesLegitimateInterests");

        /// <summary>All values, one per line.</summary>
        public static string GetHumanReadableTCString()
        {
            (string Name, object Value)[] all =
            [
                ("CmpSdkID", CMPDataAccess.GetCmpSdkID()),
                ("CmpSdkVersion", CMPDataAccess.GetCmpSdkVersion()),
                ("PolicyVersion", CMPDataAccess.GetPolicyVersion()),
                ("gdprApplies", CMPDataAccess.GetGDPRApplicability()),
                ("PublisherCC", CMPDataAccess.GetPublisherCC()),
                ("PurposeOneTreatment", CMPDataAccess.GetPurposeOneTreatment()),
                ("UseNonStandardTexts", CMPDataAccess.GetUseNonStandardTexts()),
                ("TCString", CMPDataAccess.GetTCString()),
                ("VendorConsents", CMPDataAccess.GetVendorConsents()),
                ("VendorLegitimateInterests", CMPDataAccess.GetVendorLegitimateInterests()),
                ("PurposeConsents", CMPDataAccess.GetPurposeConsents()),
                ("PurposeLegitimateInterests", CMPDataAccess.GetPurposeLegitimateInterests()),
                ("SpecialFeaturesOptIns", CMPDataAccess.GetSpecialFeaturesOptIns()),
                ("PublisherRestrictions", CMPDataAccess.GetPublisherRestrictions(0)),
                ("PublisherConsent", CMPDataAccess.GetPublisherConsent()),
                ("PublisherLegitimateInterests", CMPDataAccess.GetPublisherLegitimateInterests()),
                ("PublisherCustomPurposesConsents", CMPDataAccess.GetPublisherCustomPurposesConsents()),
                ("PublisherCustomPurposesLegitimateInterests", CMPDataAccess.GetPublisherCustomPurposesLegitimateInterests()),
            ];
            // The names in the table lack the prefix, so it is added here; without a stored SDK
            // number the first entry reads "IABTCF_CmpSdkID: -1".
            return "Human readable UMP TC String: \n" + string.Concat(all.Select(each => $"IABTCF_{each.Name}: {each.Value}\n"));
        }
    }

    [DebugOption("Ads")]
    static void LogTCStringHumanReadable() => Log.Info(CMPDataAccess.GetHumanReadableTCString());

    /// <summary>
    /// Expects the name without its prefix: PolicyVersion is read from the key
    /// IABTCF_PolicyVersion.
    /// </summary>
    static int GetInt(string name, int otherwise = 0) => Preferences.GetInt($"IABTCF_{name}", otherwise);
}
