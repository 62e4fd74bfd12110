/*
 * Turns the account picker's answer into a Google credential, with the chosen name as its id
 * token. Unlike GoogleNativeCredentialProvider it keeps no pending request, so each call opens a
 * picker with its own callbacks.
 */
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>Asks Google's web sign-in for an account. The game uses <c>GoogleNativeCredentialProvider</c>.</summary>
public sealed class GoogleOauthCredentialProvider : CredentialProvider<GoogleOauthCredentialProvider>
{
    public override string GetProviderId() => AccountService.GoogleProviderId;

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail) =>
        AccountPicker.Show("Google", idToken =>
        {
            if (idToken is not null)
            {
                onSuccess(new(GetProviderId(), idToken));
                return;
            }

            Warning($"Failed to get token response: {AccountPicker.Cancelled}");
            onFail();
        });
}
