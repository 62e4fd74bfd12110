using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Accounts;

public enum AuthState
{
    NotInitialized,
    SignedIn,
    NotSignedIn,
    PendingSignIn,
}

/// <summary>Signs the player in with an account of this device, which saves that are kept elsewhere need.</summary>
public static class AuthController
{
    static readonly PerGame<AuthState> state = new(() => AuthState.NotInitialized);
    static readonly PerGame<string?> userId = new(() => null);

    public static AuthState State => state.Value;

    public static string UserId => userId.Value ?? "firebase_user_unavailable";

    /// <summary>Signs the player in without asking for a name; other ways need a phone's own service.</summary>
    public static void SignInWithPlayGamesOrGameCenterOrAnonymous()
    {
        state.Value = AuthState.PendingSignIn;
        AccountService.SignIn().ThenOnMain(account =>
        {
            userId.Value = account.IsCompletedSuccessfully ? account.Result : null;
            state.Value = userId.Value is null ? AuthState.NotSignedIn : AuthState.SignedIn;
        });
    }
}
