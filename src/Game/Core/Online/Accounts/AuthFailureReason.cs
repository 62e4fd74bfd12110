/*
 * Tells why a sign-in failed; NONE goes with success.
 */
namespace Kestrane.Game.Core.Online.Accounts;

public enum AuthFailureReason
{
    NONE,
    CRED_FAILED,
    LINK_FAILED,
    SIGN_IN_FAILED,
    CANCELLED,
    OTHER,
}
