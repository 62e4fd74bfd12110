namespace Kestrane.Engine.Tests;

static class Allocations
{
    /// <summary>
    /// The bytes that an action allocates. A garbage collection skews the count, so this is the minimum of a few runs.
    /// </summary>
    public static long Of(Action work) =>
        Enumerable.Range(0, 5).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
}
