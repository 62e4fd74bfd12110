using System.Text.Json;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Storage;

/// <summary>
/// Small values under string keys, available from the first frame. Changes are written automatically within a second, and when
/// the window is minimised or the game ends.
/// </summary>
/// <remarks>A key holds one value of one type; reading it as another type gives the default.</remarks>
public static class Preferences
{
    const double SecondsToWrite = 1;
    const double SecondsToRetry = 5;

    /// <summary>Raised after each failed write, which is retried a little later.</summary>
    public static readonly Signal OnWriteFailed = new();

    static readonly PerGame<Store> store = new(() => new());

    /// <summary>Reads an integer.</summary>
    public static int GetInt(string key, int otherwise = 0) => store.Value.Content.Numbers.GetValueOrDefault(key, otherwise);

    /// <summary>Reads a float.</summary>
    public static float GetFloat(string key, float otherwise = 0) =>
        store.Value.Content.Fractions.GetValueOrDefault(key, otherwise);

    /// <summary>Reads a string.</summary>
    public static string GetString(string key, string otherwise = "") =>
        store.Value.Content.Texts.GetValueOrDefault(key, otherwise);

    /// <summary>Reads a string from the backup, for a caller that finds the current one damaged.</summary>
    public static string GetBackupString(string key) => store.Value.ReadBackup()?.Texts.GetValueOrDefault(key) ?? "";

    /// <summary>Stores an integer.</summary>
    public static void SetInt(string key, int value) => store.Value.Set(store.Value.Content.Numbers, key, value);

    /// <summary>Stores a float.</summary>
    public static void SetFloat(string key, float value) => store.Value.Set(store.Value.Content.Fractions, key, value);

    /// <summary>Stores a string.</summary>
    public static void SetString(string key, string value) => store.Value.Set(store.Value.Content.Texts, key, value);

    /// <summary>Whether a key holds a value of any type.</summary>
    public static bool Has(string key) => store.Value.Content.Has(key);

    /// <summary>Deletes a key.</summary>
    public static void Delete(string key)
    {
        if (store.Value.Content.Remove(key))
            store.Value.MarkChanged();
    }

    /// <summary>Deletes all keys.</summary>
    public static void DeleteAll()
    {
        store.Value.Content = new();
        store.Value.MarkChanged();
    }

    /// <summary>Starts writing changes in the background; the task ends when that is done, or has failed.</summary>
    public static Task Save() => store.Value.Save();

    /// <summary>Writes changes now and waits until they are on the disk; false when they could not be written.</summary>
    public static bool Flush() => store.Value.Flush();

    /// <summary>All values as one text, for <see cref="Import"/>.</summary>
    public static string Export() => Json.Write(store.Value.Content);

    /// <summary>Replaces all values with those of an <see cref="Export"/>.</summary>
    public static void Import(string text)
    {
        store.Value.Content = Json.Read<Values>(text) ?? new();
        store.Value.MarkChanged();
    }

    sealed record Values
    {
        public Dictionary<string, int> Numbers { get; init; } = [];

        public Dictionary<string, float> Fractions { get; init; } = [];

        public Dictionary<string, string> Texts { get; init; } = [];

        public bool Has(string key) => Numbers.ContainsKey(key) || Fractions.ContainsKey(key) || Texts.ContainsKey(key);

        public bool Remove(string key) => Numbers.Remove(key) | Fractions.Remove(key) | Texts.Remove(key);
    }

    sealed class Store : IDisposable
    {
        readonly string path = Path.Combine(GameInstance.Current.Options.DataFolder, "preferences.json");
        Task writing = Task.CompletedTask;
        double? changedAt;
        volatile bool isFailing;

        public Store()
        {
            var stored = SafeFile.Read(path, Parse, out var found);
            if (found && stored is null)
                Log.Guard("[Preferences]", () => SafeFile.SetAside(path));
            Content = stored ?? new();
            Frames.OnEnd.Add(WriteWhenDue);
        }

        public Values Content { get; set; }

        public void Set<T>(Dictionary<string, T> kind, string key, T value)
        {
            if (kind.TryGetValue(key, out var known) && EqualityComparer<T>.Default.Equals(known, value))
                return;
            Content.Remove(key);
            kind[key] = value;
            MarkChanged();
        }

        public void MarkChanged() => changedAt ??= Time.UnscaledNow;

        public Task Save()
        {
            if (changedAt is not null || isFailing)
                Write();
            return writing;
        }

        public bool Flush()
        {
            Save().Wait();
            return !isFailing;
        }

        public Values? ReadBackup() => SafeFile.ReadBackup(path, Parse);

        public void Dispose() => Flush();

        static Values Parse(byte[] file) => Json.Read<Values>(JsonCheck.Verify(file)) ?? throw new JsonException("Empty");

        void WriteWhenDue()
        {
            if (isFailing)
                MarkChanged();
            if (changedAt is { } since && Time.UnscaledNow - since >= (isFailing ? SecondsToRetry : SecondsToWrite))
                Write();
        }

        // The values are serialised here, where nothing can change them meanwhile, and written on a background thread.
        void Write()
        {
            changedAt = null;
            var content = JsonSerializer.SerializeToUtf8Bytes(Content, Json.Options);
            writing = writing.ContinueWith(_ => Write(content), TaskScheduler.Default);
        }

        void Write(byte[] content)
        {
            try
            {
                SafeFile.Write(path, JsonCheck.Append(content));
                isFailing = false;
            }
            catch (Exception e)
            {
                if (!isFailing)
                    Log.Error("[Preferences] Writing failed", e);
                MainThread.Post(OnWriteFailed.Raise);
                isFailing = true;
            }
        }
    }
}
