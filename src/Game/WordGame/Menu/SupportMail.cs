using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>The mail in which players tell the studio what they like and what is wrong. Their saves go with it if they can.</summary>
static class SupportMail
{
    const string Subject = "Kestrane Feedback/Suggestion";

    public static void Write()
    {
        var (status, text) = SaveGrabber.GenerateTempExport();
        SessionInfo.Set("saveStatus", $"{status}");
        if (status != SaveGrabber.SaveStatus.SUCCESS)
            SessionInfo.Set("saveErrorInfo", text);
        var address = Settings.Current.SupportAddress;
        var body = $"\n\n________\n\nPlease Do Not Modify This\n\nApp Version: {QVGameManager.AppVersion}"
            + $"\n\nSession ID: {SessionInfo.GetEncoded()}\n\n________";
        if (status != SaveGrabber.SaveStatus.SUCCESS || !QVMail.ShowComposerWithAttachment(address, Subject, body, text))
            GameInstance.Current.Host.OpenAddress($"mailto:{address}?subject={Subject.EscapeUrl()}&body={body.EscapeUrl()}");
    }
}
