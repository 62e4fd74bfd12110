using System.Runtime.InteropServices;

namespace Kestrane.Engine.Platform;

/// <summary>
/// The unmanaged heap, where all pixels live. By default glibc never returns freed memory to the system, and keeps an arena per
/// thread.
/// </summary>
static unsafe class NativeHeap
{
    const int MapThreshold = -3;

    static readonly delegate* unmanaged<nuint, int> trim = (delegate* unmanaged<nuint, int>)Export("malloc_trim");
    static readonly delegate* unmanaged<int, int, int> setOption = (delegate* unmanaged<int, int, int>)Export("mallopt");

    /// <summary>Makes large blocks be mapped directly, so that freeing them returns them to the system.</summary>
    public static void LowerMmapThreshold()
    {
        if (setOption is not null)
            setOption(MapThreshold, 1 << 20);
    }

    /// <summary>Returns freed small blocks to the system.</summary>
    public static void Trim()
    {
        if (trim is not null)
            trim(0);
    }

    static nint Export(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out var address)
            ? address
            : 0;
}
