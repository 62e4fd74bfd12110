namespace Kestrane.Game.Core.Online.Accounts;

/// <content>What tells others of the account. The game does not listen.</content>
public sealed partial class AuthController
{
    /// <summary>
    /// Raised with the outcome of each sign-in. Once there is an outcome, a new listener is told it at once and is not kept.
    /// </summary>
    public static event Action<bool, SignInMethod> OnSignIn
    {
        add
        {
            if (State is AuthState.SignedIn or AuthState.NotSignedIn)
                value(State == AuthState.SignedIn, Method);
            else
                session.Value.OnSignIn.Add(value);
        }
        remove => session.Value.OnSignIn.Remove(value);
    }

    /// <summary>
    /// Raised with each change of the signed-in account. While nobody is signed in, a new listener is told so and is not kept.
    /// </summary>
    public static event Action<bool, SignInMethod> OnStateUpdateReceived
    {
        add
        {
            if (State == AuthState.NotSignedIn)
                value(false, Method);
            else
                session.Value.OnStateUpdate.Add(value);
        }
        remove => session.Value.OnStateUpdate.Remove(value);
    }

    /// <summary>
    /// Raised when the player is gone. While nobody is signed in, a new listener is told at once and is not kept.
    /// </summary>
    public static event Action<bool> OnSignOut
    {
        add
        {
            if (State == AuthState.NotSignedIn)
                value(true);
            else
                session.Value.OnSignOut.Add(value);
        }
        remove => session.Value.OnSignOut.Remove(value);
    }

    /// <summary>Whether the account is another one than this device has seen last.</summary>
    public static bool AccountChanged => session.Value.AccountChanged;

    /// <summary>Whether it is the first account on this device.</summary>
    public static bool FirstLocalSignIn => session.Value.FirstLocalSignIn;

    /// <summary>Whether it was made by its latest sign-in.</summary>
    public static bool IsNewUser => session.Value.IsNewUser;
}
