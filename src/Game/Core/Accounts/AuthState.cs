/*
 * Tells apart no try yet, a try under way and its two outcomes.
 */
namespace Kestrane.Game.Core.Accounts;

public enum AuthState
{
    NotInitialized,
    SignedIn,
    NotSignedIn,
    PendingSignIn,
}
