/*
 * Plays the game to the home screen in the constructor, which xUnit runs anew before each test,
 * then checks the progress that LevelManager keeps in the save and the room that RoomManager has
 * built. Some tests call FinishRoomNode, or the room's own checks, and compare the outcome with
 * StorageHome. Others set up a room with script commands and then look at the nodes of the built
 * room.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Home;

/// <summary>The rooms of the game itself, furnished place by place.</summary>
public sealed class RoomProgressTests : WholeGameTest
{
    private const int LivingRoom = 10001;
    private const int Kitchen = 10002;

    public RoomProgressTests() => Play("""
        until PlayButton
        tap PlayButton
        until UIDecorationMain
        """);

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    private static StorageHome Save => Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData;

    /// <summary>The save comes from a later version of the game, or is damaged.</summary>
    [Fact]
    public void Whoever_was_in_a_room_that_nobody_knows_comes_home_to_the_newest_known_one()
    {
        Rooms.OpenRoomAfter(LivingRoom);
        Assert.Equal(Kitchen, Save.CurrentRoom);
        (Save.CurrentChapter, Save.CurrentRoom) = (99, 19_999);
        // The manager is released and initialised again, as at a new start, while the save names
        // chapter 99 and room 19999. It must repair the save itself to chapter 1 and room 10002,
        // the newest room opened above, and not just answer with a usable id.
        Rooms.Release();
        Rooms.InitStorageAndOpenLevel();
        Assert.Equal((1, Kitchen, Kitchen), (Save.CurrentChapter, Save.CurrentRoom, Rooms.GetHomeRoomId()));
    }

    /// <summary>Its files were damaged, and have just been fetched again.</summary>
    [Fact]
    public void The_room_one_is_in_is_built_anew_when_its_files_are_whole_again()
    {
        var rooms = GlobalSystem<RoomManager>.Instance;
        var broken = rooms.GetCurrentRoom();
        // The event names a bundle by its path. One for another room must leave the built room as
        // it is; only the path of the current room replaces the object.
        Mend(Kitchen);
        Assert.Same(broken, rooms.GetCurrentRoom());
        Mend(LivingRoom);
        Assert.NotSame(broken, rooms.GetCurrentRoom());
        // The rebuilt room is a new object, so references taken earlier, such as broken, no longer
        // point at the current room. Id and node count must match the old one.
        Assert.Equal((LivingRoom, broken!.NodeCount), (rooms.GetCurrentRoom()!.Id, rooms.GetCurrentRoom()!.NodeCount));

        static void Mend(int room) => Manager<EventManager>.Instance.Trigger(new BundleMendedEvent($"roomres/prefabs/room/room{room}.ab"));
    }

    [Fact]
    public void Places_open_one_another_until_the_last_one_opens_the_next_room()
    {
        var room = Rooms.GetRoomLevel(LivingRoom)!;
        Assert.Equal((false, 1), (room.IsCleaned, room.CurrentOpenCount));
        room.Clean();

        var bought = 0;
        List<int> told = [];
        // The cast to int? makes LastOrDefault give null instead of 0 once no place is open, and
        // that ends the loop.
        while (room.CurrentOpenNode.Keys.Select(id => (int?)id).LastOrDefault() is { } place)
        {
            Assert.False(room.IsFinished);
            // The styles go round as 0, 1, 2, 0 and so on, while the same expression counts the
            // purchases.
            Rooms.FinishRoomNode(LivingRoom, place, itemIndex: bought++ % 3);
            if (room.StoryOfProgress > 0)
                told.Add(bought);
        }

        // A story is due after the first, fourth and eighth purchase; StoryOfProgress is not above
        // zero after the others.
        Assert.Equal([1, 4, 8], told);

        Assert.Equal((8, 8, 0), (bought, room.MaxNodeCount, room.GetUnFinishedNodeCount()));
        Assert.True(room.IsFinished);
        Assert.Equal((1, Kitchen), (Save.CurrentChapter, Save.CurrentRoom));
        Assert.True(Rooms.GetRoomLevel(Kitchen)!.IsOpen);
        // Finishing a room moves the player on to the kitchen but does not collect the reward, so
        // the living room is still the first one waiting for it.
        Assert.Equal(LivingRoom, Rooms.GetFirstUnRewardRoom(RoomType.Main));
    }

    [Fact]
    public void Reports_tell_how_often_players_come_back_to_a_finished_room_and_change_it()
    {
        var room = Rooms.GetRoomLevel(LivingRoom)!;
        var place = room.CurrentOpenNode.Keys.Single();
        QuilloBI.SendDecoEvent("enter_room", room);
        room.SetFinished(true);
        QuilloBI.SendDecoEvent("enter_room", room);
        QuilloBI.SendDecoEvent("change_style", room, place);
        QuilloBI.SendDecoEvent("change_style", room, place);
        // Before the room is finished the count is 0. Afterwards enter_room gives 1, and
        // change_style starts its own count with 1 and 2 instead of going on from the entry.
        Assert.Equal([0, 1, 1, 2], Manager<GameEventLog>.Instance.Decorations.TakeLast(4).Select(static done => done.TimesAfterFinished));
    }

    [Fact]
    public void A_place_can_be_bought_when_it_is_open_and_paid_for()
    {
        var room = Rooms.GetRoomLevel(LivingRoom)!;
        var first = room.CurrentOpenNode.Keys.Single();
        SetCoins(99);
        // With 99 coins the open place lacks money, while its neighbour is reported as not open
        // although the money would not do there either: being closed is named before being too
        // dear. At 100 the price is met exactly.
        Assert.Equal((LevelError.LackRes, LevelError.NodeNotOpen), (room.CheckWatchNode(first), room.CheckWatchNode(first + 1)));
        SetCoins(100);
        Assert.Equal((LevelError.Success, LevelError.Success), (room.CheckWatchNode(first), room.CheckClean()));
        Rooms.FinishRoomNode(LivingRoom, first, itemIndex: 0);
        // A bought place is no longer open, so it cannot be bought twice.
        Assert.Equal(LevelError.NodeNotOpen, room.CheckWatchNode(first));
    }

    /// <summary>The lamp's first two styles are free, the third costs a video.</summary>
    [Theory]
    [InlineData(0, "1,1,0")]
    [InlineData(2, "1,1,1")]
    public void Free_styles_are_owned_at_once_and_others_when_they_are_chosen(int style, string owned)
    {
        const int lamp = 10101;
        Rooms.FinishRoomNode(LivingRoom, lamp, style);
        // HadState has one flag for each style, in the order of their indexes. Choosing style 0
        // adds nothing to the two free ones, while choosing style 2 turns the last flag to 1.
        Assert.Equal(owned, Save.Nodes[lamp].HadState);
        Assert.Equal(style == 2, Rooms.GetRoomLevel(LivingRoom)!.OwnsStyle(lamp, 2));
    }

    [Fact]
    public void The_room_shows_what_was_saved()
    {
        Play("""
            room 10002 2 3
            until Room_10002
            """);

        var room = GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!;
        Assert.Equal(8, room.NodeCount);
        // A place without an entry in the save must show the item with index -1; the others show
        // the index that was saved.
        Assert.All(room.AllNodesDic.Values, node =>
            Assert.Equal(Save.Nodes.TryGetValue((int)node.Id, out var saved) ? saved.ItemIndex : -1, node.CurrentItem!.ItemIndex));
        // Three of the eight places carry a new item, as many as the last number of the room
        // command asks for.
        Assert.Equal(3, room.AllNodesDic.Values.Count(node => node.CurrentItem is { IsOld: false }));
    }

    [Fact]
    public void A_tap_finds_the_frontmost_piece_that_the_player_has_bought()
    {
        Play("""
            room 10001 1 7
            until Room_10001
            wait 2
            """);

        var room = GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!;
        var sofa = room.AllNodesDic.Values.Single(node => node.Name == "&key.Item_sofa");
        var armchair = room.AllNodesDic.Values.Single(node => node.Name == "&key.Item_armchair");
        // Where no bought piece lies, the answer is null and not the nearest piece.
        Assert.Null(room.TapTest(new(5, 5)));
        Assert.Equal(sofa, room.TapTest(sofa.ScreenPos));
        Play("wait 40");
        Assert.Equal(armchair, room.TapTest(armchair.ScreenPos));
    }

    /// <summary>
    /// Sets the amount instead of adding to it, so the price checks do not depend on what the
    /// player starts with.
    /// </summary>
    private static void SetCoins(int count) =>
        GlobalSystem<UserData>.Instance.SetRes((int)ResourceId.Coin, count, new ItemChangeReasonArgs(ItemChangeReason.Debug));
}
