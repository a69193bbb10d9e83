using System.Runtime.CompilerServices;

namespace Quillo.Game.Tests;

/// <summary>
/// Tests hold threads of the pool while they wait. With many at once, the background work that others wait for would
/// get its thread only after seconds.
/// </summary>
internal static class TestThreads
{
    private const int Enough = 64;

    [ModuleInitializer]
    internal static void Make() => ThreadPool.SetMinThreads(Enough, Enough);
}
