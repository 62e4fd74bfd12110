namespace Kestrane.Services;

/// <summary>What a player may allow or not.</summary>
[Flags]
public enum Allowed
{
    Nothing = 0,

    /// <summary>To learn from how the game is played.</summary>
    Improvement = 1,

    /// <summary>To choose advertisements by interest.</summary>
    PersonalAds = 2,

    Everything = Improvement | PersonalAds,
}

/// <summary>Where the player is taken to live.</summary>
public enum DebugGeography
{
    /// <summary>Where they do.</summary>
    Disabled,

    /// <summary>Where the law asks for a choice.</summary>
    EEA,

    /// <summary>Where it does not.</summary>
    NotEEA,
}

/// <summary>Whether the player has chosen.</summary>
public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}

/// <summary>
/// Knows whether the player must be asked what happens to their data, and keeps the answer as the advertisers' standard
/// wants it: under keys that begin with "IABTCF_", a "1" or "0" for each purpose and company.
/// </summary>
public static class ConsentService
{
    const string LawKey = "IABTCF_gdprApplies";
    const string VersionKey = "IABTCF_PolicyVersion";
    const string AnswerKey = "IABTCF_PurposeConsents";
    const string CompaniesKey = "IABTCF_VendorConsents";
    const string FeaturesKey = "IABTCF_SpecialFeaturesOptIns";

    static readonly PerGame<bool?> mustAsk = new(() => null);

    /// <summary>Known after <see cref="Update"/>, or from the answer of an earlier run.</summary>
    public static ConsentStatus Status =>
        Preferences.Has(AnswerKey) ? ConsentStatus.Obtained
        : mustAsk.Value is not { } isAsked ? ConsentStatus.Unknown
        : isAsked ? ConsentStatus.Required
        : ConsentStatus.NotRequired;

    /// <summary>Whether the player was asked, or need not be.</summary>
    public static bool CanRequestAds => Status is ConsentStatus.Obtained or ConsentStatus.NotRequired;

    /// <summary>Whether the player allowed to learn from how they play.</summary>
    public static bool AllowsStatistics => Preferences.GetString(CompaniesKey).StartsWith('1');

    /// <summary>What the player has allowed.</summary>
    public static Allowed Answer =>
        (AllowsStatistics ? Allowed.Improvement : Allowed.Nothing)
        | (Preferences.GetString(CompaniesKey) is [_, '1', ..] ? Allowed.PersonalAds : Allowed.Nothing);

    /// <summary>Finds out whether the law where the player lives asks for a choice.</summary>
    /// <param name="geography">Where the player is taken to live.</param>
    /// <param name="testDevices">The devices on which that can be chosen. Here it is any.</param>
    public static async Task Update(DebugGeography geography, IReadOnlyList<string> testDevices)
    {
        await LocalServices.Current.Consent.AnswerFromAfar();
        ServiceRecords.Add(
            "consent", "Update", ("geography", geography), ("test devices", string.Join(", ", testDevices)));
        mustAsk.Value = geography != DebugGeography.NotEEA;
    }

    /// <summary>Fetches the question that the player is asked.</summary>
    public static async Task LoadForm()
    {
        var service = LocalServices.Current.ConsentForm;
        await service.Answer();
        if (service.Fails)
            throw new IOException("The form cannot be loaded.");
    }

    /// <summary>Keeps the player's answer.</summary>
    public static void Store(Allowed allowed)
    {
        var (improvement, ads) = (allowed.HasFlag(Allowed.Improvement), allowed.HasFlag(Allowed.PersonalAds));
        Preferences.SetInt(LawKey, 1);
        Preferences.SetInt(VersionKey, 5);

        // The standard's eleven purposes: keeping something on the device is the first, the ads' are 2 to 4 and 7, those of
        // statistics 8 to 10. The companies are those behind the statistics and behind the ads.
        var any = improvement || ads;
        Preferences.SetString(
            AnswerKey,
            Flags(any, ads, ads, ads, false, false, ads, improvement, improvement, improvement, false));
        Preferences.SetString(CompaniesKey, Flags(improvement, ads));
        Preferences.SetString(FeaturesKey, Flags(false, false));
    }

    /// <summary>Forgets the answer, so that the player is asked again.</summary>
    public static void Forget()
    {
        foreach (var key in (string[])[LawKey, VersionKey, AnswerKey, CompaniesKey, FeaturesKey])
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
