using Kestrane.Services;

namespace Kestrane.Game.Core.Analytics;

/// <summary>Tells the statistics what the player wants.</summary>
public static class QVFirebaseController
{
    /// <param name="consentStatus">Whether the player has chosen, and had to.</param>
    /// <param name="purposeConsentStr">A "1" or "0" for each purpose; the first is to keep anything at all.</param>
    // Who allows to keep something for the ads alone has not allowed statistics.
    public static void SetConsent(ConsentStatus consentStatus, string purposeConsentStr) =>
        AnalyticsService.SetConsent(
            consentStatus == ConsentStatus.NotRequired
            || (purposeConsentStr.StartsWith('1') && ConsentService.AllowsStatistics));
}
