/*
 * Collects breadcrumbs and keys in memory and writes them out only when a report is filed, by a
 * caller or by an unhandled or unobserved exception. The static methods forward to a per-game
 * State, which listens to both exception events from construction until disposal. One lock guards
 * both collections, since events can arrive on other threads.
 */
namespace Kestrane.Services;

/// <summary>Writes crash reports and their breadcrumbs to "logs/crashes.log".</summary>
public static class CrashLog
{
    const int MaxBreadcrumbs = 40;

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Adds a line to the next report. Thread-safe.</summary>
    public static void AddBreadcrumb(string line) => state.Value.AddBreadcrumb(line);

    /// <summary>Sets a custom key that every report includes.</summary>
    public static void SetKey(string key, string value) => state.Value.SetKey(key, value);

    /// <summary>Files a report with the breadcrumbs since the last one, and all keys.</summary>
    public static void Report(string message) => state.Value.Report(message);

    sealed class State : IDisposable
    {
        readonly LogFile file = new("crashes");
        /// <summary>
        /// Also the lock for the breadcrumbs. Sorting keeps the order in reports independent of the
        /// order of setting.
        /// </summary>
        readonly SortedDictionary<string, string> keys = [];
        readonly Queue<string> breadcrumbs = [];

        public State()
        {
            AppDomain.CurrentDomain.UnhandledException += ReportEnd;
            TaskScheduler.UnobservedTaskException += ReportTask;
        }

        public void SetKey(string key, string value)
        {
            lock (keys)
                keys[key] = value;
        }

        public void Dispose()
        {
            // Static events would otherwise keep this object alive and call it after its file is
            // disposed.
            AppDomain.CurrentDomain.UnhandledException -= ReportEnd;
            TaskScheduler.UnobservedTaskException -= ReportTask;
            file.Dispose();
        }

        public void AddBreadcrumb(string line)
        {
            lock (keys)
            {
                breadcrumbs.Enqueue(line);
                // The 41st line pushes out the first.
                if (breadcrumbs.Count > MaxBreadcrumbs)
                    breadcrumbs.Dequeue();
            }
        }

        void ReportEnd(object sender, UnhandledExceptionEventArgs end)
        {
            Report($"The game ended: {end.ExceptionObject}");
            file.Finish();
        }

        void ReportTask(object? sender, UnobservedTaskExceptionEventArgs task) =>
            Report($"Unobserved task exception: {task.Exception}");

        public void Report(string what)
        {
            lock (keys)
            {
                var facts = string.Join(", ", keys.Select(key => $"{key.Key}={key.Value}"));
                file.Add(string.Join(Environment.NewLine, [.. breadcrumbs, what, facts, ""]));
                // Cleared under the same lock, so a line that another thread adds meanwhile waits
                // for the next report; keys remain.
                breadcrumbs.Clear();
            }
        }
    }
}
