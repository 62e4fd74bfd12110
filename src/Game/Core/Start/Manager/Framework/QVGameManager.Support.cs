using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Devices;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>The legal pages, the player's privacy choices and the mail to support.</content>
public abstract partial class QVGameManager<T>
{
    /// <summary>Lets the player change their consent where consent is required; elsewhere opens the privacy policy.</summary>
    public void OpenPrivacy(string urlOverride = "") =>
        OpenPrivacyOptions(otherwise: () => ShowDefaultPrivacyPolicy(urlOverride));

    public void ShowDefaultPrivacyPolicy(string urlOverride = "") =>
        Popups.PrivacyPolicy(() => QVWeb.NavigateTo(urlOverride.Length > 0 ? urlOverride : Settings.Current.PrivacyPage));

    public void ShowTermsOfUse(string urlOverride = "") =>
        Popups.TermsOfUse(() => QVWeb.NavigateTo(urlOverride.Length > 0 ? urlOverride : Settings.Current.TermsPage));

    /// <summary>Composes a mail with the session info, and with the saves attached if they can be exported.</summary>
    /// <param name="subject">Its subject.</param>
    /// <param name="contactEmail">The recipient; support by default.</param>
    public void OpenContactEmail(string subject, string? contactEmail = null)
    {
        contactEmail ??= Settings.Current.SupportAddress;
        DeviceInfoSaver.SendDeviceInfo();
        SetSessionInfo(Adid);
        var (status, text) = SaveGrabber.GenerateTempExport();
        var isExported = status == SaveGrabber.SaveStatus.SUCCESS;
        SessionInfo.Set("saveStatus", $"{status}");
        if (!isExported)
            SessionInfo.Set("saveErrorInfo", text);
        if (FirebaseInstallId is { Length: > 0 } installation)
            SessionInfo.Set("firebaseInstallationId", installation);
        var body = $"\n\n________\n\nPlease Do Not Modify This\n\nApp Version: {AppVersion}"
            + $"\n\nSession ID: {SessionInfo.GetEncoded()}\n\n________";
        if (!isExported || !QVMail.ShowComposerWithAttachment(contactEmail, subject, body, text))
            Game.Host.OpenAddress($"mailto:{contactEmail}?subject={subject.EscapeUrl()}&body={body.EscapeUrl()}");
    }

    static void OpenPrivacyOptions(Action otherwise)
    {
        Log.Info($"Checking status : {ConsentService.Status}");
        if (ConsentService.Status is not (ConsentStatus.Required or ConsentStatus.Obtained))
        {
            otherwise();
            return;
        }

        var asked = BackKey.Cover;
        ConsentService.LoadForm().ThenOnMain(form =>
        {
            if (BackKey.Cover != asked)
                return; // The player has gone on, or asked twice.

            if (form.Exception?.InnerException is not { } error)
            {
                new ConsentWindow(ConsentService.Answer).Open().OnClosed.Add(ApplyConsent);
                return;
            }

            Log.Error($"Error showing privacy options form with error: {error.Message}");
            otherwise();
        });
    }
}
