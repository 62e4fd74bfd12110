/*
 * Lets the console show the current pack and reset or claim rewards through PackPrefs and
 * PackManager.
 */
namespace Kestrane.Game.Core.Play.Progress.Packs;

/// <summary>The sets of levels in the console.</summary>
static class PackOptions
{
    [DebugOption("Level Packs", "Current Pack")]
    static string CurrentPack => $"{PackManager.GetCurrentPackDisplayText()}, {PackManager.GetCurrentPackProgressText()}";

    /// <summary>
    /// Completed packs count as unpaid afterwards, so ClaimPendingRewards can pay them again,
    /// starting from pack 0.
    /// </summary>
    [DebugOption("Level Packs")]
    static void ResetPackRewards() => PackPrefs.ResetAllPackProgress();

    [DebugOption("Level Packs")]
    static void ClaimPendingRewards()
    {
        if (PackManager.Available)
            PackManager.Instance.CheckAndClaimPendingRewards();
    }
}
