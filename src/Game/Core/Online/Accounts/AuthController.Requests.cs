using Kestrane.Game.Core.Online.Accounts.Providers;
using Kestrane.Services.Cloud;

using AuthCompleteEvent = System.Action<bool, Kestrane.Game.Core.Online.Accounts.AuthFailureReason>;
using UnlinkCompleteEvent = System.Action<bool, Kestrane.Game.Core.Online.Accounts.UnlinkFailureReason>;

namespace Kestrane.Game.Core.Online.Accounts;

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

    public void OnCredentialReceived(Credential? credential, AuthCompleteEvent? completeCallback)
    {
        if (credential is null || AccountService.CurrentUser is not { } user)
        {
            SignInWithCredential(credential, completeCallback);
        }
        else if (user.Providers.Any(linked => linked.ProviderId == GetProviderIdForCurrentSignInMethod()))
        {
            Log.Info(
                $"Auth provider {GetProviderIdForCurrentSignInMethod()} is already linked to the current Firebase user. "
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

    public void LinkCredential(Credential credential, AuthCompleteEvent? completeCallback) =>
        AccountService.Link(credential).ThenOnMain(linking =>
        {
            var reason = ReasonOf(linking, "LinkWithCredentialAsync", AuthFailureReason.LINK_FAILED);
            if (reason == AuthFailureReason.NONE)
                OnCredentialLinked.Raise(Method);
            completeCallback?.Invoke(reason == AuthFailureReason.NONE, reason);
        });

    /// <summary>What the account service calls the platform of the latest request; empty for none.</summary>
    public string GetProviderIdForCurrentSignInMethod() => Method switch
    {
        SignInMethod.Google => GoogleNativeCredentialProvider.Instance.GetProviderId(),
        SignInMethod.Apple => AppleOauthCredentialProvider.Instance.GetProviderId(),
        _ => "",
    };

    static void AwaitSignIn(Task request, string name, AuthFailureReason failure, AuthCompleteEvent? completeCallback) =>
        request.ThenOnMain(_ =>
        {
            var reason = ReasonOf(request, name, failure);
            if (reason == AuthFailureReason.NONE)
                completeCallback?.Invoke(true, reason);
            else
                FailedSignIn(reason, completeCallback);
        });

    static void Unlink(string providerId, string name, UnlinkCompleteEvent? completeCallback) =>
        AccountService.Unlink(providerId).ThenOnMain(unlinking =>
        {
            var reason = ReasonOf(unlinking, name, AuthFailureReason.OTHER, "was cancelled") switch
            {
                AuthFailureReason.NONE => UnlinkFailureReason.NONE,
                AuthFailureReason.CANCELLED => UnlinkFailureReason.CANCELLED,
                _ => UnlinkFailureReason.FAILED,
            };
            completeCallback?.Invoke(reason == UnlinkFailureReason.NONE, reason);
        });

    static AuthFailureReason ReasonOf(
        Task request, string name, AuthFailureReason failure, string cancelled = "was canceled.")
    {
        if (request.IsCompletedSuccessfully)
            return AuthFailureReason.NONE;
        Log.Error(request.IsCanceled
            ? $"{name} {cancelled}"
            : $"{name} encountered an error: {request.Exception!.InnerException!.Message}");
        return request.IsCanceled ? AuthFailureReason.CANCELLED : failure;
    }

    // A player who is still signed in stays so: the next try must link to their account, not leave it and its saves behind.
    static void FailedSignIn(AuthFailureReason reason, AuthCompleteEvent? completeCallback)
    {
        if (AccountService.CurrentUser is null)
        {
            State = AuthState.NotSignedIn;
            session.Value.OnSignIn.Raise(false, SignInMethod.None);
        }
        completeCallback?.Invoke(false, reason);
    }
}
