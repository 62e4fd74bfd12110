/*
 * Tells why loading the saves failed; LocalBackend reports exceptions as ReadErr.
 */
namespace Kestrane.Game.Foundation.Saves;

public enum LoadFailureReason
{
    NoSave,
    ReadErr,
    NetErr,
    ParseErr,
    Other,
}
