using System.Runtime.InteropServices;

namespace Kestrane.MonthOfPlay;

/// <summary>How much memory the process holds on to: objects, pictures and all.</summary>
static class Footprint
{
    // Pictures of screens that were left are kept for some seconds.
    const int SecondsAtRest = 12;

    public static long Measure(Stage stage)
    {
        for (var second = 0; second < SecondsAtRest; second++)
            stage.Seconds(1).Draw().Dispose();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux())
            _ = ReturnFreePages(0);
        return Environment.WorkingSet;
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int ReturnFreePages(nuint keep);
}
