namespace Quillo.Engine.Tests;

public static class Allocations
{
    /// <summary>
    /// The bytes that work takes each time it is done. The runtime itself takes some now and then, as when it
    /// compiles a method anew, so the least of several rounds counts.
    /// </summary>
    public static long OfEach(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 8 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
