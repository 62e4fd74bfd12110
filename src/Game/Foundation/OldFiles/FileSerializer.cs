namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>The paths of the legacy files, and the locks that their readers and writers share.</summary>
public static class FileSerializer
{
    /// <summary>The suffix of the backup that each write keeps of the previous file.</summary>
    public const string BackupSuffix = ".old";

    static readonly string[] primaryFiles = ["GameState.data", "gde.save", "gamedata.save", "players.json", "user_data.json"];
    static readonly PerGame<Lock> cacheLock = new(() => new());
    static readonly PerGame<FileLocks> fileLocks = new(() => new());

    public static string PathPersistentData => GameInstance.Current.Options.DataFolder + "/";

    public static FileLocks FileLocks => fileLocks.Value;

    internal static Lock CacheLock => cacheLock.Value;

    public static string GetFilePath(FileType file, bool includePersistentDataPath = true) =>
        (includePersistentDataPath ? PathPersistentData : "") + file switch
        {
            FileType.Save => "gde.save",
            FileType.Inventory => "players.json",
            FileType.Chests => "user_chests.json",
            FileType.Deals => "user_deals.json",
            FileType.History => "user_match_history.json",
            FileType.Quests => "user_quests.json",
            FileType.Sales or FileType.LimitedSales => "user_sales.json",
            FileType.EmoteDeals => "user_emotedeals.json",
            FileType.Dummy => "testdata",
            FileType.Minigolf => "minigolf.save",
            FileType.QVAnalytics => "qv_analytics.save",
            FileType.Events => "events.save",
            _ => "",
        };

    public static void DeletePrimarySavedPlayerFiles() => Delete(primaryFiles.Select(name => PathPersistentData + name));

    public static void DeleteAllSavedPlayerFiles()
    {
        DeletePrimarySavedPlayerFiles();
        Delete(Enum.GetValues<FileType>().Where(file => file < FileType.Dummy).Select(file => GetFilePath(file)));
    }

    /// <summary>Deletes the files that exist; a failure is logged.</summary>
    public static void Delete(params IEnumerable<string> paths)
    {
        foreach (var path in paths.Where(File.Exists))
            Log.Guard("[OldFiles]", () => File.Delete(path));
    }
}
