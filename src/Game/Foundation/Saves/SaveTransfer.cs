/*
 * Drives loading and saving through one back end at a time. Use connects a back end and sets
 * Status to NotLoaded; the next Step starts the load, and the back end's events lead to FinishLoad
 * or FailLoad. After that, Step saves when asked by Request or when changes have waited too long,
 * while SaveAtOnce saves and waits. Both go through InternalSave, which starts a save only if the
 * files are loaded, some are dirty and no other save is running.
 */
using Kestrane.Services.Attribution;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>Moves the player's data between memory and a back end: all of it at the start, then what has changed.</summary>
sealed class SaveTransfer(SaveFileManager manager)
{
    const double MaxUnsavedSeconds = 1.5;
    const double SecondsToRetry = 5;

    SaveBackend? backend;
    bool isRequested;
    bool isSaving;
    /// <summary>
    /// Whether the last completed save failed. It lengthens the wait in IsOverdue and keeps
    /// FailSave from reporting a row of failures again and again.
    /// </summary>
    bool isFailing;
    /// <summary>
    /// When IsOverdue first saw the waiting changes, in unscaled time; null while no wait is being
    /// timed.
    /// </summary>
    double? dirtySince;

    /// <summary>The time that changes are stamped with, in ticks.</summary>
    public static long Now => (NetworkInfo.HasTime ? GameTime.UtcNow : Time.UtcNow).Ticks;

    public LoadStatus Status { get; private set; } = LoadStatus.NotInitialized;

    public void Use(SaveBackend other)
    {
        // The handlers go before Finish, so that what the old back end still completes cannot
        // alter the state kept for the new one. That is why isSaving is cleared by hand
        // afterwards.
        backend?.OnLoadSuccess.Remove(FinishLoad);
        backend?.OnLoadFail.Remove(FailLoad);
        backend?.OnSaveSuccess.Remove(FinishSave);
        backend?.OnSaveFail.Remove(FailSave);
        backend?.Finish();
        (backend, isSaving) = (other, false);
        Status = LoadStatus.NotLoaded;
        Task.Run(WarmUp);
        other.OnLoadSuccess.Add(FinishLoad, manager);
        other.OnLoadFail.Add(FailLoad, manager);
        other.OnSaveSuccess.Add(FinishSave, manager);
        other.OnSaveFail.Add(FailSave, manager);
    }

    /// <summary>Saves in the next step, unless a save is running then.</summary>
    public void Request() => isRequested = true;

    /// <summary>Does the pending work; called once per frame.</summary>
    public void Step()
    {
        if (backend is null)
            return;
        if (Status == LoadStatus.NotLoaded && !isSaving)
        {
            // Set before the call, so that a back end that answers within Load does not have its
            // result overwritten.
            Status = LoadStatus.Loading;
            backend.Load();
        }
        if (isRequested || IsOverdue())
            InternalSave();
    }

    /// <summary>Saves and waits for it.</summary>
    public void SaveAtOnce()
    {
        // A running save may have begun before the latest changes, and InternalSave refuses while
        // it lasts. It is finished first, then whatever is still dirty gets a save of its own.
        if (isSaving)
            backend!.Finish();
        if (Status == LoadStatus.Loaded && HasDirtyFiles() && InternalSave())
            backend!.Finish();
    }

    static bool HasDirtyFiles()
    {
        foreach (var (_, file) in SaveFileManager.TableOfContents)
        {
            if (file is { IsDirty: true, CacheOnly: false })
                return true;
        }
        return false;
    }

    // A player who is never idle still loses only a moment in a crash.
    bool IsOverdue()
    {
        if (Status != LoadStatus.Loaded || isSaving || !HasDirtyFiles())
        {
            dirtySince = null;
            return false;
        }
        // Later changes do not move the start: changes first seen at 10 s are due at 11.5 s, or at
        // 15 s after a failed save.
        dirtySince ??= Time.UnscaledNow;
        return Time.UnscaledNow - dirtySince >= (isFailing ? SecondsToRetry : MaxUnsavedSeconds);
    }

    bool InternalSave()
    {
        // Cleared even if the save is then refused; files that stay dirty are picked up by
        // IsOverdue.
        isRequested = false;
        if (isSaving)
            Log.Warning("Not saving because a save operation is already in progress!");
        else if (Status != LoadStatus.Loaded)
            Log.Warning($"Not saving because loadStatus is: {Status}");
        else if (!HasDirtyFiles())
            Log.Info("Not saving because no files are dirty.");
        else
        {
            dirtySince = null;
            // The stamps are stored in the meta file, so they must be in place before the back end
            // saves.
            StampFiles();
            isSaving = true;
            backend!.Save();
            return true;
        }
        return false;
    }

    // The first save of a run would stall its frame, so its code is warmed up in the background.
    static void WarmUp()
    {
        var file = new SaveFile("") { CacheOnly = true };
        // The dictionary and the version are what StampFiles stores, so the same generic code runs
        // here first.
        file.Set("", file.Get<Dictionary<string, long>>("") ?? new() { [""] = 0 });
        file.Set(" ", GameInstance.Current.Options.Version);
        _ = (file.Get<Dictionary<string, long>>(""), file.Content);
    }

    static void StampFiles()
    {
        // A timestamp that went backwards would let older files in the cloud win.
        var now = Now;
        var meta = SaveFileManager.GetSaveFile(SaveFileManager.MetaFile);
        var lastSave = meta.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave) ?? [];
        foreach (var file in SaveFileManager.TableOfContents.Values.Where(file => file.IsDirty).ToList())
        {
            file.PackSubfiles();
            // With a last stamp of 1000 and a clock at 900 the file gets 1001; with a clock at
            // 2000 it gets 2000. A dirty file that is not marked as changed keeps the stamp it
            // has.
            if (file.IsChanged || !lastSave.ContainsKey(file.FileName))
                lastSave[file.FileName] = Math.Max(now, lastSave.GetValueOrDefault(file.FileName) + 1);
            file.IsChanged = false;
        }
        meta.Set(SaveFileManager.KeyLastSave, lastSave);
        meta.Set(SaveFileManager.KeyLastSaveVersion, GameInstance.Current.Options.Version);
    }

    void FinishLoad()
    {
        Status = LoadStatus.Loaded;
        SaveFileManager.FinishLoad();
    }

    void FailLoad(LoadFailureReason reason, string details)
    {
        // NoSave counts as loaded, because there is nothing to read and saving requires Loaded.
        // Other reasons block saving, and Step does not try again, as it loads only from
        // NotLoaded.
        Status = reason == LoadFailureReason.NoSave ? LoadStatus.Loaded : LoadStatus.LoadFailed;
        if (Status == LoadStatus.LoadFailed)
            Report("Load", reason, details);
    }

    void FinishSave()
    {
        (isSaving, isFailing) = (false, false);
        SaveFileManager.OnDataSaved.Raise();
    }

    void FailSave(SaveFailureReason reason, string details)
    {
        // Read before isFailing is overwritten: OnSaveFailed is raised for each failure, but only
        // the first in a row is logged or reported.
        var isKnown = isFailing;
        (isSaving, isFailing) = (false, true);
        SaveFileManager.OnSaveFailed.Raise();
        if (isKnown)
            return;
        if (reason == SaveFailureReason.DiskFull)
            Log.Warning("Save failed because disk is full!");
        else
            Report("Save", reason, details);
    }

    static void Report(string what, Enum reason, string details)
    {
        Log.Error($"{what} failed - {reason} - {details}");
        // The alert needs the id, so it is sent only if that lookup succeeds; the log entry is
        // written regardless.
        AttributionService.GetAdid().ThenOnMain(id =>
        {
            if (id.IsCompletedSuccessfully)
            {
                QVNetworkUtils.YeetMessageToAlertsChannel(
                    $"User failed to {what.ToUpperInvariant()} just now, reason: {reason}\n{details}\n"
                    + $"KCID:{id.Result}\nUID:{SaveFileManager.UserId}");
            }
        });
    }
}
