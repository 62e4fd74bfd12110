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

public enum AuthFailureReason
{
    NONE,
    CRED_FAILED,
    LINK_FAILED,
    SIGN_IN_FAILED,
    CANCELLED,
    OTHER,
}

public enum UnlinkFailureReason
{
    NONE,
    CANCELLED,
    FAILED,
}
