/*
 * Starts a real server process over a folder, uploads saves to it without pause, kills it at a
 * random moment and starts another over the same folder. Four players do this side by side, each
 * with a folder, a process and a seeded Random of its own. PlayOn carries the last confirmed and
 * the last sent version from one process to the next, and Find checks after every start that the
 * stored save is one of these two and is whole.
 */
using System.Net.Sockets;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class KilledServerTests
{
    private const int Players = 4;
    private const int EndsPerPlayer = 5;

    [Fact]
    public async Task A_server_that_is_killed_keeps_the_old_save_or_has_the_new_one() =>
        await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Task.Run(() => PlayOn(new Random(player)))));

    private static async Task PlayOn(Random random)
    {
        var folder = Directory.CreateTempSubdirectory("killed-server").FullName;
        using var caller = new ServerCaller(KilledServer.Secret);
        // At the kill, sent is at most one ahead. With 7 confirmed and 8 on its way, the next
        // server may hold 7 or 8.
        var (confirmed, sent) = (0ul, 0ul);
        for (var end = 0; end < EndsPerPlayer; end++)
        {
            using var server = KilledServer.Start(folder);
            caller.Address = (await server.StandardOutput.ReadLineAsync())!;
            // Only the first server sees a login. Later ones must accept the same session from the
            // folder.
            if (end == 0)
            {
                await caller.Login("device");
                await caller.Call<SCreateProfile>(new CCreateProfile { Profile = SaveOf(confirmed = sent = 1) });
            }

            // An upload may have been stored though its answer was lost, so OldVersion has to
            // start from what is there.
            confirmed = await Find(caller, confirmed, sent);
            var killing = Task.Run(async () =>
            {
                await Task.Delay(random.Next(40));
                server.Kill();
            });
            try
            {
                while (true)
                {
                    sent = confirmed + 1;
                    var (code, _) = await caller.Call<SUpdateProfile>(new CUpdateProfile { OldVersion = confirmed, Profile = SaveOf(sent) });
                    // A failed assertion isn't caught below, so a refusal ends the test, while a
                    // broken connection ends only the round.
                    Assert.Equal(ErrorCode.Success, code);
                    confirmed = sent;
                }
            }
            catch (Exception failure) when (failure is HttpRequestException or SocketException)
            {
                // The process must be gone before the next one opens the same folder.
                await killing;
                await server.WaitForExitAsync();
            }
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The version that is there: the last that was confirmed, or the one that was on its way.</summary>
    private static async Task<ulong> Find(ServerCaller caller, ulong confirmed, ulong sent)
    {
        var (_, answer) = await caller.Call<SGetProfile>(new CGetProfile { OldVersion = confirmed });
        Assert.InRange(answer.Profile.Version, confirmed, sent);
        Assert.Equal(SaveOf(answer.Profile.Version), answer.Profile);
        return answer.Profile.Version;
    }

    /// <summary>As long as that of a player who has seen everything.</summary>
    private static Profile SaveOf(ulong version) => new() { Version = version, Json = $$"""{"played": "{{new string((char)('a' + version % 26), 100_000)}}"}""" };
}
