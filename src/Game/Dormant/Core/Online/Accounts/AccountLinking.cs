/*
 * Extends AuthController with requests that get a credential from a platform's provider and use it
 * on the account service. A Google credential passes through OnCredentialReceived, which signs in,
 * links, or does nothing if the provider is linked already; Apple's provider completes the change
 * itself as far as this code is concerned. AuthController.Method holds the platform of the latest
 * request and is read again when answers arrive. Outcomes go to an optional callback as a success
 * flag with a reason, where NONE means success.
 */
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Dormant.Core.Online.Accounts.Providers;
using Kestrane.Services.Cloud;

using AuthCompleteEvent = System.Action<bool, Kestrane.Game.Core.Online.Accounts.AuthFailureReason>;
using UnlinkCompleteEvent = System.Action<bool, Kestrane.Game.Dormant.Core.Online.Accounts.UnlinkFailureReason>;

namespace Kestrane.Game.Dormant.Core.Online.Accounts;

/// <summary>
/// Signing in with the account of a platform, linking and unlinking it. Players of this game are only signed in anonymously.
/// </summary>
public static class AccountLinking
{
    extension(AuthController auth)
    {
        /// <summary>Links a Google account to the signed-in player, or signs in with it when there is none.</summary>
        public void SignInWithGoogle(AuthCompleteEvent? completeCallback = null)
        {
            // Set before the credential is requested, because the check for a linked provider and
            // the OnCredentialLinked event read it later.
            AuthController.Method = SignInMethod.Google;
            GoogleNativeCredentialProvider.Instance.AcquireCredential(
                credential => auth.OnCredentialReceived(credential, completeCallback),
                () => auth.OnGetCredentialFailed(completeCallback));
        }

        /// <summary>Changes to the account of an Apple id, whoever was signed in; nothing is linked.</summary>
        public void SignInWithApple(AuthCompleteEvent? completeCallback = null)
        {
            AuthController.Method = SignInMethod.Apple;
            // The credential is ignored: once the provider delivers it, success is reported
            // without a further call to sign in or link.
            AppleOauthCredentialProvider.Instance.AcquireCredential(
                _ => completeCallback?.Invoke(true, AuthFailureReason.NONE), () => auth.OnGetCredentialFailed(completeCallback));
        }

        // Names the provider itself instead of going by Method, so it does not matter which
        // platform was used last.
        public void UnlinkGoogleSignIn(UnlinkCompleteEvent? completeCallback = null) =>
            Unlink(GoogleNativeCredentialProvider.Instance.GetProviderId(), nameof(UnlinkGoogleSignIn), completeCallback);

        public void UnlinkAppleSignIn(UnlinkCompleteEvent? completeCallback = null) =>
            Unlink(AppleOauthCredentialProvider.Instance.GetProviderId(), nameof(UnlinkAppleSignIn), completeCallback);

        public void OnGetCredentialFailed(AuthCompleteEvent? completeCallback) =>
            AuthController.FailedSignIn(AuthFailureReason.CRED_FAILED, completeCallback);

        // A null credential or a missing user leads to SignInWithCredential, a provider already
        // linked counts as success, and otherwise the credential is linked to the user who is
        // signed in.
        public void OnCredentialReceived(Credential? credential, AuthCompleteEvent? completeCallback)
        {
            if (credential is null || AccountService.CurrentUser is not { } user)
            {
                // Also takes the null credential, which is reported there as CRED_FAILED.
                auth.SignInWithCredential(credential, completeCallback);
            }
            else if (user.Providers.Any(linked => linked.ProviderId == auth.GetProviderIdForCurrentSignInMethod()))
            {
                Log.Info(
                    $"Auth provider {auth.GetProviderIdForCurrentSignInMethod()} is already linked to the current Firebase user. "
                    + "Treating credential acquisition as a successful sign-in.");
                completeCallback?.Invoke(true, AuthFailureReason.NONE);
            }
            else
            {
                // Linking keeps the current user, whereas signing in would change to the
                // credential's account.
                auth.LinkCredential(credential, completeCallback);
            }
        }

        public void SignInWithCredential(Credential? credential, AuthCompleteEvent? completeCallback)
        {
            if (credential is null)
            {
                AuthController.FailedSignIn(AuthFailureReason.CRED_FAILED, completeCallback);
                return;
            }
            var request = AccountService.SignInWithCredential(credential);
            AuthController.AwaitSignIn(request, "SignInWithCredentialAsync", AuthFailureReason.SIGN_IN_FAILED, completeCallback);
        }

        // Continues through ThenOnMain, so the event and the callback come after this method has
        // returned its request.
        public void LinkCredential(Credential credential, AuthCompleteEvent? completeCallback) =>
            AccountService.Link(credential).ThenOnMain(linking =>
            {
                var reason = AuthController.ReasonOf(linking, "LinkWithCredentialAsync", AuthFailureReason.LINK_FAILED);
                // Raised only on success and before the callback, so listeners know of the link
                // when the caller goes on.
                if (reason == AuthFailureReason.NONE)
                    AuthController.OnCredentialLinked.Raise(AuthController.Method);
                completeCallback?.Invoke(reason == AuthFailureReason.NONE, reason);
            });

        /// <summary>What the account service calls the platform of the latest request; empty for none.</summary>
        public string GetProviderIdForCurrentSignInMethod() => AuthController.Method switch
        {
            SignInMethod.Google => GoogleNativeCredentialProvider.Instance.GetProviderId(),
            SignInMethod.Apple => AppleOauthCredentialProvider.Instance.GetProviderId(),
            _ => "",
        };
    }

    static void Unlink(string providerId, string name, UnlinkCompleteEvent? completeCallback) =>
        AccountService.Unlink(providerId).ThenOnMain(unlinking =>
        {
            // Translates the sign-in reasons into the smaller set for unlinking: NONE and
            // CANCELLED keep their meaning, and every other reason becomes FAILED.
            var reason = AuthController.ReasonOf(unlinking, name, AuthFailureReason.OTHER, "was cancelled") switch
            {
                AuthFailureReason.NONE => UnlinkFailureReason.NONE,
                AuthFailureReason.CANCELLED => UnlinkFailureReason.CANCELLED,
                _ => UnlinkFailureReason.FAILED,
            };
            completeCallback?.Invoke(reason == UnlinkFailureReason.NONE, reason);
        });
}
