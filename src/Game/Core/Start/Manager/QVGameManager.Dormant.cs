namespace Kestrane.Game.Core.Start.Manager;

/// <content>What the game does not ask its manager.</content>
public sealed partial class QVGameManager
{
    /// <summary>The game's store id; "0" if it has none.</summary>
    public static string GetAppleId() => Foundation.Settings.Current.AppleId;

    /// <summary>Closes the sign-in dialog. This game never opens one.</summary>
    public void CloseAuthDialog()
    {
    }

    public int InterstitialCounterToShowNoAds => Value<int>("interstitialCounterToShowNoAds");

    public bool IsSupportingSecondAdUnit() => GetExperimentValue("secondAdUnitLevelPlay") == 1;

    public bool IsUserStillOnOldTheme() => !HasSwitched;
}
