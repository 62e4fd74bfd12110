namespace Kestrane.Engine.Tests;

static class Allocations
{
    /// <summary>The bytes that some work allocates. A collection in between shifts the count, so the least of a few runs holds.</summary>
    public static long Of(Action work) =>
        Enumerable.Range(0, 5).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
}
