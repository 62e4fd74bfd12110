using System.Text.Json.Nodes;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>
/// Moves save files between memory and one player's node of the cloud database. Files and timestamps are always transferred
/// together, so neither side holds a timestamp without its content.
/// </summary>
sealed class CloudMirror(string endpoint, string userId)
{
    const string KeySaves = "saves";
    const string Meta = SaveFileManager.MetaFile;

    readonly RealtimeDatabase database = RealtimeDatabase.At(endpoint);

    public static IReadOnlyCollection<string> DeviceFiles =>
        [.. SaveFileManager.TableOfContents.Values.Where(file => file is { CacheOnly: false, IsEmpty: false }).Select(
            file => file.FileName)];

    // Levels won offline are only in the preferences.
    public static SaveMeta DeviceMeta =>
        Use(Meta, SaveMeta.Of) with { Level = Math.Max(SavedLevel, CPlayerPrefs.GetInt(KestraneProgressSave.LevelKey)) };

    static int SavedLevel => SaveFileManager.HasSaveFile(KestraneProgressSave.File)
        ? Use(KestraneProgressSave.File, file => file.Get<int>(KestraneProgressSave.LevelKey))
        : 0;

    /// <summary>Works with a save file, also while the saves are still loading.</summary>
    public static T Use<T>(string name, Func<SaveFile, T> work)
    {
        T result = default!;
        SaveFileManager.OverrideAllowOps(name, () => result = work(SaveFileManager.GetSaveFile(name)));
        return result;
    }

    public static void Change(string name, Action<SaveFile> work) =>
        SaveFileManager.OverrideAllowOps(name, () => work(SaveFileManager.GetSaveFile(name)));

    /// <summary>
    /// Replaces all files in memory by those of the cloud, for a session of this device. One that the cloud does not know is
    /// emptied.
    /// </summary>
    public static void TakeFiles(IReadOnlyDictionary<string, string> files, SaveMeta cloud, Guid sessionId)
    {
        foreach (var name in DeviceFiles.Except(cloud.Times.Keys).Union(files.Keys).ToList())
            Change(name, file => file.TakeOver(files.GetValueOrDefault(name, "{}")));
        Change(Meta, meta =>
        {
            meta.Set(SaveFileManager.KeyToc, SaveFileManager.TableOfContents.Keys.ToList());
            meta.Set(SaveMeta.KeyAgreedPlay, cloud.LastPlay);
            meta.Set(SaveMeta.KeySessionId, sessionId);
        });
        Change(KestraneProgressSave.File, KestraneProgressSave.TakeOver);
    }

    public Task<JsonNode?> GetMeta() => database.Get(GetReference(Meta));

    public Task<JsonNode?> GetAll() => database.Get(KeySaves, userId);

    /// <summary>
    /// Uploads files with "meta" and removes those that the device does not have, unless another device or support has written
    /// since the cloud was last read.
    /// </summary>
    /// <returns>Whether the upload was accepted.</returns>
    public Task<bool> Upload(IReadOnlyCollection<string> names, SaveMeta seen)
    {
        Change(Meta, meta => Prepare(meta, names, seen));
        var own = DeviceMeta;
        var files = names.Append(Meta).Union(seen.Times.Keys.Except(DeviceFiles)).ToDictionary(RTDBUtils.PatchKey, Encoded);
        return database.Update([KeySaves, userId], files, player =>
            SaveMeta.Of(player?[Meta]) is var now
                && (now.Matches(seen) || (now.SessionId, now.Override) == (own.SessionId, own.Override)));
    }

    /// <summary>Lets the next start find a cloud without saves.</summary>
    public void Clear() =>
        database.Update([KeySaves], new Dictionary<string, string?> { [userId] = null }, static _ => true);

    public void Remove(string name) =>
        database.Update(
            [KeySaves, userId], new Dictionary<string, string?> { [RTDBUtils.PatchKey(name)] = null }, static _ => true);

    string[] GetReference(string key) =>
        key.Length > 0 ? [KeySaves, userId, key] : throw new ArgumentException("Key cannot be an empty or null string!");

    // What is uploaded must count as newer than what it replaces, whatever the two devices' clocks said.
    static void Prepare(SaveFile meta, IEnumerable<string> names, SaveMeta cloud)
    {
        var wasDirty = meta.IsDirty;
        var (times, highest) = (SaveMeta.Of(meta).Times, SaveMeta.Of(meta).HighestLevel);
        foreach (var name in names.Append(Meta))
            times[name] = Math.Max(times.GetValueOrDefault(name, 1), cloud.Times.GetValueOrDefault(name) + 1);
        meta.Set(SaveFileManager.KeyLastSave, times);
        meta.Set(SaveMeta.KeyLevel, SavedLevel);
        meta.Set(SaveMeta.KeyHighestLevel, Math.Max(highest, SavedLevel));
        // An older copy of the cloud has a lower counter; with that, the next newer one would look like support's restore.
        if (cloud.Override is { } counter)
            meta.Set(SaveMeta.KeyOverrideLocalSave, Math.Max(counter, meta.Get(SaveMeta.KeyOverrideLocalSave, counter)));
        meta.IsDirty = wasDirty; // Otherwise each upload would trigger the save that starts the next one.
    }

    static string? Encoded(string name)
    {
        if (!SaveFileManager.TableOfContents.TryGetValue(name, out var file) || file is { CacheOnly: true } or { IsEmpty: true })
            return null;
        var (changedKeys, json) = RTDBUtils.SanitizeJson(file.Text, replaceKeys: true);
        foreach (var key in changedKeys)
            Log.Info($"Key {key} was not suitable for RTDB! Replacing it with a sane, reversible value.");
        return json;
    }
}
