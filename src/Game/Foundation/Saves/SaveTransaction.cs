using System.Text;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Makes a change to preferences and save files atomic, whenever the program is killed. The old contents are first written to a
/// journal, which is deleted once the change is on disk; a start that finds a journal rolls back.
/// </summary>
/// <remarks>It blocks on the disk: use it for purchases and claims, not for every move.</remarks>
public static class SaveTransaction
{
    static readonly PerGame<bool> isRunning = new(() => false);

    static string JournalPath => Path.Combine(GameInstance.Current.Options.DataFolder, "unfinished-change.json");

    public static void Run(Action change)
    {
        if (isRunning.Value || !SaveFileManager.IsLoaded)
        {
            change();
            return;
        }

        isRunning.Value = true;
        Flush();
        Log.Guard("[Saves]", WriteJournal);
        try
        {
            change();
        }
        finally
        {
            isRunning.Value = false;
            Flush();
            Log.Guard("[Saves]", () => SafeFile.Delete(JournalPath));
        }
    }

    /// <summary>Writes everything and waits; false when a save file could not be written.</summary>
    public static bool Flush()
    {
        SaveFileManager.SaveAtOnce();
        Preferences.Flush();
        return !SaveFileManager.TableOfContents.Values.Any(file => file is { IsDirty: true, CacheOnly: false });
    }

    /// <summary>Rolls back a change that the last run did not finish. It must run before the saves are loaded.</summary>
    public static void Recover() =>
        Log.Guard("[Saves]", () =>
        {
            if (SafeFile.Read(JournalPath, content => Json.Read<Journal>(content)!, out var found) is { } journal)
                Restore(journal);
            if (found)
                SafeFile.Delete(JournalPath);
        });

    static void WriteJournal()
    {
        var saves = SaveFiles().ToDictionary(path => Path.GetFileName(path), File.ReadAllBytes);
        SafeFile.Write(JournalPath, Encoding.UTF8.GetBytes(Json.Write(new Journal(Preferences.Export(), saves))));
    }

    static void Restore(Journal journal)
    {
        Log.Warning("[Saves] The last run ended in the middle of a change, which is undone.");
        foreach (var path in SaveFiles().Where(path => !journal.Saves.ContainsKey(Path.GetFileName(path))))
            SafeFile.Delete(path);
        foreach (var (name, content) in journal.Saves)
            SafeFile.Write(Path.Combine(LocalBackend.DefaultFolder, Path.GetFileName(name)), content);

        Preferences.Import(journal.Preferences);
        Preferences.Flush();
    }

    static string[] SaveFiles() =>
        Directory.Exists(LocalBackend.DefaultFolder)
            ? [.. Directory.GetFiles(LocalBackend.DefaultFolder).Where(SafeFile.IsCurrent)]
            : [];

    sealed record Journal(string Preferences, Dictionary<string, byte[]> Saves);
}
