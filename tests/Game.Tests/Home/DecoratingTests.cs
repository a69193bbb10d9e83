/*
 * Plays scripts of taps and drags in a room and checks what they leave behind: the state of the
 * room, the coins, and which windows and pins are shown. Most tests set the coins, clean the room
 * by agreeing to its price, and go on to the place of the lamp. Furnishing supplies the recurring
 * script lines, and Play runs them in order, so the waits between them belong to the test. Room
 * and Coins are read anew at each use and show the state after the latest script.
 */
using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Home;

/// <summary>Furnishes a place with taps, as a player does.</summary>
public sealed class DecoratingTests : HomeTest
{
    /// <summary>
    /// Both the number in the name of the pin and the node of the room that the pin furnishes.
    /// </summary>
    private const int Lamp = 10101;

    private static RoomLevel Room => GlobalSystem<LevelManager>.Instance.GetRoomLevel(10001)!;

    private static int Coins => GlobalSystem<UserData>.Instance.GetRes((int)ResourceId.Coin);

    [Fact]
    public void The_player_cleans_drags_tries_on_and_pays_once()
    {
        Play($"""
            set 1001 300
            tap CleanButton
            {Furnishing.Agree}
            until FurniturePointButton(Clone)_{Lamp} 300
            """);
        // Cleaning costs 100, which takes the 300 coins to 200.
        Assert.Equal((true, 200), (Room.IsCleaned, Coins));

        Play($"""
            {Furnishing.Begin(Lamp)}
            until FurnitureItem1
            wait 30
            tap FurnitureItem1
            until lamp-light
            wait 5
            tap CloseSelectButton
            gone lamp-light
            wait 40
            """);
        // Agreeing to the price and trying a lamp on costs nothing yet. Closing the choice leaves
        // the place unfinished and puts the old item back.
        Assert.Equal((false, 200), (Room.IsNodeFinished(Lamp), Coins));
        Assert.True(GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!.GetNode(Lamp)!.CurrentItem!.IsOld);

        Play($"""
            {Furnishing.Begin(Lamp)}
            until FurnitureItem1
            wait 30
            tap FurnitureItem1
            wait 5
            tap ConfirmSelectButton
            wait 60
            """);
        // Only the confirmation takes the price, so 200 becomes 100 although the price was agreed
        // to twice.
        Assert.Equal((1, 100), (Room.GetNodeFinishedIndex(Lamp), Coins));
    }

    [Fact]
    public void Whoever_taps_instead_of_dragging_is_shown_the_way_and_keeps_the_card()
    {
        // The tap on the hand stands where a drag is expected. GuidePoint must vanish first, or
        // the last line would be met by its earlier showing.
        Play($"""
            set 1001 300
            tap CleanButton
            {Furnishing.Agree}
            until FurniturePointButton(Clone)_{Lamp} 300
            wait 30
            tap FurniturePointButton(Clone)_{Lamp}
            until BuildPanel/CloseBuild
            gone BuildPanel/GuidePoint
            tap TouchPointOrigin/MiddleImage
            until BuildPanel/GuidePoint
            """);

        // A window of another shape brings no pins back over the card, and the card goes with its place.
        Stage.Screen.Resize(new Vector2(1000, 750));
        Play("wait 5");
        var target = new ObjectFinder(Stage).FindShown("BuildInteractableGoup/TargetFrame")!.Transform.Position;
        var lamp = GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!.GetNode(Lamp)!;
        // After the resize the lamp must still lie under the target frame, within a tenth of a
        // world unit.
        Assert.True(Vector2.Distance(Stage.UiCamera.ToWorld(lamp.ScreenPos), target) < 0.1f);
        Assert.Null(new ObjectFinder(Stage).FindShown($"FurniturePointButton(Clone)_{Lamp}"));

        // A tap on the frame leaves the card open, while one four units away from it closes the
        // card.
        Tap(target);
        Play("wait 5\nuntil BuildPanel/CloseBuild");
        Tap(target - new Vector2(0, 4));
        Play("gone BuildPanel/CloseBuild");
    }

    [Fact]
    public void Nothing_opens_by_itself_between_a_new_piece_and_its_talk()
    {
        // Guides come on only after the piece is chosen, so none of them can catch the taps
        // before.
        Play($"""
            set 1001 300
            tap CleanButton
            {Furnishing.Agree}
            {Furnishing.Begin(Lamp)}
            until FurnitureItem1
            wait 30
            tap FurnitureItem1
            wait 5
            guides on
            key Escape
            wait 20
            tap ConfirmSelectButton
            wait 60
            """);
        // Asked before the script waits for the story, so home must count as taken even while the
        // story is still due.
        Assert.False(PopVisit.IsHomeFree());
        Play("until UIStory 200");
    }

    [Fact]
    public void A_hand_leads_through_the_menu_to_the_drawing_of_the_room_once()
    {
        Windows.CloseWindow(UIDecorationMainController.Opened!, destroy: true);
        Play("room 10001 1 2\nuntil UIDecorationMain/PlayButton\nwait 90\nguides on");
        // Finishes the guides up to this one, so that the way through the menu is the next to be
        // shown.
        GlobalSystem<GuideSubSystem>.Instance.SetFinished(GuideId.FirstSelectItem);
        var home = UIDecorationMainController.Opened!;
        Assert.True(home.TryShowEnterBubbleTreeGuide());
        Play("""
            wait 30
            obey
            until IntegrationUI/List/BtnDisplayAll
            wait 30
            obey
            until DisplayAll/BtnDisplayAllReturn
            wait 30
            obey
            gone UIGuidePortrait
            """);
        // Following the hand to the end uses the guide up, so a second request is refused.
        Assert.False(home.TryShowEnterBubbleTreeGuide());
    }

    [Fact]
    public void Whoever_lacks_coins_is_told_and_pays_nothing()
    {
        // One coin less than the price of cleaning, which is 100.
        Play($"""
            set 1001 99
            tap CleanButton
            {Furnishing.Agree}
            until notice/Coin
            """);
        Assert.Equal((false, 99), (Room.IsCleaned, Coins));
    }

    private void Tap(Vector2 world)
    {
        // The script counts y from the opposite edge to ToScreen, so y is turned over: on a screen
        // 750 high, 200 becomes 550.
        var place = Stage.UiCamera.ToScreen(world);
        Play($"tap {(int)place.X} {(int)(Stage.Screen.Size.Y - place.Y)}");
    }
}
