/*
 * A new session starts at NotInitialized, the zero value.
 */
namespace Kestrane.Game.Core.Online.Accounts;

public enum AuthState
{
    NotInitialized,
    SignedIn,
    NotSignedIn,
    PendingSignIn,
}
