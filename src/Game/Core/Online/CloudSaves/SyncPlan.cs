namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>Decides which side's saves hold when a device meets the cloud, and which files are sent after that.</summary>
static class SyncPlan
{
    /// <summary>
    /// Whether the cloud's saves replace the device's. All files come from one side, since claims and balances belong together:
    /// from the one that was played since the two last agreed; if both were, from that with the higher level, else from that which
    /// was played last.
    /// </summary>
    /// <remarks>
    /// Either side may have been set back to an older copy of itself. What this device has sent is then ahead of it, or the cloud
    /// lacks what the two had in common, also when another device has played on with it.
    /// </remarks>
    public static bool TakesCloud(SaveMeta device, SaveMeta cloud)
    {
        if (cloud.Times.Count == 0)
            return false;
        if (cloud.Overrides(device))
            return true;
        if (cloud.HighestLevel < device.Level)
            return false;
        if (cloud.SessionId == device.SessionId && cloud.Level <= device.Level && cloud.LastPlay <= device.LastPlay)
            return false;
        var isCloudSetBack = cloud.LastPlay < device.AgreedPlay;
        return (WasPlayed(device) || isCloudSetBack) == WasPlayed(cloud)
            ? cloud.Progress.CompareTo(device.Progress) > 0
            : WasPlayed(cloud);

        // Saves of older versions do not tell, so they may have been.
        bool WasPlayed(SaveMeta side) => side.LastPlay == 0 || side.LastPlay != device.AgreedPlay;
    }

    /// <summary>The files to download and to upload, by the newer timestamp. One without any is uploaded.</summary>
    public static (List<string> Downloads, List<string> Uploads) CompareFiles(
        IReadOnlyDictionary<string, long> localTimes, IReadOnlyDictionary<string, long> remoteTimes, IEnumerable<string> fileList,
        bool forceDownload = false)
    {
        var sides = fileList.ToLookup(name =>
            forceDownload ? -1 : localTimes.GetValueOrDefault(name, 1).CompareTo(remoteTimes.GetValueOrDefault(name)));
        return ([.. sides[-1]], [.. sides[1]]);
    }
}
