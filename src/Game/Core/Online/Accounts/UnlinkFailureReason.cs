/*
 * Tells a cancelled unlinking from a failed one; NONE is the default.
 */
namespace Kestrane.Game.Core.Online.Accounts;

public enum UnlinkFailureReason
{
    NONE,
    CANCELLED,
    FAILED,
}
