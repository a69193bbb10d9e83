/*
 * Plays the end of a room: its last piece, the reward, the saved picture and the way to the next
 * room, and also the story that comes before the celebration. Both tests enter a room at its last
 * open place and confirm a piece there. The pictures go to a temporary folder, which AddServices
 * hands to the local services.
 */
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Services;

namespace Quillo.Game.Tests.Home;

/// <summary>From the last piece of a room to the next door.</summary>
public sealed class FinishedRoomTests : HomeTest
{
    private const int Fireplace = 10108;
    private const int Pond = 10308;

    /// <summary>
    /// Field initializers run before the base constructor, so the folder exists however early
    /// AddServices is called.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("home").FullName;

    private static LevelManager Levels => GlobalSystem<LevelManager>.Instance;

    private static int Gems => GlobalSystem<UserData>.Instance.GetRes((int)ResourceId.Diamond);

    [Fact]
    public void A_finished_room_pays_once_is_photographed_and_opens_the_next_door()
    {
        Play($"""
            reach 1061
            set 1004 6
            set 1002 0
            room 10001 1 7
            {Furnishing.Begin(Fireplace)}
            until ConfirmSelectButton
            wait 45
            tap ConfirmSelectButton
            until UIPublicRewardBest/BtnGroup/ConfirmButton
            wait 90
            tap UIPublicRewardBest/BtnGroup/ConfirmButton
            until UIFinishedRoomSaveShare
            wait 60
            tap SaveButtonGroup
            until UIMsgBox
            wait 30
            key Escape
            wait 30
            tap SaveButtonGroup
            until UIMsgBox
            wait 30
            key Escape
            wait 30
            """);
        Assert.Equal((true, 20), (Levels.GetRoomLevel(10001)!.IsRewarded, Gems));
        // Saving twice keeps both pictures, the second under a number of its own. In ordinal order
        // the space before the 2 sorts ahead of the dot, so that name comes first.
        Assert.Equal(["Living Room 2.png", "Living Room.png"], Directory.GetFiles(Path.Combine(_folder, "pictures")).Select(Path.GetFileName).Order(StringComparer.Ordinal));

        // The enter button goes away one door further on and returns with the step back, so only
        // the next door can be entered.
        Play("""
            tap Top/CloseButton
            until GameLevelSelectionMain/UI_Interactive/EnterBtn
            gone UITransitionToBrush
            tap UI_Interactive/Next
            gone UI_Interactive/EnterBtn
            wait 40
            tap UI_Interactive/Previous
            until UI_Interactive/EnterBtn
            wait 40
            tap GameLevelSelectionMain/UI_Interactive/EnterBtn
            until UIDecorationMain/PlayButton
            """);
        // The gems are still 20 in the next room, so leaving did not pay the reward again.
        Assert.Equal((10002, 20), (Levels.CurrentInRoomId, Gems));
    }

    [Fact]
    public void No_button_leads_away_while_a_room_is_celebrated_after_its_talk()
    {
        // Guides come on after the room is entered, so that the story follows the piece. The play
        // button must be gone within 30 frames of the celebration.
        Play($"""
            reach 1061
            set 1004 20
            room 10003 1 7
            guides on
            {Furnishing.Begin(Pond)}
            until ConfirmSelectButton
            wait 45
            tap ConfirmSelectButton
            until UIStory
            follow 30 RoomShow
            until RoomShow
            gone UIDecorationMain/PlayButton 30
            """);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, _folder);
}
