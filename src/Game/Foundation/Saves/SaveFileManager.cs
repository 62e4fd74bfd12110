using System.Text.Json;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Owns the player's data: named files of keyed values that features read and write in memory. Changes reach the back end shortly
/// afterwards, when the player is idle, and at once when the window loses focus or closes.
/// </summary>
[RunOrder(1000)] // Features have their last word before the last save.
public sealed class SaveFileManager : StrictSingleton<SaveFileManager>
{
    public const string MetaFile = "meta";
    public const string KeyLastSave = "lastSave";
    public const string KeyLastSaveVersion = "lastSaveVersion";
    public const string KeyToc = "tableOfContents";
    public const string KeyMigrated = "migrated";
    public const string KeySubfileList = "SubfileList";
    public const string KeySubfileFmt = "Subfile_{0}";
    public const string KeySubfilesLegacyDict = "Subfiles";

    static readonly PerGame<State> state = new(() => new());

    readonly SaveTransfer transfer;

    public SaveFileManager() => transfer = new(this);

    /// <summary>Raised after each save.</summary>
    public static readonly Signal OnDataSaved = new();

    /// <summary>Raised after each failed save, which is retried a little later.</summary>
    public static readonly Signal OnSaveFailed = new();

    public static LoadStatus LoadedStatus => Available ? Instance.transfer.Status : LoadStatus.NotInitialized;

    public static bool IsLoaded => LoadedStatus == LoadStatus.Loaded;

    public static SaveConfig Config => state.Value.Config;

    public static SaveBackend? Backend => state.Value.Backend;

    public static bool LocalOnly => Config.mode == SaveMode.LocalOnly;

    /// <summary>The owner of the saves, for failure reports.</summary>
    public static string UserId { get => state.Value.UserId; set => state.Value.UserId = value; }

    /// <summary>Every file opened in this run, in that order.</summary>
    public static OrderedDictionary<string, SaveFile> TableOfContents => state.Value.Files;

    /// <summary>Whether data of older versions still has to be migrated.</summary>
    public static bool IsMigrationRequired
    {
        get => !Get(KeyMigrated, false);
        set => Set(KeyMigrated, !value);
    }

    /// <summary>Whether to save when the player becomes idle.</summary>
    public bool SaveOnFrcSleep { get; set; } = true;

    public static T? Get<T>(string key, T? defaultValue = default, string file = MetaFile) =>
        IsThere("load data", key) ? GetSaveFile(file, useValueCache: true).Get(key, defaultValue) : defaultValue;

    public static void Set<T>(string key, T value, string file = MetaFile, bool forceSave = false)
    {
        if (IsThere("save data", key))
            GetSaveFile(file, useValueCache: true).Set(key, value, forceSave);
    }

    public static void Delete(string key, string file = MetaFile)
    {
        if (IsThere("delete data", key))
            GetSaveFile(file, useValueCache: true).Delete(key);
    }

    public static bool IsSet(string key, string file = MetaFile) =>
        IsThere("check if data is set", key) && GetSaveFile(file).IsSet(key);

    /// <summary>Saves in the next frame.</summary>
    public static void SaveNow()
    {
        if (IsThere("save data"))
            Instance.transfer.Request();
    }

    /// <summary>Saves now and waits for the disk.</summary>
    public static void SaveAtOnce()
    {
        if (Available)
            Instance.transfer.SaveAtOnce();
    }

    /// <summary>The named file, opened when it is new.</summary>
    public static SaveFile GetSaveFile(
        string fileName,
        bool cacheOnly = false,
        bool useValueCache = false,
        int cacheCapacity = 10)
    {
        if (TableOfContents.TryGetValue(fileName, out var known))
        {
            known.UseCache(useValueCache, cacheCapacity);
            return known;
        }
        var file = new SaveFile(fileName) { CacheOnly = cacheOnly };
        file.UseCache(useValueCache, cacheCapacity);
        TableOfContents.Add(fileName, file);
        if (AllowOps(MetaFile))
            WriteTableOfContents();
        return file;
    }

    public static bool HasSaveFile(string fileName) => TableOfContents.ContainsKey(fileName);

    public static void DeleteFile(SaveFile file)
    {
        state.Value.Backend?.Delete(file);
        file.Clear();
        TableOfContents.Remove(file.FileName);
    }

    public static void DeleteAllFiles()
    {
        foreach (var file in TableOfContents.Values.ToList())
            DeleteFile(file);
    }

    /// <summary>Installs a back end, which then loads everything it stores.</summary>
    public static void UseBackend(SaveBackend backend)
    {
        state.Value.Backend = backend;
        if (Available)
            Instance.transfer.Use(backend);
    }

    public static void SetConfig(string configJson, bool lockConfig = false)
    {
        if (state.Value.IsConfigLocked)
            return;
        try
        {
            var config = Json.Read<SaveConfig>(configJson) ?? new();
            state.Value.Config = config with { saveEndpoint = (config.saveEndpoint ?? "").Trim().Trim('/') };
            state.Value.IsConfigLocked = lockConfig;
            Log.Info($"Set save config from: {configJson}");
        }
        catch (JsonException e)
        {
            Log.Error($"Error deserializing save config: {e}");
        }
    }

    /// <summary>Runs an action that may use a file, and the one that lists all files, while the data is loading.</summary>
    public static void OverrideAllowOps(string fileName, Action action)
    {
        var allowed = state.Value.AllowedWhileLoading;
        allowed.UnionWith([MetaFile, fileName]);
        try
        {
            action();
        }
        finally
        {
            allowed.ExceptWith([MetaFile, fileName]);
        }
    }

    /// <summary>Calls a handler after each load, and at once, without keeping it, when the data is already there.</summary>
    public static void OnDataLoaded(Action handler, Component? owner = null)
    {
        if (IsLoaded)
            handler();
        else
            state.Value.OnLoaded.Add(handler, owner);
    }

    public static void RemoveOnDataLoaded(Action handler) => state.Value.OnLoaded.Remove(handler);

    internal static bool AllowOps(string fileName) =>
        IsLoaded || (LoadedStatus == LoadStatus.Loading && state.Value.AllowedWhileLoading.Contains(fileName));

    internal static void FinishLoad()
    {
        foreach (var file in TableOfContents.Values.ToList())
            file.ParseSubfiles();
        WriteTableOfContents(); // Some are already open, or were deleted.
        state.Value.OnLoaded.Raise();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (state.Value.Backend is { } backend)
            transfer.Use(backend);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!SaveOnFrcSleep)
            return;
        if (!FrameRateController.Available)
        {
            Log.Info("Creating FrameRateController instance with a soft sleep so the save system can hook it!");
            Node.Add<FrameRateController>();
        }
        FrameRateController.OnSleepModeEntered.Add(SaveNow, this);
    }

    protected override void OnUpdate()
    {
        transfer.Step();
        SaveTransaction.Retry();
    }

    protected override void OnPause(bool paused) => SaveEverything();

    protected override void OnFocus(bool focused) => SaveEverything();

    protected override void OnQuit() => SaveEverything();

    protected override void OnDisabled() => SaveEverything();

    void SaveEverything()
    {
        transfer.SaveAtOnce();
        SaveTransaction.Retry(now: true);
    }

    /// <summary>Deletes the save files. Preferences and receipts stay.</summary>
    [DebugOption("Saves")]
    static void WipeSavedData()
    {
        DeleteAllFiles();
        GameInstance.Current.Quit();
    }

    static bool IsThere(string purpose, string? key = null)
    {
        if (!Available)
            Log.Error($"Tried to {purpose} before SaveManager initialized{(key is null ? "" : $" - {key}")}");
        return Available;
    }

    static void WriteTableOfContents() =>
        Set(KeyToc, TableOfContents.Values.Where(file => !file.CacheOnly).Select(file => file.FileName).ToList());

    sealed class State
    {
        public OrderedDictionary<string, SaveFile> Files { get; } = [];

        public HashSet<string> AllowedWhileLoading { get; } = [];

        public Listeners OnLoaded { get; } = new();

        public SaveBackend? Backend { get; set; }

        public SaveConfig Config { get; set; } = new();

        public string UserId { get; set; } = "";

        public bool IsConfigLocked { get; set; }
    }
}
