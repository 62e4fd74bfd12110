using Kestrane.Services;

namespace Kestrane.Game.Core.Accounts;

public enum AuthState
{
    NotInitialized,
    SignedIn,
    NotSignedIn,
    PendingSignIn,
}

/// <summary>By what a player signs in.</summary>
public enum SignInMethod
{
    None,
    Google,
    Apple,
    GooglePlayGames,
    GameCenter,
    Anonymous,
}

/// <summary>Signs the player in with an account of this device, which saves that are kept elsewhere need.</summary>
public static class AuthController
{
    static readonly PerGame<AuthState> state = new(() => AuthState.NotInitialized);
    static readonly PerGame<string?> userId = new(() => null);
    static readonly PerGame<Listeners<bool, SignInMethod>> onSignIn = new(() => new());

    /// <summary>
    /// Tells whether the player was signed in, and how, after every try. Who comes after one hears of that at once, and of no other.
    /// </summary>
    public static event Action<bool, SignInMethod> OnSignIn
    {
        add
        {
            if (State is AuthState.SignedIn or AuthState.NotSignedIn)
                value(State == AuthState.SignedIn, SignInMethod.Anonymous);
            else
                onSignIn.Value.Add(value);
        }
        remove => onSignIn.Value.Remove(value);
    }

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
            onSignIn.Value.Raise(State == AuthState.SignedIn, userId.Value is null ? SignInMethod.None : SignInMethod.Anonymous);
        });
    }
}
