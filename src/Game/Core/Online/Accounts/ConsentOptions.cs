using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Online.Accounts;

/// <summary>Lets developers see again how the player is asked about their data, and how it is where nobody is asked.</summary>
static class ConsentOptions
{
    const string GeographyKey = "DebugUMPGeography";

    public static DebugGeography Geography => (DebugGeography)ChangeUMPDebugGeography;

    [DebugOption("Ads", ForDevelopment = true, Min = 0)]
    static int ChangeUMPDebugGeography
    {
        get => QVPrefs.GetInt(GeographyKey);
        set
        {
            var geography = (DebugGeography)(value % 3);
            QVPrefs.SetInt(GeographyKey, (int)geography);
            Log.Info($"Changed UMP debug geography to {geography}. Restart app to see the changes.");
        }
    }

    [DebugOption("Ads", ForDevelopment = true)]
    static void ResetUMPConsentInformation()
    {
        ConsentService.Forget();
        Log.Info(
            "The UMP Consent has been reset. Restarting the app will simulate a user's first install experience "
            + "(for the consent popup).");
    }
}
