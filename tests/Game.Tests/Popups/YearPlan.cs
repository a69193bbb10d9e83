/*
 * Asks a real LocalServer for its events, packs and sales on 365 evenings in a row and keeps the
 * answers as a list of YearPlan. The server reads its time from a local variable that the loop
 * moves on by a day, so the year passes without waiting.
 */
using Quillo.Game.Tests.Net;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Popups;

/// <summary>What the game server tells on one evening.</summary>
internal sealed record YearPlan(DateTimeOffset Now, SGetResActivities Events, SGetNewResBundles Packs, SGetShopConfig Sales)
{
    private const string Secret = "0123456789abcdef";
    private const int Days = 365;

    private static readonly DateTimeOffset Start = new(2026, 5, 1, 19, 30, 0, TimeSpan.Zero);
    /// <summary>
    /// Lazy and shared, so the server is asked once however many tests read Evenings. Task.Run
    /// keeps the work off the caller's synchronization context, since Evenings blocks until it is
    /// done.
    /// </summary>
    private static readonly Lazy<Task<IReadOnlyList<YearPlan>>> Asked = new(static () => Task.Run(Ask));

    /// <summary>The evenings of a year.</summary>
    public static IReadOnlyList<YearPlan> Evenings => Asked.Value.GetAwaiter().GetResult();

    private static async Task<IReadOnlyList<YearPlan>> Ask()
    {
        var folder = Directory.CreateTempSubdirectory("year");
        var now = Start;
        var evenings = new List<YearPlan>();
        // The block ends before the folder is deleted, because the server keeps its database in
        // there.
        await using (var server = new LocalServer(files: null, new ApiSetup(Path.Combine(folder.FullName, "game.db"), static () => Secret, () => now)))
        {
            await server.StartAsync();
            using var caller = new ServerCaller(Secret) { Address = server.Address };
            for (var day = 0; day < Days; day++)
            {
                now = Start.AddDays(day);
                await caller.Login("device");
                evenings.Add(new YearPlan(
                    now,
                    (await caller.Call<SGetResActivities>(new CGetResActivities())).Answer,
                    (await caller.Call<SGetNewResBundles>(new CGetNewResBundles())).Answer,
                    (await caller.Call<SGetShopConfig>(new CGetShopConfig())).Answer));
            }
        }

        folder.Delete(recursive: true);
        return evenings;
    }
}
