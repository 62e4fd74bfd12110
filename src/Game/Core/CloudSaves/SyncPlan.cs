namespace Kestrane.Game.Core.CloudSaves;

/// <summary>Which files a sync moves in which direction.</summary>
sealed record SyncPlan(List<string> Downloads, List<string> Uploads)
{
    /// <summary>The newer side wins for each file. A file without a timestamp on either side is uploaded.</summary>
    public static SyncPlan CompareFiles(
        IReadOnlyDictionary<string, long> localTimes, IReadOnlyDictionary<string, long> remoteTimes, IEnumerable<string> fileList,
        bool forceDownload = false)
    {
        var sides = fileList.ToLookup(name =>
            forceDownload ? -1 : localTimes.GetValueOrDefault(name, 1).CompareTo(remoteTimes.GetValueOrDefault(name)));
        return new([.. sides[-1]], [.. sides[1]]);
    }

    /// <summary>
    /// Timestamps decide only between saves of the same level. Merely starting the game changes files, so a device started
    /// offline has the latest timestamps however far behind it is; the side with the higher level keeps all its files.
    /// </summary>
    public static SyncPlan Between(SaveMeta device, SaveMeta cloud, IReadOnlyCollection<string> deviceFiles)
    {
        var all = deviceFiles.Union(cloud.Times.Keys).ToList();
        if (cloud.Overrides(device) || cloud.Level > device.Level)
            return new([.. cloud.Times.Keys], [.. all.Except(cloud.Times.Keys)]);
        if (device.Level > cloud.Level && device.SessionId != cloud.SessionId)
            return new([.. all.Except(deviceFiles)], [.. deviceFiles]);
        return CompareFiles(device.Times.Where(time => deviceFiles.Contains(time.Key)).ToDictionary(), cloud.Times, all);
    }
}
