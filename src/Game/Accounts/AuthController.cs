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
    static readonly PerGame<Player> player = new(() => new());

    public static AuthState State => player.Value.State;

    public static string UserId => player.Value.Id ?? "firebase_user_unavailable";

    /// <summary>Signs the player in without asking for a name; other ways need a phone's own service.</summary>
    public static void SignInWithPlayGamesOrGameCenterOrAnonymous()
    {
        var current = player.Value;
        current.State = AuthState.PendingSignIn;
        AccountService.SignIn().ThenOnMain(account =>
        {
            current.Id = account.IsCompletedSuccessfully ? account.Result : null;
            current.State = current.Id is null ? AuthState.NotSignedIn : AuthState.SignedIn;
        });
    }

    sealed class Player
    {
        public AuthState State { get; set; }

        public string? Id { get; set; }
    }
}
