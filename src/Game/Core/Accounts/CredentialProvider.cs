/*
 * Gets credentials for signing in through one shared interface, with an instance for each of four
 * platforms. Chooser asks the player in a dialog and builds a credential from the answer, while
 * Unsupported logs a warning and hands over null. Callers therefore have to expect null even from
 * onSuccess.
 */
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Core.Accounts;

/// <summary>Gets a credential from one account platform.</summary>
public abstract class CredentialProvider
{
    public static readonly CredentialProvider Google = new Chooser("Google", "google.com");
    public static readonly CredentialProvider Apple = new Chooser("Apple", "apple.com");
    public static readonly CredentialProvider PlayGames = new Unsupported("Play Games signin not supported on this platform.");
    public static readonly CredentialProvider GameCenter = new Unsupported("GameCenter sign in not supported on this platform.");

    /// <summary>What the account service calls this platform.</summary>
    public abstract string GetProviderId();

    /// <summary>Calls exactly one of the two.</summary>
    public abstract void AcquireCredential(Action<Credential?> onSuccess, Action onFail);

    // A desktop has no account picker of the platform's, so this offers two made-up accounts.
    sealed class Chooser(string platform, string providerId) : CredentialProvider
    {
        const string First = "Robin";
        const string Second = "Sasha";

        public override string GetProviderId() => providerId;

        public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
        {
            var (question, cancel) = (LocalizationManager.Find("Choose an account"), LocalizationManager.Find("Cancel"));
            // The first name sits on the Yes button and the second on the Neutral one, so Yes
            // gives a credential for Robin and Neutral one for Sasha. Any other answer, such as
            // cancelling, counts as a failure.
            SystemDialog.Show(platform, question ?? "", First, cancel ?? "Cancel", Second, canCancel: true, isVerbatim: true)
                .OnClosed.Add(answer =>
                {
                    if (answer is DialogAnswer.Yes or DialogAnswer.Neutral)
                        onSuccess(new(providerId, answer == DialogAnswer.Yes ? First : Second));
                    else
                        onFail();
                });
        }
    }

    sealed class Unsupported(string message) : CredentialProvider
    {
        public override string GetProviderId() => "";

        /// <summary>
        /// Answers at once, before the call returns. AuthController.OnCredentialReceived turns such
        /// a null into CRED_FAILED.
        /// </summary>
        public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
        {
            Log.Warning($"[Auth] {message}");
            onSuccess(null);
        }
    }
}
