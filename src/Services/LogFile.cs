namespace Kestrane.Services;

/// <summary>A rotating text file in the data folder's "logs"; the previous file is kept.</summary>
sealed class LogFile(string name) : IDisposable
{
    const int MaxBytes = 1 << 20;

    readonly Lock gate = new();
    readonly string path = Path.Combine(GameInstance.Current.Options.DataFolder, "logs", name + ".log");
    List<Func<string>> waiting = [];
    Task writing = Task.CompletedTask;
    bool isClosed;

    /// <summary>Appends a line. Thread-safe; lines after the game's end are dropped.</summary>
    public void Add(string text) => Add(() => text);

    /// <summary>The same for a line that is expensive to format, which is then done in the background.</summary>
    public void Add(Func<string> text)
    {
        lock (gate)
        {
            if (isClosed)
                return;
            waiting.Add(text);
            if (waiting.Count == 1) // Waking a thread is the costly part; lines that arrive meanwhile are batched.
                writing = writing.ContinueWith(_ => Write(TakeWaiting()), TaskScheduler.Default);
        }
    }

    /// <summary>Waits until everything is on the disk.</summary>
    public void Finish() => writing.Wait();

    public void Dispose()
    {
        lock (gate)
            isClosed = true;
        Finish();
    }

    string TakeWaiting()
    {
        List<Func<string>> taken;
        lock (gate)
            (taken, waiting) = (waiting, []);
        return string.Join(Environment.NewLine, taken.Select(text => text()));
    }

    // Logging a failure here would only cause the next one.
    void Write(string text)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (File.Exists(path) && new FileInfo(path).Length > MaxBytes)
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, text + Environment.NewLine);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
        }
    }
}
