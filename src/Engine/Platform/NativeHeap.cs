using System.Runtime.InteropServices;

namespace Kestrane.Engine.Platform;

/// <summary>The memory outside the collector's heap, where all pixels lie.</summary>
static unsafe class NativeHeap
{
    static readonly delegate* unmanaged<nuint, int> trim =
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var address)
            ? (delegate* unmanaged<nuint, int>)address
            : null;

    /// <summary>Gives what was freed back to the system; the GNU C library would keep it for good.</summary>
    public static void GiveBack()
    {
        if (trim is not null)
            trim(0);
    }
}
