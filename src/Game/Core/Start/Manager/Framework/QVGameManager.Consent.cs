/*
 * Asks the consent service whether this player must answer a privacy form, shows the form if so
 * and passes the result to Firebase and startup tracking. RequestConsent starts a chain that runs
 * through OnConsentInfoUpdated, AskForConsent and ShowConsentForm, and starts again as long as ads
 * may not be requested. WaitForConsent is the time limit beside that chain: both can move
 * LoadingStage from Ump to TrackingPrompt, so either may find that the other was first.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>
/// Privacy consent. The form loads during the first stages and is shown at its own stage; the window stays open if startup moves
/// on, and its answer applies whenever it comes.
/// </content>
public abstract partial class QVGameManager<T>
{
    const int ConsentRetrySeconds = 60;

    /// <summary>
    /// True from when a form has loaded, and still true after its window closes. It tells
    /// WaitForConsent that the player has been asked, so that running out of time is not logged as
    /// an error.
    /// </summary>
    bool isConsentFormShown;

    // Uses the previous run's list: this run's arrives too late for the request.
    void RequestConsent()
    {
        var devices = QVPrefs.GetString("UMPDebugModeDeviceIdentifiers", UMPDebugModeDeviceIdentifiers);
        Log.Info($"Using UMPDebugModeDeviceIdentifiers = {devices}");
        string[] ids = [];
        // The list stays empty if the stored text cannot be parsed, and a JSON null gives an empty
        // list too, so the request below goes out in either case.
        Log.Guard("[Startup]", () => ids = Json.Read<string[]>(devices) ?? []);
        Log.Info(
            $"UMP Consent Debug Settings: DebugGeography: {ConsentOptions.Geography}, "
            + $"TestDeviceHashedIDs: {string.Join(", ", ids)}");
        ConsentService.Update(ConsentOptions.Geography, ids).ThenOnMain(OnConsentInfoUpdated);
    }

    /// <summary>
    /// A task wraps its failure in an AggregateException; the inner exception has the code and
    /// message to log, and null means success.
    /// </summary>
    void OnConsentInfoUpdated(Task update) => RunCoroutine(AskForConsent(update.Exception?.InnerException));

    IEnumerator AskForConsent(Exception? consentError)
    {
        // The answer may come before startup reaches the consent stage. On a retry that stage is
        // past, so the loop ends at once.
        while (LoadingStage < LoadingStage.Ump)
            yield return null;
        // Both branches only log: a late answer still goes through the form and ApplyConsent
        // below.
        if (LoadingStage > LoadingStage.Ump)
            Log.Warning($"UMP consent callback arrived after startup advanced to {LoadingStage}. Ignoring stale callback.");
        else
            Log.Info("UMP Stage reached - Continuing with UMP flow");
        if (consentError is null)
        {
            yield return this.Run(ShowConsentForm());
        }
        else
        {
            Log.Warning($"UMP Consent Error code: {consentError.HResult}, message: {consentError.Message}");
            StartupTracking.Instance.UMPConsentComplete(false);
        }
        MoveOn(LoadingStage.Ump, LoadingStage.TrackingPrompt);

        // No ad loads without an answer, so a failed consent request is retried.
        if (ConsentService.CanRequestAds)
            yield break;
        // Real time, because the update dialog sets Time.Scale to 0.
        yield return Wait.RealSeconds(ConsentRetrySeconds);
        yield return Wait.Until(NetworkInfo.InternetReachable);
        RequestConsent();
    }

    IEnumerator ShowConsentForm()
    {
        Exception? formError = null;
        if (ConsentService.Status == ConsentStatus.Required)
        {
            var form = ConsentService.LoadForm();
            yield return form;
            // During the consent stage the form may open at once; later it waits until nothing
            // else has the player's attention.
            yield return Wait.Until(() => LoadingStage == LoadingStage.Ump || !Attention.IsTaken);
            formError = form.Exception?.InnerException;
            isConsentFormShown = formError is null;
            if (isConsentFormShown)
            {
                var window = new ConsentWindow();
                PopupQueue.OpenUnasked(() => window.Open());
                yield return window;
            }
        }
        // Runs after the window is done, but also when no form was required or loading failed, so
        // Firebase gets the current status each time.
        ApplyConsent();
        if (formError is not null)
        {
            Log.Error($"Failed to load consent form. Error code: {formError.HResult}, message: {formError.Message}");
        }
        else if (!ConsentService.CanRequestAds)
        {
            Log.Error(
                "UMP ConsentInformation CanRequestAds failed - "
                + "Not sure what to do here since I never got this case in testing");
        }
    }

    void WaitForConsent()
    {
        if (TimeInStage <= ServiceSeconds)
        {
            RecheckStage();
            return;
        }
        if (!isConsentFormShown)
        {
            Log.Error(
                $"[Startup] UMP stage timed out after {TimeInStage:F1}s. "
                + "Forcing startup to continue from _preload without a consent callback.");
        }
        // Reports false for now; if the player answers later, ApplyConsent reports true.
        StartupTracking.Instance.UMPConsentComplete(false);
        LoadingStage = LoadingStage.TrackingPrompt;
    }

    static void ApplyConsent()
    {
        QVFirebaseController.SetConsent(ConsentService.Status, CMPDataAccess.GetPurposeConsents());
        StartupTracking.Instance.UMPConsentComplete(true);
    }
}
