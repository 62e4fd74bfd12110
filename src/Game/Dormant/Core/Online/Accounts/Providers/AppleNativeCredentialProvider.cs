/*
 * Obtains an Apple credential in two steps: the account picker yields an identity token, which is
 * then exchanged for a credential. A failure in either step is logged where it happens and travels
 * on as null, which AcquireCredential turns into onFail.
 */
using System.Security.Authentication;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>
/// Asks the device for an Apple id. A fresh nonce ties the identity token to this one request. The game uses
/// <c>AppleOauthCredentialProvider</c>.
/// </summary>
public sealed class AppleNativeCredentialProvider : CredentialProvider<AppleNativeCredentialProvider>
{
    /// <summary>The last identity token.</summary>
    public IdentityToken? Token { get; private set; }

    public override string GetProviderId() => AccountService.AppleProviderId;

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
    {
        var rawNonce = Guid.NewGuid().ToString();
        // Only the hash goes into the token; the raw nonce stays in the closure until Exchange
        // passes it on.
        LoginToApple(IdentityToken.HashOf(rawNonce), token =>
        {
            if (token is not null && Exchange(token, rawNonce) is { } credential)
                onSuccess(credential);
            else
                onFail();
        });
    }

    void LoginToApple(string nonce, Action<IdentityToken?> answer) =>
        AccountPicker.Show("Apple", name =>
        {
            if (name is null)
            {
                Warning($"Sign-in with Apple error. Message: {AccountPicker.Cancelled}");
                answer(null);
                return;
            }

            Info("Sign-in with Apple successfully done.");
            // Token is set before the answer goes out, so the callbacks can already read it. A
            // cancelled request leaves the previous token in place.
            answer(Token = new(name, nonce));
        });

    Credential? Exchange(IdentityToken token, string rawNonce)
    {
        // Only an AuthenticationException becomes null; any other exception leaves through the
        // picker's callback, and neither onSuccess nor onFail is called.
        try
        {
            return token.ToCredential(GetProviderId(), rawNonce);
        }
        catch (AuthenticationException e)
        {
            Error($"Error exchanging Apple ID for credential: {e.Message}");
            return null;
        }
    }
}
