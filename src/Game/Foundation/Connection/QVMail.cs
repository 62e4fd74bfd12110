using System.Net.Mail;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>Lets the player write mails in their own mail program.</summary>
public static class QVMail
{
    /// <summary>Opens a new mail with an attachment, by handing a draft file to the mail program.</summary>
    /// <returns>False when the draft cannot be written, or no program opens it.</returns>
    public static bool ShowComposerWithAttachment(string sendTo, string subject, string body, string filePath)
    {
        try
        {
            return GameInstance.Current.Host.OpenAddress(new Uri(WriteDraft(sendTo, subject, body, filePath)).AbsoluteUri);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SmtpException)
        {
            Log.Warning($"[Mail] The draft cannot be written: {e.Message}");
            return false;
        }
    }

    static string WriteDraft(string sendTo, string subject, string body, string filePath)
    {
        var folder = Path.Combine(GameInstance.Current.Options.DataFolder, "mail");
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        using var mail = new MailMessage("player@localhost", sendTo, subject, body) { Headers = { ["X-Unsent"] = "1" } };
        mail.Attachments.Add(new(filePath));
        using var writer = new SmtpClient
        {
            DeliveryMethod = SmtpDeliveryMethod.SpecifiedPickupDirectory,
            PickupDirectoryLocation = folder,
        };
        writer.Send(mail);
        return Directory.GetFiles(folder).Single();
    }
}
