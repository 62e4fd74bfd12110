using System.Text;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Makes a change to preferences and save files atomic, whenever the program is killed. Their contents are first written to a
/// journal, which is deleted once the change is on disk; a start that finds a journal returns to it.
/// </summary>
/// <remarks>It blocks on the disk: use it for purchases and claims, not for every move.</remarks>
public static class SaveTransaction
{
    const double SecondsToRetry = 5;

    static readonly PerGame<State> state = new(() => new());

    static string JournalPath => Path.Combine(GameInstance.Current.Options.DataFolder, "unfinished-change.json");

    public static void Run(Action change)
    {
        if (state.Value.IsRunning || !SaveFileManager.IsLoaded || SaveFileManager.Backend is ReadOnlyBackend)
        {
            change();
            return;
        }

        Flush();
        WriteJournal();
        state.Value.IsRunning = true;
        try
        {
            PlayMark.Note();
            change();
        }
        finally
        {
            state.Value.IsRunning = false;
            Flush();
        }
    }

    /// <summary>
    /// Runs a change that writes other saves over these, also while they are loading. It must have written them when it returns.
    /// </summary>
    internal static void Replace(Action change)
    {
        WriteJournal();
        change();
        if (DirtyFiles().Any())
            WriteJournal();
        else
            DeleteJournal();
    }

    /// <summary>Writes everything and waits; false when something could not be written.</summary>
    public static bool Flush()
    {
        SaveFileManager.SaveAtOnce();
        var isWritten = Preferences.Flush() && !DirtyFiles().Any();
        if (state.Value.IsRunning || !SaveFileManager.IsLoaded || SaveFileManager.Backend is ReadOnlyBackend)
            return isWritten;

        // While one file cannot be written, the others go on changing. The journal keeps all of them as they belong together, or
        // the next start would pay again, or lose what came since.
        if (!isWritten)
            WriteJournal();
        else if (state.Value.HasJournal)
            DeleteJournal();
        return isWritten;
    }

    /// <summary>Tries again to write what could not be written, now or when it is time.</summary>
    internal static void Retry(bool now = false)
    {
        if (state.Value is not { HasJournal: true, IsRunning: false } || (!now && Time.UnscaledNow < state.Value.RetryAt))
            return;
        state.Value.RetryAt = Time.UnscaledNow + SecondsToRetry;
        Flush();
    }

    /// <summary>Returns to the journal of the last run, if it left one. It must run before the saves are loaded.</summary>
    public static void Recover() =>
        Log.Guard("[Saves]", () =>
        {
            var journal = SafeFile.Read(JournalPath, content => Json.Read<Journal>(content), out var found);
            state.Value.HasJournal = found;
            if (found && (journal is null || Restore(journal)))
                DeleteJournal();
        });

    /// <summary>The stored form of a file that <see cref="Recover"/> could not put back in its place.</summary>
    internal static byte[]? Unwritten(string name) => state.Value.Unwritten.GetValueOrDefault(name);

    static IEnumerable<SaveFile> DirtyFiles() =>
        SaveFileManager.TableOfContents.Values.Where(file => file is { IsDirty: true, CacheOnly: false });

    static void WriteJournal()
    {
        try
        {
            var saves = LocalBackend.FilesIn(LocalBackend.DefaultFolder)
                .ToDictionary(path => Path.GetFileName(path), File.ReadAllBytes);
            foreach (var file in DirtyFiles())
                saves[file.FileName] = LocalBackend.Pack(file);
            SafeFile.Write(JournalPath, Encoding.UTF8.GetBytes(Json.Write(new Journal(Preferences.Export(), saves))));
            (state.Value.HasJournal, state.Value.IsFailing) = (true, false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!state.Value.IsFailing)
                Log.Error("[Saves] The journal cannot be written", e);
            state.Value.IsFailing = true;
        }
    }

    static void DeleteJournal() =>
        Log.Guard("[Saves]", () =>
        {
            SafeFile.Delete(JournalPath);
            state.Value.HasJournal = false;
            state.Value.Unwritten.Clear();
        });

    static bool Restore(Journal journal)
    {
        Log.Warning("[Saves] The last run ended in the middle of a change; the saves return to its journal.");
        var folder = LocalBackend.DefaultFolder;
        foreach (var path in LocalBackend.FilesIn(folder).Where(path => !journal.Saves.ContainsKey(Path.GetFileName(path))))
            SafeFile.Delete(path);
        foreach (var (name, content) in journal.Saves)
        {
            if (!Log.Guard("[Saves]", () => SafeFile.Write(Path.Combine(folder, Path.GetFileName(name)), content)))
                state.Value.Unwritten[name] = content;
        }

        Preferences.Import(journal.Preferences);
        return Preferences.Flush() && state.Value.Unwritten.Count == 0;
    }

    sealed record Journal(string Preferences, Dictionary<string, byte[]> Saves);

    sealed class State
    {
        public bool IsRunning { get; set; }

        /// <summary>Whether there is a journal outside a change, because something could not be written.</summary>
        public bool HasJournal { get; set; }

        public bool IsFailing { get; set; }

        public double RetryAt { get; set; }

        public Dictionary<string, byte[]> Unwritten { get; } = [];
    }
}
