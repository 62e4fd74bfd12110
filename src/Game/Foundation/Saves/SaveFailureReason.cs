/*
 * Tells OnSaveFail listeners why a back end's save failed.
 */
namespace Kestrane.Game.Foundation.Saves;

public enum SaveFailureReason
{
    DiskFull,
    WriteErr,
    NetErr,
    Other,
}
