/*
 * Takes startup from sign-in to loaded saves. CheckSignIn retries until a result is acceptable or
 * time runs out; LoadSaveData then checks the disk, chooses a backend and is evaluated each frame
 * until the saves are loaded and migrated. Failed loading or a full disk ends in a blocking
 * dialog, with no recheck, so startup stops there. ShowSaveFailure handles failed writes
 * separately.
 */
using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Services;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Loading the saves, and signing in for cloud saves.</content>
public abstract partial class QVGameManager<T>
{
    const string SPACE_CHECK_FILENAME = "SpaceCheck.es3";
    const float SignInRetrySeconds = 0.5f;
    const float SaveFailureSeconds = 6;

    /// <summary>
    /// In seconds of stage time. It starts at 0, so the first attempt is made at once.
    /// </summary>
    float nextSignIn;
    bool isSaveFailureShown;

    /// <summary>Whether startup waits for a successful sign-in; otherwise any result will do.</summary>
    public bool EnableAuthController { get; set; } = true;

    /// <summary>Whether sign-in is retried for as long as startup waits.</summary>
    public bool EnableAuthSignInRetry { get; set; } = true;

    /// <summary>
    /// With retries on, this is called about every half second while startup waits, so an override
    /// must tolerate repeated calls.
    /// </summary>
    protected virtual void SignIntoFirebase() => AuthController.Instance.SignInWithPlayGamesOrGameCenterOrAnonymous();

    /// <summary>Called before the "Not enough space" dialog is shown.</summary>
    protected virtual void OnNotEnoughSpace()
    {
    }

    /// <summary>Whether startup may continue with the loaded saves.</summary>
    protected virtual bool CanGameProceedAfterLoad() => true;

    /// <summary>Migrates the save data of older versions, once.</summary>
    protected virtual void MigrateOldSaveData()
    {
    }

    void CheckSignIn()
    {
        var state = AuthController.State;
        // NotSignedIn is good enough only offline or when EnableAuthController is off; any other
        // unfinished state keeps waiting until the timeout.
        if (SaveFileManager.LocalOnly || state == AuthState.SignedIn
            || (state == AuthState.NotSignedIn && (!EnableAuthController || IsOfflineMode)))
        {
            CrashLog.SetKey("id", AuthController.UserId);
            LoadingStage = LoadingStage.LoadSaveData;
            return;
        }
        if (TimeInStage > ServiceSeconds)
        {
            Log.Error($"[Startup] Nobody was signed in after {TimeInStage:F1}s. Using the local saves.");
            LoadingStage = LoadingStage.LoadSaveData;
            return;
        }
        RecheckStage();
        if (TimeInStage < nextSignIn)
            return;
        Log.Info("Signing into Firebase...");
        // Infinity makes the first attempt the only one.
        nextSignIn = EnableAuthSignInRetry ? TimeInStage + SignInRetrySeconds : float.PositiveInfinity;
        SignIntoFirebase();
    }

    void LoadSaveData()
    {
        SaveFileManager.UserId = AuthController.UserId;
        // Space is checked only before a backend is chosen; later evaluations skip the probe.
        if (SaveFileManager.LoadedStatus == LoadStatus.NotInitialized && !IsFreeSpaceEnough())
        {
            ReportNotEnoughSpace();
            return;
        }
        switch (SaveFileManager.LoadedStatus)
        {
            case LoadStatus.LoadFailed:
                RunCoroutine(ShowBlockingDialog(Popups.DataError, WriteToSupport));
                return;
            case LoadStatus.NotInitialized:
                SaveFileManager.UseBackend(ChooseBackend());
                break;
            case LoadStatus.Loaded when CanGameProceedAfterLoad():
                // The flag is cleared after the migration, so an exception leaves it pending. The
                // main scene follows only then.
                if (SaveFileManager.IsMigrationRequired)
                {
                    MigrateInternal();
                    SaveFileManager.IsMigrationRequired = false;
                }
                LoadingStage = LoadingStage.LoadMainScene;
                break;
        }
        // Polls again while loading goes on or CanGameProceedAfterLoad says no.
        RecheckStage();
    }

    void MigrateInternal()
    {
        Feature.TellAll(feature => feature.MigrateOldSaveData());
        MigrateOldSaveData();
    }

    // Virus scanners and backup tools hold files for a moment. What the next try can write is not worth a word.
    void ShowSaveFailure()
    {
        if (isSaveFailureShown)
            return;
        isSaveFailureShown = true;
        this.Schedule(SaveFailureSeconds, () =>
        {
            // A successful retry rearms the warning. A failed one leaves the flag set, so the
            // dialog is requested at most once per run.
            isSaveFailureShown = !SaveTransaction.Flush();
            if (isSaveFailureShown && !Game.HasQuit)
                Attention.WhenFree(this, static () => Popups.CannotSave());
        });
    }

    // Only a real file shows a quota. The disk is asked first, so that the probe never fills it.
    bool IsFreeSpaceEnough()
    {
        if (MinimumSpace <= 0)
            return true;
        if (Device.FreeDisk < MinimumSpace)
            return false;
        try
        {
            var path = Path.Combine(Game.Options.DataFolder, SPACE_CHECK_FILENAME);
            // Reserves MinimumSpace bytes up front, which fails if they do not fit; closing the
            // handle deletes the file.
            using var probe = File.OpenHandle(
                path, FileMode.Create, FileAccess.Write, FileShare.None, FileOptions.DeleteOnClose, MinimumSpace);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Startup] The free-space probe failed: {e.Message}");
            // Only a full disk blocks startup; other errors, such as denied access, let it
            // continue.
            return !SafeFile.IsDiskFull(e);
        }
    }

    void ReportNotEnoughSpace()
    {
        Log.Guard("[Startup]", OnNotEnoughSpace);
        // The fields carry other data than their names say: game_mode is the required space in
        // MiB, rounded up, so 5242881 bytes give "6"; currentLevel is 1 when offline.
        var stat = new PlayerStat(useDefaultValues: true)
        {
            type = $"{Device.FreeDisk}_{Device.TotalDisk}",
            type_2 = $"{Device.Model}_{Device.MemoryMegabytes}",
            game_mode = Math.Ceiling(MinimumSpace / (double)(1 << 20)).ToString(CultureInfo.InvariantCulture),
            currentLevel = IsOfflineMode ? 1 : 0,
            moves = IsOfflineMode ? 0 : (int)NetworkInfo.GetNetworkType(),
        };
        stat.SendEvent("not_enough_storage");
        RunCoroutine(ShowBlockingDialog(Popups.NotEnoughSpace, () => Game.Quit()));
    }

    void WriteToSupport() => OpenContactEmail($"{Game.Options.Product} Save Error");

    /// <summary>
    /// Hybrid mode without an endpoint, or no config at all, gives local saves. Remote config can
    /// supply the config, but only before this choice.
    /// </summary>
    static SaveBackend ChooseBackend() => SaveFileManager.Config switch
    {
        { mode: SaveMode.Hybrid, saveEndpoint.Length: > 0 } => new HybridSaveBackend(),
        _ => new LocalBackend(LocalBackend.DefaultFolder),
    };
}
