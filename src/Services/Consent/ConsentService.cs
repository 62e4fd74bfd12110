namespace Kestrane.Services.Consent;

/// <summary>
/// Decides whether consent is required, and stores the answer in the TCF format: under keys that begin with "IABTCF_", a "1" or
/// "0" for each purpose and vendor.
/// </summary>
public static class ConsentService
{
    const string GdprAppliesKey = "IABTCF_gdprApplies";
    const string VersionKey = "IABTCF_PolicyVersion";
    const string AnswerKey = "IABTCF_PurposeConsents";
    const string VendorsKey = "IABTCF_VendorConsents";
    const string FeaturesKey = "IABTCF_SpecialFeaturesOptIns";

    static readonly PerGame<bool?> isRequired = new(() => null);

    /// <summary>Known after <see cref="Update"/>, or from the answer of an earlier run.</summary>
    public static ConsentStatus Status =>
        Preferences.Has(AnswerKey) ? ConsentStatus.Obtained
        : isRequired.Value is not { } isAsked ? ConsentStatus.Unknown
        : isAsked ? ConsentStatus.Required
        : ConsentStatus.NotRequired;

    /// <summary>Whether the player was asked, or need not be.</summary>
    public static bool CanRequestAds => Status is ConsentStatus.Obtained or ConsentStatus.NotRequired;

    /// <summary>Whether the player consented to analytics.</summary>
    public static bool AllowsStatistics => Preferences.GetString(VendorsKey).StartsWith('1');

    /// <summary>What the player has allowed.</summary>
    public static Allowed Answer =>
        (AllowsStatistics ? Allowed.Improvement : Allowed.Nothing)
        | (Preferences.GetString(VendorsKey) is [_, '1', ..] ? Allowed.PersonalAds : Allowed.Nothing);

    /// <summary>Determines whether the player's region requires consent.</summary>
    /// <param name="geography">The region to simulate.</param>
    /// <param name="testDevices">The devices on which a region can be simulated. Here all can.</param>
    public static async Task Update(DebugGeography geography, IReadOnlyList<string> testDevices)
    {
        await LocalServices.Current.Consent.AnswerOnline();
        ServiceRecords.Add(
            "consent", "Update", ("geography", geography), ("test devices", string.Join(", ", testDevices)));
        isRequired.Value = geography != DebugGeography.NotEEA;
    }

    /// <summary>Loads the consent form.</summary>
    public static async Task LoadForm()
    {
        var service = LocalServices.Current.ConsentForm;
        await service.Answer();
        if (service.Fails)
            throw new IOException("The form cannot be loaded.");
    }

    /// <summary>Stores the player's answer.</summary>
    public static void Store(Allowed allowed)
    {
        var (improvement, ads) = (allowed.HasFlag(Allowed.Improvement), allowed.HasFlag(Allowed.PersonalAds));
        Preferences.SetInt(GdprAppliesKey, 1);
        Preferences.SetInt(VersionKey, 5);

        // Of the TCF's eleven purposes, 1 is storage on the device, 2 to 4 and 7 are for ads, 8 to 10 for analytics. The vendors
        // are those of analytics and ads.
        var any = improvement || ads;
        Preferences.SetString(
            AnswerKey,
            Flags(any, ads, ads, ads, false, false, ads, improvement, improvement, improvement, false));
        Preferences.SetString(VendorsKey, Flags(improvement, ads));
        Preferences.SetString(FeaturesKey, Flags(false, false));
    }

    /// <summary>Forgets the answer, so that the player is asked again.</summary>
    public static void Forget()
    {
        foreach (var key in (string[])[GdprAppliesKey, VersionKey, AnswerKey, VendorsKey, FeaturesKey])
            Preferences.Delete(key);
    }

    static string Flags(params ReadOnlySpan<bool> flags)
    {
        var text = "";
        foreach (var flag in flags)
            text += flag ? '1' : '0';
        return text;
    }
}
