using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Kestrane.Testing;

/// <summary>
/// The CPU time of the calling thread, which other programs hardly affect. Where the system does not report it, wall time is
/// used.
/// </summary>
public static class ThreadTime
{
    const int ClockOfThread = 3;

    /// <summary>Counted from any moment; only differences mean something.</summary>
    public static double Milliseconds =>
        OperatingSystem.IsLinux() && GetTime(ClockOfThread, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out TimeSpec time);

    readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
