using System.Text.Json;
using Kestrane.Game.Accounts;
using Kestrane.Game.DevTools;
using Kestrane.Game.Startup;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>How far the player's data has come; features read and write it once it is <see cref="Loaded"/>.</summary>
public enum LoadStatus
{
    Loaded,
    LoadFailed,
    Loading,
    NotLoaded,
    NotInitialized,
}

/// <summary>
/// Owns the player's data: named files of keyed values that features read and write in memory. Changes reach the back end
/// a moment later, when the player rests, and at once when the window is left or closed.
/// </summary>
[RunOrder(1000)] // Features have their last word before the last save.
public sealed class SaveFileManager : StrictSingleton<SaveFileManager>
{
    public const string MetaFile = "meta";
    public const string KeyLastSave = "lastSave";
    public const string KeyLastSaveVersion = "lastSaveVersion";
    public const string KeyToc = "tableOfContents";
    public const string KeyMigrated = "migrated";

    const double LongestUnsavedSeconds = 2;

    static readonly PerGame<State> state = new(() => new());

    LoadStatus status = LoadStatus.NotInitialized;
    bool isHooked;
    bool isSaving;
    bool isSaveRequested;
    double? dirtySince;

    /// <summary>Raised after each save.</summary>
    public static readonly Signal OnDataSaved = new();

    public static LoadStatus LoadedStatus => Available ? Instance.status : LoadStatus.NotInitialized;

    public static SaveConfig Config => state.Value.Config;

    public static bool LocalOnly => Config.mode == SaveMode.LocalOnly;

    /// <summary>Every file opened in this run, in that order.</summary>
    public static OrderedDictionary<string, SaveFile> TableOfContents => state.Value.Files;

    /// <summary>Whether data of older versions still waits to be brought over.</summary>
    public static bool IsMigrationRequired
    {
        get => !Get(KeyMigrated, false);
        set => Set(KeyMigrated, !value);
    }

    /// <summary>Whether the player's rest is used for saving.</summary>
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
            Instance.isSaveRequested = true;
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
        var file = new SaveFile(fileName) { CacheOnly = cacheOnly, IsDirty = true }; // What is listed must be there next time.
        file.UseCache(useValueCache, cacheCapacity);
        TableOfContents.Add(fileName, file);
        if (AllowsOperations(MetaFile))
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
        if (!Available)
            return;
        Instance.isHooked = false;
        Instance.status = LoadStatus.NotLoaded;
    }

    public static void SetConfig(string configJson, bool lockConfig = false)
    {
        if (state.Value.IsConfigLocked)
            return;
        try
        {
            var config = Json.Read<SaveConfig>(configJson) ?? new();
            state.Value.Config = config with { saveEndpoint = config.saveEndpoint.Trim().Trim('/') };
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
        if (LoadedStatus == LoadStatus.Loaded)
            handler();
        else
            state.Value.OnLoaded.Add(handler, owner);
    }

    public static void RemoveOnDataLoaded(Action handler) => state.Value.OnLoaded.Remove(handler);

    internal static bool AllowsOperations(string fileName) =>
        LoadedStatus == LoadStatus.Loaded
        || (LoadedStatus == LoadStatus.Loading && state.Value.AllowedWhileLoading.Contains(fileName));

    protected override void OnCreated()
    {
        base.OnCreated();
        if (state.Value.Backend is not null)
            status = LoadStatus.NotLoaded;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!SaveOnFrcSleep)
            return;
        if (!FrameRateController.Available)
        {
            Log.Info("Creating FrameRateController instance with a soft sleep so the save system can hook it!");
            Node.Add(new FrameRateController { SleepFpsCap = 60, AllowSleepMode = true, SecondsUntilSleep = 2 });
        }
        FrameRateController.OnSleepModeEntered.Add(SaveNow, this);
    }

    protected override void OnUpdate()
    {
        if (state.Value.Backend is not { } backend)
            return;
        if (!isHooked)
            Hook(backend);
        if (status == LoadStatus.NotLoaded && !isSaving)
        {
            status = LoadStatus.Loading;
            backend.Load();
        }
        if (isSaveRequested || IsOverdue())
            InternalSave();
    }

    protected override void OnPause(bool paused) => SaveAtOnce();

    protected override void OnFocus(bool focused) => SaveAtOnce();

    protected override void OnQuit() => SaveAtOnce();

    protected override void OnDisabled() => SaveAtOnce();

    /// <summary>Makes the player a new one at the next start.</summary>
    [DebugOption("Saves")]
    static void WipeSavedData()
    {
        DeleteAllFiles();
        Preferences.DeleteAll();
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

    static bool HasDirtyFiles() => TableOfContents.Values.Any(file => file.IsDirty && !file.CacheOnly);

    // A player who never rests still loses no more than a moment when the machine fails.
    bool IsOverdue()
    {
        if (status != LoadStatus.Loaded || isSaving || !HasDirtyFiles())
        {
            dirtySince = null;
            return false;
        }
        dirtySince ??= Time.UnscaledNow;
        return Time.UnscaledNow - dirtySince >= LongestUnsavedSeconds;
    }

    void SaveAtOnce()
    {
        var backend = state.Value.Backend;
        if (isSaving)
            backend?.Finish();
        if (status == LoadStatus.Loaded && HasDirtyFiles() && InternalSave())
            backend!.Finish();
    }

    bool InternalSave()
    {
        isSaveRequested = false;
        if (isSaving)
            Log.Warning("Not saving because a save operation is already in progress!");
        else if (status != LoadStatus.Loaded)
            Log.Warning($"Not saving because loadStatus is: {status}");
        else if (!HasDirtyFiles())
            Log.Info("Not saving because no files are dirty.");
        else if (state.Value.Backend is not { } backend)
            Log.Error("Not saving because the backend is currently unassigned!");
        else if (!isHooked)
            Log.Error("Not saving because the backend has not yet been hooked!");
        else
        {
            isSaving = true;
            dirtySince = null;
            SaveFiles(backend);
            return true;
        }
        return false;
    }

    static void SaveFiles(SaveBackend backend)
    {
        var now = QVGameManager.GetUtcNowTicks();
        var meta = GetSaveFile(MetaFile);
        var lastSave = meta.Get<Dictionary<string, long>>(KeyLastSave) ?? [];
        foreach (var file in TableOfContents.Values.Where(file => file.IsDirty).ToList())
        {
            lastSave[file.FileName] = now;
            file.PackSubfiles();
        }
        meta.Set(KeyLastSave, lastSave);
        meta.Set(KeyLastSaveVersion, GameInstance.Current.Options.Version);
        backend.Save();
    }

    void Hook(SaveBackend backend)
    {
        isHooked = true;
        backend.OnLoadSuccess.Add(Answer(backend, FinishLoad), this);
        backend.OnLoadFail.Add((reason, details) => Answer(backend, () => FailLoad(reason, details))(), this);
        backend.OnSaveSuccess.Add(FinishSave, this);
        backend.OnSaveFail.Add(FailSave, this);
    }

    // A back end that was replaced meanwhile has nothing to say about loading any more.
    static Action Answer(SaveBackend backend, Action answer) =>
        () =>
        {
            if (state.Value.Backend == backend)
                answer();
        };

    void FinishLoad()
    {
        status = LoadStatus.Loaded;
        foreach (var file in TableOfContents.Values.ToList())
            file.UnpackSubfiles();
        if (TableOfContents.Count > (Get<List<string>>(KeyToc)?.Count ?? 0))
            WriteTableOfContents();
        state.Value.OnLoaded.Raise();
    }

    void FailLoad(LoadFailureReason reason, string details)
    {
        status = reason == LoadFailureReason.NoSave ? LoadStatus.Loaded : LoadStatus.LoadFailed;
        if (status == LoadStatus.Loaded)
            return;
        Log.Error($"Load failed - {reason} - {details}");
        Alert("LOAD", reason, details);
    }

    void FinishSave()
    {
        isSaving = false;
        OnDataSaved.Raise();
    }

    void FailSave(SaveFailureReason reason, string details)
    {
        isSaving = false;
        if (details.Contains("Disk full", StringComparison.OrdinalIgnoreCase))
        {
            Log.Warning("Save failed because disk is full!");
            return;
        }
        Log.Error($"Save failed - {reason} - {details}");
        Alert("SAVE", reason, details);
    }

    static void Alert(string what, Enum reason, string details) =>
        AttributionService.GetDeviceId().ThenOnMain(id =>
        {
            if (id.IsCompletedSuccessfully)
            {
                QVNetworkUtils.YeetMessageToAlertsChannel(
                    $"User failed to {what} just now, reason: {reason}\n{details}\nKCID:{id.Result}\nUID:{AuthController.UserId}");
            }
        });

    sealed class State
    {
        public OrderedDictionary<string, SaveFile> Files { get; } = [];

        public HashSet<string> AllowedWhileLoading { get; } = [];

        public Listeners OnLoaded { get; } = new();

        public SaveBackend? Backend { get; set; }

        public SaveConfig Config { get; set; } = new();

        public bool IsConfigLocked { get; set; }
    }
}
