/*
 * Checks when a Food Street chapter opens, how long it stays open and which one comes next. The
 * constructor puts small tables for three chapters into the assets, loads them, and gives the
 * stage a wall clock that reads a field, so a test moves time by assigning that field. A test then
 * sets the player's progress or an older save, calls TryOpenFS, and reads the outcome from the
 * street model. TryOpenFS both keeps a running chapter and opens a new one, so anything about an
 * expired chapter has to be read before the next call.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Tests.World;

/// <summary>Three chapters of the Food Street. The first two have the same restaurant, and each is open for a day.</summary>
public sealed class FoodStreetClockTests : GameTest
{
    private static readonly DateTimeOffset Start = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// The clock's lambda reads this field at every call, so an assignment takes effect at once
    /// without a new registration.
    /// </summary>
    private DateTimeOffset _now = Start;

    public FoodStreetClockTests()
    {
        new LevelManager().ToGlobal();
        new DataVisiter().ToGlobal();
        Stage.Services.Set<IPlayerProgress>(Client);
        Stage.Time.UseWallClock(() => _now);
        // Chapters 9001 and 9002 share Cooking_Id 201. Their opening levels rise from 1031 to
        // 1051, so a player at 1053 qualifies for all three, and only the other rules decide which
        // opens.
        Assets["configs/home/fs_info.json"] = """
            [
              {"id":9001,"Cooking_Id":201,"Open_Level":1031,"Currency_Id":1008,"Pop_Name":"Tacos"},
              {"id":9002,"Cooking_Id":201,"Open_Level":1041,"Currency_Id":1008,"Pop_Name":"More tacos"},
              {"id":9003,"Cooking_Id":202,"Open_Level":1051,"Currency_Id":1009,"Pop_Name":"Bentos"}
            ]
            """;
        Assets["configs/home/chapter.json"] = """
            [
              {"id":9001,"Rooms":[20001],"Chapter_Type":2},
              {"id":9002,"Rooms":[20002],"Chapter_Type":2},
              {"id":9003,"Rooms":[20003],"Chapter_Type":2}
            ]
            """;
        // The dialogs differ per room, so an expected 11 or 33 tells which room the words came
        // from.
        Assets["configs/home/room.json"] = """[{"id":20001,"First_After_Replay_Dialog":11},{"id":20002,"First_After_Replay_Dialog":22},{"id":20003,"First_After_Replay_Dialog":33}]""";
        // 86400 seconds are the 24 hours on which the times in the tests rest.
        Assets["configs/home/global_config_number.json"] = """[{"id":1,"key":"fs_continue_second","value":86400}]""";
        Write(new GameTables { GlobalConfigs = [new GlobalConfig { FSMaxUserEnergy = 30 }] });
        Write(new WorldTables());
        LoadTables();
    }

    private static FSModel Street => Manager<FSModel>.Instance;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    [Fact]
    public void A_chapter_opens_once_at_its_level_and_for_its_time()
    {
        Client.MainMaxLevel = 1023;
        // 1023 lies below the lowest opening level, so nothing opens and 1031 is named as the
        // level to reach.
        Assert.Equal((false, 0, 1031), (Street.TryOpenFS(), Street.GetOpenedFSChapter(), Street.GetMinLockLevel()));

        Client.MainMaxLevel = 1053;
        Assert.True(Street.TryOpenFS());
        // No locked chapter is left at 1053, which GetMinLockLevel reports as -1.
        Assert.Equal((9001, -1, "Tacos"), (Street.GetOpenedFSChapter(), Street.GetMinLockLevel(), Street.GetFSObjName(UINameConst.FS_PopUp)));
        Assert.Equal([20001], Rooms.GetFsOwnedRooms());

        _now = Start.AddHours(23);
        // A second call while the chapter runs keeps both it and its start: 24 hours less 23 leave
        // one.
        Assert.True(Street.TryOpenFS());
        Assert.Equal(("01:00:00", 9001), (Street.GetTotalLastTimeString(), Street.GetOpenedFSChapter()));

        // Its restaurant has had its time, so the chapter that shares it is passed over.
        _now = Start.AddHours(24);
        // This has to be read before TryOpenFS, which would open the next chapter and hide that
        // the first one ended.
        Assert.False(Street.IsFSOpenNow);
        Assert.Equal(0, Street.OpenSince);
        Assert.True(Street.TryOpenFS());
        Assert.Equal((9003, "Bentos"), (Street.GetOpenedFSChapter(), Street.GetFSObjName(UINameConst.FS_PopUp)));
        Assert.Equal(_now.ToUnixTimeMilliseconds(), Street.OpenSince);

        _now = Start.AddDays(9);
        // Chapter 9003 opened after 24 hours and ended after 48. 9002 is still passed over because
        // of its restaurant, so nothing is left to open on the ninth day.
        Assert.Equal((false, 0.0), (Street.TryOpenFS(), Street.GetTotalLastTimeMillSeconds()));
    }

    /// <summary>The words of each yard lead on to the next one, and those of the last praise the whole street.</summary>
    [Theory]
    [InlineData("20001", 9001, 9002, 11)]
    [InlineData("20003", 9003, 9001, 0)]
    [InlineData("20002 20003", 9002, 9001, 0)]
    [InlineData("20001 20002 20003", 9001, 0, 33)]
    public void A_finished_yard_leads_on_to_one_that_is_not(string finished, int chapter, int next, int words)
    {
        foreach (var room in finished.Split(' ').Select(int.Parse))
        {
            // TryOpenFS is not called in this test, so the rooms are opened by hand before they
            // are finished.
            Rooms.GetRoomLevel(room)!.Open();
            Rooms.GetRoomLevel(room)!.SetFinished(true);
        }

        // The search wraps around: after 9003 it returns to 9001, but then there are no words.
        // With nothing left to furnish the null becomes 0, and the words are those of room 20003
        // even when 9001 is asked about.
        Assert.Equal((next, words), (Street.FindNextToFurnish(chapter)?.id ?? 0, Street.GetFarewellDialog(chapter)));
    }

    [Theory]
    [InlineData("a clock that was set back")]
    [InlineData("a furnished yard")]
    public void A_chapter_ends_early_with(string what)
    {
        Client.MainMaxLevel = 1031;
        Street.TryOpenFS();
        if (what == "a furnished yard")
            Rooms.GetRoomLevel(20001)!.SetFinished(true);
        else
            _now = Start.AddMinutes(-1);
        // TryOpenFS is not called again, so IsFSOpenNow has to notice the change by itself.
        Assert.False(Street.IsFSOpenNow);
    }

    [Fact]
    public void The_way_leads_to_a_finished_yard_until_it_is_celebrated()
    {
        Client.MainMaxLevel = 1053;
        Street.TryOpenFS();
        var yard = Rooms.GetRoomLevel(20001)!;
        yard.SetFinished(true);
        Street.TryOpenFS();
        // The finished 9001 makes room for 9003, yet the way in still points at 9001. The open
        // chapter and the way in are separate answers.
        Assert.Equal((9003, 9001), (Street.GetOpenedFSChapter(), Street.GetWayInChapter()));

        yard.SetRewarded();
        Assert.Equal(9001, Street.GetWayInChapter());
        yard.EndCelebration();
        Assert.Equal(9003, Street.GetWayInChapter());
    }

    /// <summary>When chapters were open for a week, saves did not say so.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_older_save_keeps_the_week_of_its_chapter(bool isOldest)
    {
        var save = Save<StorageMain>().HomeData;
        // Six days ago is long over for a chapter of one day, but leaves exactly one day of a
        // week.
        var opened = (ulong)Start.AddDays(-6).ToUnixTimeMilliseconds();
        // The opening time is stored either as one value without a chapter or under the chapter's
        // id as text. Both have to lead to 9001.
        if (isOldest)
            save.LastFsOpenTime = opened;
        else
            save.FsOpenTimeData["9001"] = opened;
        Assert.Equal((true, 9001), (Street.TryOpenFS(), Street.GetOpenedFSChapter()));
        Assert.Equal(TimeSpan.FromDays(1).TotalMilliseconds, Street.GetTotalLastTimeMillSeconds());

        _now = Start.AddDays(1);
        Assert.False(Street.TryOpenFS());
    }
}
