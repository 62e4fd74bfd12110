/*
 * Gives each PerGame its own process-wide slot number.
 */
namespace Kestrane.Engine.Core;

static class PerGameSlots
{
    static int taken;

    /// <summary>
    /// Atomic across threads; the first call returns 0.
    /// </summary>
    public static int Take() => Interlocked.Increment(ref taken) - 1;
}
