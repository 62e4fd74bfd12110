using Kestrane.Services.Cloud;

using AuthCompleteEvent = System.Action<bool, Kestrane.Game.Core.Online.Accounts.AuthFailureReason>;

namespace Kestrane.Game.Core.Online.Accounts;

/// <content>Signing in. The state follows when the service reports the change.</content>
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

    internal static void AwaitSignIn(Task request, string name, AuthFailureReason failure, AuthCompleteEvent? completeCallback) =>
        request.ThenOnMain(_ =>
        {
            var reason = ReasonOf(request, name, failure);
            if (reason == AuthFailureReason.NONE)
                completeCallback?.Invoke(true, reason);
            else
                FailedSignIn(reason, completeCallback);
        });

    internal static AuthFailureReason ReasonOf(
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
    internal static void FailedSignIn(AuthFailureReason reason, AuthCompleteEvent? completeCallback)
    {
        if (AccountService.CurrentUser is null)
        {
            State = AuthState.NotSignedIn;
            session.Value.OnSignIn.Raise(false, SignInMethod.None);
        }
        completeCallback?.Invoke(false, reason);
    }
}
