/*
 * Checks the life of a save in StorageManager: when changes are written and uploaded, how version
 * numbers settle a dispute with the server, and what becomes of saves that are broken, put away,
 * replaced or begun anew. The tests change records through a TestSave, let time pass with Run, and
 * then read the result through a second manager over the same store or file, so that only what was
 * really written counts. Tests that need files share one temporary folder, which Dispose removes;
 * the others keep their preferences in memory.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Exchange;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class StorageManagerTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly string _folder = Directory.CreateTempSubdirectory("save").FullName;

    private string FileName => Path.Combine(_folder, "preferences.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Changes_are_saved_within_a_second_and_their_count_with_them()
    {
        var store = new PreferenceStore();
        var save = new TestSave(store);
        Run(save, 10);
        Assert.False(store.HasKey("StorageData"));

        save.Cook.LastAddEnergyTime = 5;
        // Ten idle seconds have passed since the start, so the first change need not wait and one
        // frame is enough. The next one comes right after a save and has to wait out its second:
        // not yet written after 0.9 seconds, written after 1.1.
        Run(save, Frame);
        Assert.Equal((5, 1ul), Stored(store));

        save.Cook.LastAddEnergyTime = 6;
        Run(save, 0.9f);
        Assert.Equal((5, 1ul), Stored(store));
        Run(save, 0.2f);
        Assert.Equal((6, 2ul), Stored(store));

        // Two fields change before one save, and the version goes from 2 to 4: it counts changes,
        // not saves.
        save.Cook.LastAddEnergyTime = 7;
        save.Cook.StarCount++;
        Run(save, Frame);
        Assert.Equal((7, 4ul), Stored(store));
    }

    [Fact]
    public void Uploads_wait_for_their_time_and_for_the_server()
    {
        var server = new FakeExchange();
        var save = new TestSave { Manager = { Exchange = server } };

        save.Cook.LastAddEnergyTime = 5;
        Run(save, 40);
        Assert.Equal(0, server.Uploads);
        server.CanUpload = true;
        // The 40 seconds waited in vain are not lost: the upload starts in the first frame in
        // which the server allows it. From here the next try takes about 30 seconds, hence none
        // after 29 and one after 31.
        Run(save, Frame);
        Assert.Equal(1, server.Uploads);

        // Not confirmed, so it is tried again; confirmed, it is done.
        Run(save, 29);
        Assert.Equal(1, server.Uploads);
        Run(save, 2);
        Assert.Equal(2, server.Uploads);
        save.Manager.Versions = save.Manager.Versions.UploadConfirmed(save.Version);
        Run(save, 40);
        Assert.Equal(2, server.Uploads);

        // More than the waiting time has passed since the last upload, so a new change goes out in
        // the very next frame.
        save.Common.Extensions["a"] = "b";
        Run(save, Frame);
        Assert.Equal(3, server.Uploads);
    }

    /// <summary>
    /// The server's number is compared with the last confirmed upload (ack) and the oldest
    /// unconfirmed one (syn). Server 10 equals ack 10, so nothing arrived and the numbers stay;
    /// server 12 equals syn 12, so the upload did arrive and ack moves up to 12. Server 11 lies
    /// between 10 and 12 and matches neither, so the result is null and the choice stays open.
    /// </summary>
    [Theory]
    [InlineData(12, 10, 10, 10, 12, 10, 10)] // the upload never got there
    [InlineData(14, 10, 12, 12, 14, 12, 12)] // its answer got lost
    [InlineData(14, 10, 12, 11, null, null, null)] // somebody has played elsewhere
    [InlineData(0, 0, 0, 500, null, null, null)] // a new installation, or a save that could not be read
    public void ALostMessageNeedsNoDecisionOfThePlayer(
        int local, int ack, int syn, int server, int? newLocal, int? newAck, int? newSyn)
    {
        var settled = new SaveVersions((ulong)local, (ulong)ack, (ulong)syn).Settled((ulong)server);

        SaveVersions? expected = newLocal is null ? null : new((ulong)newLocal, (ulong)newAck!, (ulong)newSyn!);
        Assert.Equal(expected, settled);
    }

    [Fact]
    public void The_oldest_unconfirmed_upload_is_remembered()
    {
        var versions = new SaveVersions(12, 10, 10).UploadStarted();
        Assert.Equal(12ul, versions.RemoteVersionSYN);
        // The upload of 12 is still unconfirmed, so starting another at 15 leaves SYN at 12. In
        // the next line the late confirmation of 11 does not pull ACK back from 12.
        Assert.Equal(12ul, (versions with { LocalVersion = 15 }).UploadStarted().RemoteVersionSYN);
        Assert.Equal(12ul, versions.UploadConfirmed(12).UploadConfirmed(11).RemoteVersionACK);
        // A save kept over the server's must end up with a higher number: against 20, local 12 is
        // lifted to 21, while against 8 it is ahead already and stays 12.
        Assert.Equal(new SaveVersions(21, 20, 20), versions.KeptOver(20));
        Assert.Equal(new SaveVersions(12, 8, 8), versions.KeptOver(8));
    }

    [Fact]
    public void A_save_that_cannot_be_deciphered_is_kept_and_never_wins_over_the_server()
    {
        var save = TestSave.OnDisk(_folder);
        save.Manager.RunOnce(() => save.Cook.StarCount = 500);
        save.Manager.Versions = new SaveVersions(700, 690, 690);
        Assert.True(save.Manager.SaveAndFlush());
        // The save itself stays whole; only without the key and its copy can it no longer be
        // deciphered.
        File.Delete(FileName + ".key");
        File.Delete(FileName + ".key.copy");
        var broken = File.ReadAllBytes(FileName);

        save = TestSave.OnDisk(_folder);
        var notices = new List<PreferenceNotice>();
        // The handler is added after loading has already failed, so the notice must still reach a
        // listener that comes late.
        save.Manager.Noticed += notices.Add;
        Assert.Equal(default, save.Manager.Versions);
        Assert.Equal(0, save.Cook.StarCount);
        // The mark of the first RunOnce was lost with the save, so the action runs a second time.
        Assert.True(save.Manager.RunOnce(() => save.Cook.StarCount = 1));
        Run(save, 2);
        save.Manager.SaveAndFlush();

        var notice = Assert.Single(notices);
        Assert.Equal(PreferenceProblem.Unreadable, notice.Problem);
        Assert.Equal(broken, File.ReadAllBytes(notice.File));
        // 700 was the number of the lost save. The new one starts from zero and must not pass for
        // its successor, so the question stays open.
        Assert.Null(save.Manager.Versions.Settled(700));
        Assert.Equal(1, TestSave.OnDisk(_folder).Cook.StarCount);
    }

    /// <summary>Somebody else has played here meanwhile, and goes on as if nothing had happened.</summary>
    [Fact]
    public void A_broken_save_that_waits_for_its_player_is_kept_and_told_of_as_well()
    {
        var save = TestSave.OnDisk(_folder);
        save.Manager.PutAway("ada");
        save.Manager.TakeOut("bruno");
        save.Cook.StarCount = 2;
        // A save put away lies under "StorageData of " and the player's name. Overwriting that
        // entry breaks ada's save alone; bruno's has to survive what follows.
        save.Preferences.SetString("StorageData of ada", "broken");
        save.Manager.SaveAndFlush();
        var notices = new List<PreferenceNotice>();
        save.Manager.Noticed += notices.Add;

        save.Manager.PutAway("bruno");
        Assert.False(save.Manager.TakeOut("ada"));
        Run(save, 2);
        Assert.Equal((0, true), (save.Cook.StarCount, save.Manager.IsLost));
        Assert.Contains("\"broken\"", File.ReadAllText(Assert.Single(notices).File), StringComparison.Ordinal);
        Assert.True(save.Manager.TakeOut("bruno"));
        Assert.Equal(2, save.Cook.StarCount);
        save.Preferences.Flush();
    }

    /// <summary>By that, players tell which of two saves is the newer one.</summary>
    [Fact]
    public void A_save_grows_no_younger_by_waiting_or_by_a_start_of_the_game()
    {
        const long week = 7 * 24 * 3600 * 1000;
        var save = new TestSave();
        var playedAt = (ulong)save.Now;
        (save.Manager.IsPlayed, save.Manager.AttendedUntil) = (true, long.MaxValue);
        save.Cook.StarCount = 1;
        save.Manager.SaveToLocal();

        var next = new TestSave(save.Preferences) { Now = save.Now + week };
        // A week later the record changes, but IsPlayed is not set on this manager, so writing the
        // change must leave PlayedAt alone.
        next.Common.InviteCode = "noted at the start";
        next.Manager.SaveToLocal();
        next.Manager.PutAway("ada");
        next.Manager.TakeOut("bruno");
        (next.Manager.IsPlayed, next.Manager.AttendedUntil) = (true, long.MaxValue);
        next.Manager.SaveToLocal();
        // Bruno's save has been played in the meantime with the later clock; ada's must come back
        // with her own time, then keep it through a reload and through JSON.
        next.Manager.TakeOut("ada");
        Assert.Equal(playedAt, next.Manager.PlayedAt);
        Assert.Equal(playedAt, new TestSave(next.Preferences).Manager.PlayedAt);

        var elsewhere = new TestSave();
        elsewhere.Manager.FromJson(next.Manager.ToJson());
        Assert.Equal(playedAt, elsewhere.Manager.PlayedAt);
    }

    [Fact]
    public void A_full_disk_gives_one_notice_and_is_tried_again()
    {
        if (!OperatingSystem.IsLinux())
            return;

        var save = TestSave.OnDisk(_folder);
        var notices = new List<PreferenceNotice>();
        save.Manager.Noticed += notices.Add;
        save.Cook.CookingDiamond.SetValue(50);
        save.Manager.SaveAndFlush();

        for (var second = 0; second < 5; second++)
        {
            // Writing to /dev/full fails as on a full disk, so the save under its final name keeps
            // 50. The link must be gone again by the next round, since creating it over an
            // existing one throws.
            File.CreateSymbolicLink(FileName + ".part", "/dev/full");
            save.Cook.CookingDiamond.SetValue(51 + second);
            Run(save, Frame);
            Assert.Equal(50, TestSave.OnDisk(_folder).Cook.CookingDiamond.GetValue());
        }

        Assert.Equal(PreferenceProblem.DiskFull, Assert.Single(notices).Problem);
        // No link stands in the way any more. The value of the last round, 51 + 4 = 55, gets
        // written without a further change.
        Run(save, 1.1f);
        save.Preferences.Flush();
        Assert.Equal(55, TestSave.OnDisk(_folder).Cook.CookingDiamond.GetValue());
    }

    [Fact]
    public void The_first_gift_is_saved_together_with_its_mark()
    {
        var save = TestSave.OnDisk(_folder);
        // An action that throws leaves no mark behind, and its exception reaches the caller; the
        // next call therefore still runs and returns true.
        Assert.Throws<IOException>(() => save.Manager.RunOnce(() => throw new IOException()));
        Assert.True(save.Manager.RunOnce(() => save.Cook.CookingDiamond.SetValue(50)));
        save.Preferences.Flush();

        save = TestSave.OnDisk(_folder);
        Assert.False(save.Manager.RunOnce(() => save.Cook.CookingDiamond.SetValue(100)));
        Assert.Equal(50, save.Cook.CookingDiamond.GetValue());
    }

    [Fact]
    public void The_servers_save_takes_the_place_of_the_local_one()
    {
        var server = new TestSave();
        server.Manager.FromJson(TestSave.Text("filled-save.json"));
        var text = server.Manager.ToJson();

        var save = new TestSave();
        var replaced = new List<bool>();
        save.Manager.Replaced += replaced.Add;
        save.Cook.GuiderStepArray.Add(1);
        save.Common.FirebaseInstanceId = "here";
        Assert.True(save.Manager.ReplaceWith(text, 900));

        Assert.Equal([false], replaced);
        Assert.Equal("here", save.Common.FirebaseInstanceId);
        // The server's 900 counts as confirmed, and the local number goes one above it, so the
        // replaced save is itself a change still to be uploaded.
        Assert.Equal(new SaveVersions(901, 900, 900), save.Manager.Versions);
        Assert.Equal(server.Cook.GuiderStepArray, save.Cook.GuiderStepArray);
        // No Update has run: ReplaceWith stores the new save by itself, as ClearAll does below.
        Assert.Equal((save.Cook.LastAddEnergyTime, 901ul), Stored(save.Preferences));

        save.Manager.ClearAll();
        Assert.Equal([false, true], replaced);
        Assert.Equal(default, save.Manager.Versions);
        Assert.Equal((0, 0ul), Stored(save.Preferences));
    }

    [Fact]
    public void Finished_places_of_older_saves_own_all_their_styles_once()
    {
        var save = new TestSave();
        foreach (var (id, item) in new[] { (1, 0), (2, -1), (3, 2) })
            save.Main.HomeData.Nodes[id] = new StorageNodeItem { Id = id, ItemIndex = item };
        var system = new StorageSubSystem(save.Manager);

        system.Start();
        // An ItemIndex of 0 or more means a finished place and gets "1,1,1"; -1 gets "0,0,0".
        Assert.Equal(["1,1,1", "0,0,0", "1,1,1"], save.Main.HomeData.Nodes.Values.Select(node => node.HadState));

        // Place 2 is finished only after the first Start. The second Start must not give it
        // styles, as the conversion is done once for a save.
        save.Main.HomeData.Nodes[2].ItemIndex = 1;
        system.Start();
        Assert.Equal("0,0,0", save.Main.HomeData.Nodes[2].HadState);
    }

    [Fact]
    public void Whoever_begins_anew_pays_for_styles_also_after_the_next_start()
    {
        var save = new TestSave();
        new StorageSubSystem(save.Manager).Start();
        save.Manager.BeginAnew();
        // With ItemIndex 0 this place would get "1,1,1" if the conversion still ran; "1,0,0" has
        // to stay because BeginAnew rules it out.
        save.Main.HomeData.Nodes[1] = new StorageNodeItem { Id = 1, ItemIndex = 0, HadState = "1,0,0" };

        new StorageSubSystem(save.Manager).Start();
        Assert.Equal("1,0,0", save.Main.HomeData.Nodes[1].HadState);
    }

    /// <summary>
    /// Steps in frames of 1/60 second, so Run(save, Frame) makes exactly one Update.
    /// </summary>
    private static void Run(TestSave save, float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame)
            save.Manager.Update(Frame);
    }

    /// <summary>
    /// Loads the store into a manager of its own, so changes that the tested manager holds but has
    /// not written don't show.
    /// </summary>
    private static (long Energy, ulong Version) Stored(PreferenceStore store)
    {
        var loaded = new StorageManager(store, new RijndaelManager(store.Secret), () => 0);
        new StorageSubSystem(loaded).Init();
        return (loaded.GetStorage<StorageCook>().LastAddEnergyTime, loaded.Versions.LocalVersion);
    }

    /// <summary>
    /// Counts both kinds of upload together and confirms none; a test confirms by hand through
    /// UploadConfirmed.
    /// </summary>
    private sealed class FakeExchange : IProfileExchange
    {
        public bool CanUpload { get; set; }

        public bool IsInLevel => false;

        public int Uploads { get; private set; }

        public void UploadProfile() => Uploads++;

        public void UploadLast() => Uploads++;
    }
}
