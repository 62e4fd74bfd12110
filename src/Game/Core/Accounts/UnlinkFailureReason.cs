/*
 * Tells how unlinking ended; NONE goes with success.
 */
namespace Kestrane.Game.Core.Accounts;

public enum UnlinkFailureReason
{
    NONE,
    CANCELLED,
    FAILED,
}
