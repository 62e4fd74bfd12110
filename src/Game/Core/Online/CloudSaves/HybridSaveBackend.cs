using System.Collections;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>
/// Keeps the saves on the device and mirrors them to the cloud. While the game loads, <see cref="SyncPlan"/> decides whose hold;
/// after that each save is uploaded, until the player starts the game on another device.
/// </summary>
public sealed class HybridSaveBackend : SaveBackend
{
    const int MaxAttempts = 3;
    const double PollSeconds = 1;
    const double DownloadTimeoutSeconds = 8;

    /// <summary>
    /// Raised when other saves hold from now on, of a newer session elsewhere or from support; syncing then stops until the next
    /// start, which takes them.
    /// </summary>
    public static readonly Signal OnSignInConflict = new();

    readonly LocalBackend localBackend = new(LocalBackend.DefaultFolder);
    readonly Guid sessionId = Guid.NewGuid();
    CloudMirror mirror = null!;
    SaveMeta cloud = null!;
    string userId = "";
    bool isLocalLoaded;
    bool isSavingDownloads;
    bool isSessionInCloud;

    public HybridSaveBackend()
    {
        localBackend.OnLoadSuccess.Add(() => isLocalLoaded = true);
        localBackend.OnLoadFail.Add(LoadFailed);
        localBackend.OnSaveSuccess.Add(FinishSave);
        localBackend.OnSaveFail.Add(SaveFailed);
    }

    public enum MetadataStatus
    {
        NotLoaded,
        Loading,
        Loaded,
        SignInConflict,
    }

    /// <summary>The state of the cloud's metadata; files are synced only while it is loaded.</summary>
    public MetadataStatus RemoteMetaStatus { get; private set; }

    static SaveFileManager Manager => SaveFileManager.Instance;

    public static bool ShouldBypassRemoteMetadataWait() =>
        QVGameManager.Instance is { AllowOfflineMode: true } game && (game.IsOfflineMode || !NetworkInfo.InternetReachable());

    public override void Load()
    {
        Connect(AuthController.State == AuthState.SignedIn ? MetadataStatus.Loading : MetadataStatus.SignInConflict);
        localBackend.Load();
        if (isLocalLoaded)
            Manager.Run(CheckMetaFiles());
    }

    public override void Save() => localBackend.Save();

    public override void Finish() => localBackend.Finish();

    public override void Delete(SaveFile file)
    {
        if (RemoteMetaStatus == MetadataStatus.Loaded)
            mirror.Remove(file.FileName);
        localBackend.Delete(file);
    }

    /// <summary>Removes the player's saves from the cloud; those of this device then hold at the next start.</summary>
    public void ClearCloud() => mirror.Clear();

    void Connect(MetadataStatus status)
    {
        (userId, RemoteMetaStatus) = (AuthController.UserId, status);
        mirror = new(SaveFileManager.Config.saveEndpoint, userId);
    }

    IEnumerator CheckMetaFiles()
    {
        if (RemoteMetaStatus == MetadataStatus.Loading && !ShouldBypassRemoteMetadataWait())
            yield return DownloadFiles();
        if (RemoteMetaStatus == MetadataStatus.Loading)
            RemoteMetaStatus = MetadataStatus.NotLoaded;
        if (RemoteMetaStatus != MetadataStatus.Loaded)
        {
            Log.Info(
                $"Skipping remote save sync during load. Remote metadata status: {RemoteMetaStatus}. "
                + $"Offline mode: {QVGameManager.Instance.IsOfflineMode}");
        }
        LoadSucceeded();
        if (RemoteMetaStatus == MetadataStatus.Loaded)
            BeginSession();
        if (!QVGameManager.Instance.IsOfflineMode)
            yield return WatchCloud();
    }

    IEnumerator DownloadFiles()
    {
        for (var attempt = 1; attempt <= MaxAttempts; attempt++)
        {
            var request = mirror.GetAll();
            var end = Time.UnscaledNow + DownloadTimeoutSeconds;
            MainThread.Post(request, static _ => { });
            yield return Wait.Until(() => request.IsCompleted || Time.UnscaledNow > end);
            if (request.IsCompletedSuccessfully)
                Take(request.Result);
            if (!request.IsFaulted)
                break;
            Log.Warning($"Failed to download the saves: {request.Exception.InnerException?.Message}");
            if (attempt < MaxAttempts)
                yield return Wait.RealSeconds(1);
        }
    }

    void Take(JsonNode? player)
    {
        Dictionary<string, string> files;
        try
        {
            files = SaveGrabber.ReadCloudFiles(player);
        }
        catch (InvalidDataException e)
        {
            Log.Error($"[CloudSaves] The cloud's saves are refused: {e.Message}");
            RemoteMetaStatus = MetadataStatus.SignInConflict;
            return;
        }
        (cloud, RemoteMetaStatus) = (SaveMeta.Of(player?[SaveFileManager.MetaFile]), MetadataStatus.Loaded);
        if (SyncPlan.TakesCloud(CloudMirror.DeviceMeta, cloud))
            SaveTransaction.Replace(() => SaveDownloads(files));
        Log.Info("All files synced successfully.");
    }

    // Bypasses the manager, which would give these files new timestamps.
    void SaveDownloads(IReadOnlyDictionary<string, string> files)
    {
        CloudMirror.TakeFiles(files, cloud, sessionId);
        localBackend.Finish();
        isSavingDownloads = true;
        localBackend.Save();
        localBackend.Finish();
        isSavingDownloads = false;
    }

    void BeginSession()
    {
        SaveFileManager.Set(SaveMeta.KeySessionId, sessionId);
        SaveFileManager.Set(SaveMeta.KeySessionStart, Math.Max(GameTime.UtcNow.Ticks, cloud.SessionStart + 1), forceSave: true);
        isSessionInCloud = false;
        AccountService.Renew().ThenOnMain(static _ => { });
    }

    // The cloud may be out of reach for a while, and the player may be signed in late, or join the account of another device.
    IEnumerator WatchCloud()
    {
        var isReached = true;
        while (true)
        {
            yield return Wait.RealSeconds(PollSeconds);
            if (AuthController.State == AuthState.SignedIn && AuthController.UserId != userId)
                Connect(MetadataStatus.NotLoaded);
            if (RemoteMetaStatus == MetadataStatus.SignInConflict)
                continue;
            var wasReached = isReached;
            isReached = false;
            if (!NetworkInfo.InternetReachable())
                continue;
            var request = mirror.GetMeta();
            MainThread.Post(request, static _ => { });
            yield return request;
            isReached = request.IsCompletedSuccessfully;
            if (isReached && !Log.Guard("[CloudSaves]", () => OnRemoteMetaChanged(SaveMeta.Of(request.Result))))
                RemoteMetaStatus = MetadataStatus.SignInConflict;
            else if (isReached && !wasReached)
                SyncFiles(attempt: 1);
            else if (wasReached && !isReached)
                Log.Warning($"Failed to load remote metadata: {request.Exception?.InnerException?.Message}");
        }
    }

    void OnRemoteMetaChanged(SaveMeta seen)
    {
        if (RemoteMetaStatus == MetadataStatus.SignInConflict)
            return;
        var (isFirst, before, device) = (RemoteMetaStatus == MetadataStatus.NotLoaded, cloud, CloudMirror.DeviceMeta);
        var isEmptied = isSessionInCloud && seen.Times.Count == 0;
        cloud = seen;
        // Saves that turn up after loading wait for the next start: the features already hold the older values.
        if (isFirst
            ? SyncPlan.TakesCloud(device, seen)
            : seen.Overrides(device)
                || (seen.SessionId != sessionId && !isEmptied && (isSessionInCloud || !seen.Matches(before))))
        {
            RemoteMetaStatus = MetadataStatus.SignInConflict;
            OnSignInConflict.Raise();
        }
        else if (isFirst || isEmptied)
        {
            RemoteMetaStatus = MetadataStatus.Loaded;
            BeginSession();
        }
        if (seen.SessionId != sessionId)
            return;
        isSessionInCloud = true;
        if (seen.LastPlay != device.AgreedPlay)
            SaveFileManager.Set(SaveMeta.KeyAgreedPlay, seen.LastPlay);
    }

    void FinishSave()
    {
        if (isSavingDownloads)
            return;
        SyncFiles(attempt: 1);
        SaveSucceeded();
    }

    void SyncFiles(int attempt)
    {
        if (AuthController.State != AuthState.SignedIn || AuthController.UserId != userId)
            RemoteMetaStatus = MetadataStatus.SignInConflict;
        if (RemoteMetaStatus == MetadataStatus.SignInConflict)
            Log.Info("Not syncing files as this run is not the most recently signed in.");
        else if (RemoteMetaStatus != MetadataStatus.Loaded)
            Log.Info($"Not syncing files, Remote Metadata status is: {RemoteMetaStatus}.");
        else if (NetworkInfo.InternetReachable())
            UploadFiles(FilesToSend(), attempt);
    }

    // Until the cloud is known to have our session id, it may hold any other device's files. A file that has changed again since
    // the save goes too, because the level in "meta" is that of the moment.
    List<string> FilesToSend()
    {
        var files = CloudMirror.DeviceFiles;
        var newer = SyncPlan.CompareFiles(CloudMirror.DeviceMeta.Times, cloud.Times, files).Uploads;
        return [.. files.Where(name => !isSessionInCloud || SaveFileManager.TableOfContents[name].IsChanged).Union(newer)];
    }

    void UploadFiles(List<string> names, int attempt) => mirror.Upload(names, cloud).ThenOnMain(upload =>
    {
        if (upload.IsFaulted)
        {
            Log.Error($"Failed to upload {string.Join(", ", names)}: {upload.Exception.InnerException?.Message}");
            if (attempt < MaxAttempts)
                Manager.Schedule(1, () => SyncFiles(attempt + 1));
        }
        else if (upload.Result)
        {
            names.ForEach(name => Log.Info($"Successfully uploaded {name}"));
        }
    });
}
