using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>What the game tells the analytics service besides events.</summary>
public static class QVFirebaseController
{
    /// <summary>Whether the start found the outside services usable.</summary>
    public static bool IsInitialized => QVGameManager.Available && QVGameManager.Instance.FirebaseDependenciesFinished;

    /// <param name="consentStatus">Whether the player has chosen, and had to.</param>
    /// <param name="purposeConsentStr">A "1" or "0" for each purpose; the first is to keep anything at all.</param>
    // A player who allows storage for ads alone has not allowed analytics.
    public static void SetConsent(ConsentStatus consentStatus, string purposeConsentStr) => AnalyticsService.SetConsent(
        consentStatus == ConsentStatus.NotRequired
        || (consentStatus != ConsentStatus.Unknown && purposeConsentStr.StartsWith('1') && ConsentService.AllowsStatistics));
}
