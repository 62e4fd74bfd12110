/*
 * Starts the attribution SDK during startup and turns its answers into ad rules, stored campaign
 * data and one launch event. StartAttribution runs a coroutine that starts the SDK once, sends off
 * the requests for ids and origin, and then continues to LoadGame without awaiting them. The
 * answers come back on the main thread in no fixed order, so the handlers share FirebaseID and
 * attributedNetwork, and the one that completes the pair sends the event. Ad rules are chosen
 * twice: first from the stored result of an earlier run, then again when a network is reported.
 */
using System.Collections;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Services;
using Kestrane.Services.Attribution;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>
/// Install attribution. Players from incentivised networks have their own ad rules. Startup does not wait for any of this: the
/// answers apply whenever they arrive.
/// </content>
public abstract partial class QVGameManager<T>
{
    const string LaunchKey = "firebaseId";

    /// <summary>Ad networks that reward users for playing.</summary>
    static readonly string[] INCENT_NETWORKS =
        ["tapjoy", "mistplay", "adaction", "adgate", "prodege", "tyrads", "influence", "adjoe"];

    /// <summary>
    /// Null means no answer yet. An answer without a network name is stored as it is and counts as
    /// known for the launch event.
    /// </summary>
    string? attributedNetwork;
    bool attResponded;
    /// <summary>
    /// Keeps a second run of the coroutine from initialising the SDK and requesting the ids again.
    /// </summary>
    bool isAttributionStarted;

    /// <summary>Whether the attribution service has been initialised.</summary>
    public bool HasAttributionPartnerInit { get; private set; }

    /// <summary>The analytics instance id; null until the service has answered.</summary>
    public string? FirebaseID { get; private set; }

    /// <summary>The installation id that support uses; null until the service has answered.</summary>
    public string? FirebaseInstallId { get; private set; }

    /// <summary>Whether the install came from no campaign.</summary>
    public bool IsOrganicUser =>
        PlayerOverrides.OverrideOrganicUser ? PlayerOverrides.IsOrganicUser : QVPrefs.GetBool("ORGANIC_USER", true);

    /// <summary>Whether the install came from an incentivised network.</summary>
    public bool IsIncentUser
    {
        // The override affects reading only; the setter still stores the real result, which later
        // starts use until a new answer arrives.
        get => PlayerOverrides.OverrideIncentUser ? PlayerOverrides.IsIncentUser : QVPrefs.GetBool("INCENT_USER");
        private set => QVPrefs.SetBool("INCENT_USER", value);
    }

    /// <summary>Requests the tracking permission. On a desktop there is no prompt to wait for.</summary>
    public void GetAttResponse() => attResponded = true;

    void StartAttribution()
    {
        // Offline, the stage moves to the sign-in prompt before attribution begins, yet the SDK is
        // still started below.
        if (IsOfflineMode)
            LoadingStage = LoadingStage.SignInPrompt;
        StartupTracking.Instance.AttributionPartnerStart();
        InitAttribtionPartner();
    }

    void InitAttribtionPartner() => RunCoroutine(StartAdjustAndLoadGame());

    IEnumerator StartAdjustAndLoadGame()
    {
        if (!isAttributionStarted)
        {
            isAttributionStarted = true;
            AttributionService.InitSdk(CreateAttributionConfig()).ThenOnMain(LogSession);
            GetAttResponse();
            Log.Info($"Init attribution : 0 : {attResponded}");
            CallAttributionStart();
            // The first run gives up one frame here; a repeated run skips this block and goes
            // through the rest without a pause.
            yield return null;
        }
        InitNotification();
        HasAttributionPartnerInit = true;
        // The origin requested above has usually not arrived yet, so this relies on the stored
        // IsIncentUser. HandleAdjustAttribution calls it again later.
        ChooseAdRules();
        LoadGame();
    }

    /// <summary>Continues startup once attribution has been initialised.</summary>
    protected virtual void LoadGame()
    {
        StartupTracking.Instance.AttributionPartnerStartupComplete();
        // An override that omits the base call also omits this step, which takes startup on to the
        // sign-in prompt.
        MoveOn(LoadingStage.AttributionPartnerInit, LoadingStage.SignInPrompt);
    }

    AttributionConfig CreateAttributionConfig()
    {
        var settings = Settings.Current;
        AttributionConfig config = Game.Options.Development
            ? new(settings.AdjustAppID, AttributionConfig.Environments.Sandbox, AttributionConfig.LogLevels.Verbose)
            : new(settings.AdjustAppID, AttributionConfig.Environments.Production, AttributionConfig.LogLevels.Suppress);
        if (settings.AdjustTrackerToken.Length == 0)
            return config;
        Log.Info($"[Adjust] setup preinstall event, tracker token: {settings.AdjustTrackerToken}");
        // Makes a copy that differs only in the path; without a tracker token the plain
        // configuration is used.
        return config with { PreinstallFilePath = "../EngagementFile.xml" };
    }

    void CallAttributionStart()
    {
        GetFirebaseAnalyticsInstanceIdAsync();
        GetFirebaseInstallationIdAsync();
        AttributionService.GetAttribution().ThenOnMain(HandleAdjustAttribution);
        AttributionService.GetAdid().ThenOnMain(OnAdidReceived);
    }

    void GetFirebaseAnalyticsInstanceIdAsync() =>
        AnalyticsService.GetInstanceId().ThenOnMain(task =>
        {
            // After a failure FirebaseID stays null, so no launch event goes out in this run and
            // the next start tries again.
            if (!task.IsCompletedSuccessfully)
            {
                Log.Info(task.IsCanceled
                    ? "Firebase ID task canceled."
                    : $"Firebase ID task encountered an error : {task.Exception?.InnerException?.Message}");
                return;
            }

            Log.Info("Firebase ID task completed successfully!");
            FirebaseID = task.Result;
            SendAchievementEvent();
        });

    // Only a warning, because being offline is not an error.
    void GetFirebaseInstallationIdAsync() =>
        AnalyticsService.GetInstallationId().ThenOnMain(task =>
        {
            if (task.IsCompletedSuccessfully)
                FirebaseInstallId = task.Result;
            else
                Log.Warning(task.IsCanceled ? "FID fetch canceled." : $"Failed to fetch FID: {task.Exception?.Message}");
        });

    static void LogSession(Task<AttributionSession> answer) =>
        Log.Info(answer is { IsCompletedSuccessfully: true, Result: var session }
            ? $"[Adjust] Session Success: {session.Message} : {session.DeviceId} :{session.Time} "
            : $"[Adjust] Session recording failed. Response: {answer.Exception?.InnerException?.Message}");

    void OnAdidReceived(Task<string> answer)
    {
        // A failed request is treated like an empty id: it is logged, and neither the session info
        // nor the ad-free list is touched.
        Adid = answer.IsCompletedSuccessfully ? answer.Result : "";
        Log.Info($"Adjust initialized with adid: {Adid}");
        if (Adid.Length == 0)
        {
            Log.Warning("adjust returned null or empty adid!");
            return;
        }

        FirebaseLog.SetKey("adjustid", Adid);
        SetSessionInfo(Adid);
        if (!GrantVIPJson.Contains(Adid))
            return;
        Log.Info($"Granting ad-free because remote config override! {Adid} is inside {GrantVIPJson}");
        // Lasts for this run only, because it does not write the preference that DisableAds
        // stores.
        ShowAds = false;
    }

    void HandleAdjustAttribution(Task<Origin> answer)
    {
        // Without an answer, the campaign, the network and IsIncentUser of an earlier run stay in
        // force.
        var origin = answer.IsCompletedSuccessfully ? answer.Result : null;
        Log.Info($"ContinueAdjustInit : {origin}");
        if (origin is null)
            return;
        QVPrefs.SetString("AdjustCampaign", origin.Campaign);
        QVPrefs.SetString("AdjustAdgroup", origin.AdGroup);
        attributedNetwork = origin.Network;
        StartupTracking.Instance.SetAttributedNetwork(origin.Network);
        SendAchievementEvent();
        // An unnamed network cannot be classified, so the stored IsIncentUser is kept.
        if (origin.Network.Length == 0)
            return;
        // Empty entries have to go: Contains finds an empty string in any name, so "a,,b" would
        // otherwise mark each network as incentivised.
        var added = ListOfNetworkPartners.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Matches parts of names, ignoring case: "Mistplay_US" contains "mistplay" and gives true.
        // A network that matches nothing stores false and so replaces an earlier true.
        IsIncentUser = INCENT_NETWORKS.Concat(added)
            .Any(network => origin.Network.Contains(network, StringComparison.OrdinalIgnoreCase));
        ChooseAdRules();
    }

    // Sent once per installation, when both its id and its attribution are known.
    void SendAchievementEvent()
    {
        // Both handlers call this. If the id comes first, attributedNetwork is still null and the
        // call ends here; the later attribution then sends the event. A changed id differs from
        // the stored one and is reported again.
        if (FirebaseID is null || attributedNetwork is null || QVPrefs.GetString(LaunchKey) == FirebaseID)
            return;
        // Stored before sending, so that a further call with the same id stops at the check above.
        QVPrefs.SetString(LaunchKey, FirebaseID);
        new PlayerStat(useDefaultValues: true) { counter = "app_launch", type = FirebaseID, type_2 = attributedNetwork }
            .SendEvent("Achievement");
    }

    void ChooseAdRules()
    {
        // For other players ShowAdsLevel keeps the value it already has.
        if (IsIncentUser)
            ShowAdsLevel = ShowAdsLevelIncent;
    }
}
