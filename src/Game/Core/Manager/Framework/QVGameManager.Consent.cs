using System.Collections;
using Kestrane.Game.Core.Accounts;
using Kestrane.Game.Core.Analytics;
using Kestrane.Services;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>
/// The player's say about their data. The question is made ready beside the first stages and asked at its own; the window
/// stays open when the start has gone on, and its answer counts whenever it comes.
/// </content>
public abstract partial class QVGameManager<T>
{
    bool isPlayerAsked;

    /// <summary>What follows where the player was asked by other means.</summary>
    public void OnUMPCompleted()
    {
        PassConsentOn();
        MoveOn(LoadingStage.Ump, LoadingStage.VersionCheck);
    }

    // The list of the run before: this run's arrives too late for the question.
    void RequestConsent()
    {
        var devices = QVPrefs.GetString(nameof(UMPDebugModeDeviceIdentifiers), UMPDebugModeDeviceIdentifiers);
        Log.Info($"Using UMPDebugModeDeviceIdentifiers = {devices}");
        string[] ids = [];
        Log.Guard("[Startup]", () => ids = Json.Read<string[]>(devices) ?? []);
        Log.Info(
            $"UMP Consent Debug Settings: DebugGeography: {ConsentOptions.Geography}, "
            + $"TestDeviceHashedIDs: {string.Join(", ", ids)}");
        ConsentService.Update(ConsentOptions.Geography, ids).ThenOnMain(OnConsentInfoUpdated);
    }

    void OnConsentInfoUpdated(Task update) => RunCoroutine(AskForConsent(update.Exception?.InnerException));

    IEnumerator AskForConsent(Exception? consentError)
    {
        while (LoadingStage < LoadingStage.Ump)
            yield return null;
        if (LoadingStage > LoadingStage.Ump)
        {
            Log.Warning($"UMP consent callback arrived after startup advanced to {LoadingStage}. Ignoring stale callback.");
            yield break;
        }
        Log.Info("UMP Stage reached - Continuing with UMP flow");
        if (consentError is null)
        {
            isPlayerAsked = ConsentService.Status == ConsentStatus.Required;
            if (isPlayerAsked)
                yield return new ConsentWindow().Open();
            PassConsentOn();
        }
        else
        {
            Log.Warning($"UMP Consent Error: {consentError.Message}");
            StartupTracking.Instance.UMPConsentComplete(false);
        }
        MoveOn(LoadingStage.Ump, LoadingStage.TrackingPrompt);
    }

    void WaitForConsent()
    {
        if (TimeInStage <= ServiceSeconds)
        {
            RecheckStage();
            return;
        }
        if (!isPlayerAsked)
        {
            Log.Error(
                $"[Startup] UMP stage timed out after {TimeInStage:F1}s. "
                + "Forcing startup to continue from _preload without a consent callback.");
        }
        StartupTracking.Instance.UMPConsentComplete(false);
        LoadingStage = LoadingStage.TrackingPrompt;
    }

    static void PassConsentOn()
    {
        QVFirebaseController.SetConsent(ConsentService.Status, CMPDataAccess.GetPurposeConsents());
        StartupTracking.Instance.UMPConsentComplete(true);
    }
}
