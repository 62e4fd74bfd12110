namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>Decides which side's saves hold when a device meets the cloud, and which files are sent after that.</summary>
static class SyncPlan
{
    /// <summary>
    /// Whether the cloud's saves replace the device's. All files come from one side, since claims and balances belong together:
    /// from the one that was played since the two last agreed; if both were, from that with the higher level, else from that which
    /// was played last.
    /// </summary>
    public static bool TakesCloud(SaveMeta device, SaveMeta cloud)
    {
        if (cloud.Times.Count > 0 && cloud.Overrides(device))
            return true;
        if (cloud.Times.Count == 0 || cloud.SessionId == device.SessionId)
            return false; // There is nothing but what this device has sent.
        return WasPlayed(device) == WasPlayed(cloud) ? cloud.Progress.CompareTo(device.Progress) > 0 : WasPlayed(cloud);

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
