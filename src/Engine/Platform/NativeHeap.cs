using System.Runtime.InteropServices;

namespace Kestrane.Engine.Platform;

/// <summary>
/// The memory outside the collector's heap, where all pixels lie. The GNU C library would keep what is freed there for good,
/// for each thread apart.
/// </summary>
static unsafe class NativeHeap
{
    const int MapThreshold = -3;

    static readonly delegate* unmanaged<nuint, int> trim = (delegate* unmanaged<nuint, int>)Export("malloc_trim");
    static readonly delegate* unmanaged<int, int, int> setOption = (delegate* unmanaged<int, int, int>)Export("mallopt");

    /// <summary>Lets large blocks come straight from the system, and return there when they are freed.</summary>
    public static void KeepLean()
    {
        if (setOption is not null)
            setOption(MapThreshold, 1 << 20);
    }

    /// <summary>Gives the small blocks that were freed back to the system.</summary>
    public static void GiveBack()
    {
        if (trim is not null)
            trim(0);
    }

    static nint Export(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out var address) ? address : 0;
}
