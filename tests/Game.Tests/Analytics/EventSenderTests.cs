/*
 * Follows analytics events from the game to the table of the test server, and checks what is kept,
 * dropped or counted once on the way. Some tests run a whole device with an EventSender, others
 * send batches straight through a ServerCaller. What arrived is read from the server's database
 * file and not from its answers. The kept reports live in a field of the test, so they outlast a
 * device that is disposed of.
 */
using Microsoft.Data.Sqlite;
using Quillo.Game.Analytics;
using Quillo.Game.Start.Reports;
using Quillo.Game.Tests.Net;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Analytics;

public sealed class EventSenderTests : ServerTest
{
    /// <summary>
    /// Shared by the devices of one test, which is how the second device finds what the first could
    /// not send.
    /// </summary>
    private readonly KeptReports _disk = new();

    [Fact]
    public void What_is_reported_without_a_server_arrives_after_a_restart()
    {
        Server.Faults.IsOffline = true;
        using (var device = StartWithDisk())
        {
            // The result is not needed; asking for the sender brings it into being before the
            // first event is reported.
            device.Get<EventSender>();
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SHOP_OPEN, "lobby");
            // The text given here must not reach the server: the event arrives with
            // Parameters.Count 0.
            device.Get<BIManager>().SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_FIREBASE_ID_UPDATED, "secret address");
            device.Run(100);
            Assert.True(device.Get<EventSender>().UnsentCount >= 2);
            // Hands the unsent events to _disk before the device goes; without it the next device
            // would have nothing to send.
            device.Get<BIManager>().LocalBackupImmediately();
        }

        Server.Faults.IsOffline = false;
        var next = StartWithDisk();
        var sender = next.Get<EventSender>();
        next.Until(() => sender.UnsentCount == 0);
        var arrived = ReadArrived();
        Assert.Single(arrived, happened =>
            happened.Quillo5?.GameEvent is { GameEventType: 250, Data1: "lobby" } && happened.Quillo5.Common.Platform.Length > 0);
        Assert.Single(arrived, happened => happened.Common?.GameEvent is { Type: 18, Parameters.Count: 0 });
    }

    [Fact]
    public async Task A_batch_that_comes_twice_counts_once()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        var batch = new CSendEvents { BiEvents = { new BiEvent { EventId = "a-1" }, new BiEvent { EventId = "a-2" } } };
        Assert.Equal(ErrorCode.Success, (await caller.Call<SSendEvents>(batch)).Code);
        // The batch now repeats a-1 and a-2 and adds a-3. Events are told apart by EventId, so
        // three rows remain and not five, and the repeat is still answered with Success.
        batch.BiEvents.Add(new BiEvent { EventId = "a-3" });
        Assert.Equal(ErrorCode.Success, (await caller.Call<SSendEvents>(batch)).Code);
        Assert.Equal(["a-1", "a-2", "a-3"], ReadArrived().Select(happened => happened.EventId));
    }

    /// <summary>Whoever sends them needs no account.</summary>
    [Fact]
    public async Task What_is_too_long_goes_by_and_no_number_of_reports_fills_the_disk()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        var number = 0;
        // Three batches of 490 events with 30,000 letters make about 44 million bytes, more than
        // the upper bound of 33 << 20 (34,603,008) checked below, so part of them has to go.
        for (var batch = 0; batch < 3; batch++)
            await Send([.. Enumerable.Range(0, 490).Select(_ => Make(30_000))]);
        await Send([Make(100_000), Make(10)]);
        var arrived = ReadArrived();
        Assert.InRange(arrived.Sum(static happened => happened.CalculateSize()), 10 << 20, 33 << 20);
        // The numbers run to 1472. Event 1471, with 100,000 letters, is left out, so the last two
        // rows are 1470 and 1472; the newest events are thus kept although older ones had to make
        // room.
        Assert.Equal([$"{number - 2}", $"{number}"], arrived[^2..].Select(static happened => happened.EventId));

        BiEvent Make(int letters) => new() { EventId = $"{++number}", SessionId = new string('x', letters) };

        async Task Send(BiEvent[] events) =>
            Assert.Equal(ErrorCode.Success, (await caller.Call<SSendEvents>(new CSendEvents { BiEvents = { events } })).Code);
    }

    [Fact]
    public void A_mistake_in_every_frame_is_reported_a_few_times()
    {
        var device = StartWithDisk();
        var sender = device.Get<EventSender>();
        for (var i = 0; i < 100; i++)
            Manager<BIManager>.Instance.SendException(new InvalidOperationException("again", new IOException("cause")));
        // The device does not run between the reports, so this counts what was accepted: 11 for a
        // hundred equal mistakes.
        Assert.Equal(11, sender.UnsentCount);
    }

    /// <summary>
    /// Sets the record before the test asks for the EventSender, so that the sender works with
    /// _disk.
    /// </summary>
    private TestDevice StartWithDisk()
    {
        var device = StartGame();
        device.Stage.Services.Set<IEventRecord>(_disk);
        return device;
    }

    private List<BiEvent> ReadArrived()
    {
        // Opened for reading only, as the file belongs to the server, and without pooling, so that
        // disposing the connection lets go of the file.
        using var data = new SqliteConnection($"Data Source={DatabaseFile};Mode=ReadOnly;Pooling=False");
        data.Open();
        using var command = data.CreateCommand();
        // The order of rowid is the order of arrival, on which the comparisons of event ids rely.
        command.CommandText = "SELECT body FROM events ORDER BY rowid";
        using var rows = command.ExecuteReader();
        var found = new List<BiEvent>();
        while (rows.Read())
            found.Add(BiEvent.Parser.ParseFrom((byte[])rows[0]));
        return found;
    }
}
