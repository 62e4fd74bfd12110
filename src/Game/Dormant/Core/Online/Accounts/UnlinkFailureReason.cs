/*
 * Outcomes of unlinking an account; a default value reads as NONE.
 */
namespace Kestrane.Game.Dormant.Core.Online.Accounts;

public enum UnlinkFailureReason
{
    NONE,
    CANCELLED,
    FAILED,
}
