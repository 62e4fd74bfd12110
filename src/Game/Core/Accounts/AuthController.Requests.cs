/*
 * Sends requests to sign in, link or unlink to the account service and answers through optional
 * callbacks. Signing in with Google first gets a credential, and OnCredentialReceived then decides
 * whether to sign in, to link or to do nothing more. AwaitSignIn, LinkCredential and Unlink
 * continue on the main thread once the service is done, and let Succeeded log and judge the
 * result. Failed sign-ins end in FailedSignIn, which alone changes State here; a success only
 * answers the callback.
 */
using Kestrane.Game.Core.Accounts.Providers;
using Kestrane.Services.Cloud;

using AuthCompleteEvent = System.Action<bool, Kestrane.Game.Core.Accounts.AuthFailureReason>;
using UnlinkCompleteEvent = System.Action<bool, Kestrane.Game.Core.Accounts.UnlinkFailureReason>;

namespace Kestrane.Game.Core.Accounts;

/// <content>Signing in, linking and unlinking. The state follows when the service reports the change.</content>
public sealed partial class AuthController
{
    /// <summary>What the start calls. The platforms' game services are not used for signing in.</summary>
    public void SignInWithPlayGamesOrGameCenterOrAnonymous(AuthCompleteEvent? completeCallback = null) =>
        SignInAnonymously(completeCallback);

    public void SignInAnonymously(AuthCompleteEvent? completeCallback = null)
    {
        Method = SignInMethod.Anonymous;
        AwaitSignIn(AccountService.SignInAnonymously(), "SignInAnonymouslyAsync", AuthFailureReason.OTHER, completeCallback);
    }

    /// <summary>Links a Google account to the signed-in player, or signs in with it when there is none.</summary>
    public void SignInWithGoogle(AuthCompleteEvent? completeCallback = null)
    {
        // Set before the credential is asked for, because LinkCredential later passes Method on to
        // the listeners of OnCredentialLinked.
        Method = SignInMethod.Google;
        GoogleNativeCredentialProvider.Instance.AcquireCredential(
            credential => OnCredentialReceived(credential, completeCallback), () => OnGetCredentialFailed(completeCallback));
    }

    /// <summary>Changes to the account of an Apple id, whoever was signed in; nothing is linked.</summary>
    public void SignInWithApple(AuthCompleteEvent? completeCallback = null)
    {
        Method = SignInMethod.Apple;
        AppleOauthCredentialProvider.Instance.AcquireCredential(
            _ => completeCallback?.Invoke(true, AuthFailureReason.NONE), () => OnGetCredentialFailed(completeCallback));
    }

    public void UnlinkGoogleSignIn(UnlinkCompleteEvent? completeCallback = null) =>
        Unlink(GoogleNativeCredentialProvider.Instance.GetProviderId(), nameof(UnlinkGoogleSignIn), completeCallback);

    public void UnlinkAppleSignIn(UnlinkCompleteEvent? completeCallback = null) =>
        Unlink(AppleOauthCredentialProvider.Instance.GetProviderId(), nameof(UnlinkAppleSignIn), completeCallback);

    public void OnGetCredentialFailed(AuthCompleteEvent? completeCallback) =>
        FailedSignIn(AuthFailureReason.CRED_FAILED, completeCallback);

    /// <summary>
    /// Chooses by who is signed in. With nobody there, the credential signs in. A player without a
    /// provider of that id gets it linked and keeps their account. If the id is already among their
    /// providers, the answer is success and no request is sent. A null credential takes the first
    /// branch, where SignInWithCredential turns it into CRED_FAILED.
    /// </summary>
    public void OnCredentialReceived(Credential? credential, AuthCompleteEvent? completeCallback)
    {
        if (credential is null || AccountService.CurrentUser is not { } user)
        {
            SignInWithCredential(credential, completeCallback);
        }
        else if (user.Providers.Any(linked => linked.ProviderId == credential.ProviderId))
        {
            Log.Info(
                $"Auth provider {credential.ProviderId} is already linked to the current Firebase user. "
                + "Treating credential acquisition as a successful sign-in.");
            completeCallback?.Invoke(true, AuthFailureReason.NONE);
        }
        else
        {
            LinkCredential(credential, completeCallback);
        }
    }

    public void SignInWithCredential(Credential? credential, AuthCompleteEvent? completeCallback)
    {
        if (credential is null)
        {
            FailedSignIn(AuthFailureReason.CRED_FAILED, completeCallback);
            return;
        }
        var request = AccountService.SignInWithCredential(credential);
        AwaitSignIn(request, "SignInWithCredentialAsync", AuthFailureReason.SIGN_IN_FAILED, completeCallback);
    }

    /// <summary>
    /// Needs a signed-in player. Listeners hear of a new link before the caller does. A failure
    /// goes only to the callback and leaves State alone, since the player is still signed in.
    /// </summary>
    public void LinkCredential(Credential credential, AuthCompleteEvent? completeCallback) =>
        AccountService.Link(credential).ThenOnMain(linking =>
        {
            var isLinked = Succeeded(linking, "LinkWithCredentialAsync");
            if (isLinked)
                OnCredentialLinked.Raise(Method);
            completeCallback?.Invoke(isLinked, isLinked ? AuthFailureReason.NONE : AuthFailureReason.LINK_FAILED);
        });

    /// <summary>
    /// The caller names the failure reason, as the exception is only logged and not translated:
    /// OTHER for anonymous sign-in, SIGN_IN_FAILED for a credential.
    /// </summary>
    static void AwaitSignIn(Task request, string name, AuthFailureReason failure, AuthCompleteEvent? completeCallback) =>
        request.ThenOnMain(_ =>
        {
            if (Succeeded(request, name))
                completeCallback?.Invoke(true, AuthFailureReason.NONE);
            else
                FailedSignIn(failure, completeCallback);
        });

    /// <summary>
    /// Signs nobody out: State and OnSignIn are left alone, and only the callback learns the
    /// result.
    /// </summary>
    static void Unlink(string providerId, string name, UnlinkCompleteEvent? completeCallback) =>
        AccountService.Unlink(providerId).ThenOnMain(unlinking =>
        {
            var isDone = Succeeded(unlinking, name);
            completeCallback?.Invoke(isDone, isDone ? UnlinkFailureReason.NONE : UnlinkFailureReason.FAILED);
        });

    /// <summary>
    /// Call it only when the request has ended. A task wraps its failure in an AggregateException,
    /// so the inner one has the useful message. A cancelled task has no exception: it gives false
    /// without a line in the log.
    /// </summary>
    static bool Succeeded(Task request, string name)
    {
        if (request.Exception?.InnerException is { } failure)
            Log.Error($"{name} encountered an error: {failure.Message}");
        return request.IsCompletedSuccessfully;
    }

    // A player who is still signed in stays so: the next try must link to their account, not leave it and its saves behind.
    static void FailedSignIn(AuthFailureReason reason, AuthCompleteEvent? completeCallback)
    {
        // State changes before the listeners are told, so one that reads it sees NotSignedIn. The
        // callback comes last and is called whether or not somebody is still signed in.
        if (AccountService.CurrentUser is null)
        {
            State = AuthState.NotSignedIn;
            session.Value.OnSignIn.Raise(false, SignInMethod.None);
        }
        completeCallback?.Invoke(false, reason);
    }
}
