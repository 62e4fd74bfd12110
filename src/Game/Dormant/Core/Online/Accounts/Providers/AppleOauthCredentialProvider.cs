/*
 * Signs in with Apple through the account service itself instead of producing a credential for the
 * caller. The picker's answer starts the sign-in, and Report runs on the main thread once that
 * task has ended, whatever its outcome.
 */
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>
/// The account service's own web sign-in with Apple. It signs the account in, so there is no credential to hand on.
/// </summary>
public sealed class AppleOauthCredentialProvider : CredentialProvider<AppleOauthCredentialProvider>
{
    public override string GetProviderId() => AccountService.AppleProviderId;

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail) =>
        AccountPicker.Show("Apple", name =>
        {
            if (name is not null)
            {
                AccountService.SignInWithCredential(new(GetProviderId(), name))
                    .ThenOnMain(ended => Report(ended, onSuccess, onFail));
                return;
            }

            Warning($"SignInWithProviderAsync canceled: {AccountPicker.Cancelled}");
            onFail();
        });

    static void Report(Task signIn, Action<Credential?> onSuccess, Action onFail)
    {
        if (!signIn.IsCompletedSuccessfully)
        {
            // A cancelled task carries no exception, which is how the two messages are told apart.
            Error(signIn.Exception?.InnerException is { } failure
                ? $"SignInWithProviderAsync encountered an error: {failure.Message}"
                : "SignInWithProviderAsync canceled: The account service has cancelled the request.");
            onFail();
            return;
        }

        // Null means success with nothing left to link. The log line reads the user only after the
        // caller's callback has returned.
        onSuccess(null);
        Info($"Login success : {AccountService.CurrentUser?.DisplayName} : {AuthController.UserId}");
    }
}
