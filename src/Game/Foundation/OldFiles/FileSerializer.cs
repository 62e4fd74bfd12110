namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>The paths of the legacy files, and the locks that their readers and writers share.</summary>
public static class FileSerializer
{
    /// <summary>The suffix of the backup that each write keeps of the previous file.</summary>
    public const string BackupSuffix = ".old";

    static readonly PerGame<Lock> cacheLock = new(() => new());
    static readonly PerGame<FileLocks> fileLocks = new(() => new());

    public static string PathPersistentData => GameInstance.Current.Options.DataFolder + "/";

    public static FileLocks FileLocks => fileLocks.Value;

    internal static Lock CacheLock => cacheLock.Value;

    public static string GetFilePath(FileType file, bool includePersistentDataPath = true) =>
        (includePersistentDataPath ? PathPersistentData : "") + file switch
        {
            FileType.Save => Constants.FILE_SAVE,
            FileType.Inventory => Constants.FILE_PLAYERS,
            FileType.Chests => Constants.FILE_USER_CHESTS,
            FileType.Deals => Constants.FILE_USER_DAILY_DEALS,
            FileType.History => Constants.FILE_USER_MATCH_HISTORY,
            FileType.Quests => Constants.FILE_USER_QUESTS,
            FileType.Sales or FileType.LimitedSales => Constants.FILE_USER_SALES,
            FileType.EmoteDeals => Constants.FILE_USER_DAILY_EMOTES,
            FileType.Dummy => "testdata",
            FileType.Minigolf => Constants.FILE_MINIGOLF,
            FileType.QVAnalytics => Constants.FILE_QV_ANALYTICS,
            FileType.Events => Constants.FILE_EVENTS,
            _ => "",
        };

    public static bool FileExists(string filePath) => File.Exists(filePath);

    /// <summary>Deletes the files that exist; a failure is logged.</summary>
    public static void Delete(params IEnumerable<string> paths)
    {
        foreach (var path in paths.Where(FileExists))
            Log.Guard("[OldFiles]", () => File.Delete(path));
    }
}
