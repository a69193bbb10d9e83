using Quillo.Game.Ads;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Tests.UI;
using Quillo.Services;

namespace Quillo.Game.Tests.Ads;

public sealed class BoxAfterLevelTests : HomeTest
{
    [Fact]
    public void A_box_waits_at_the_door_of_a_player_who_has_won_and_wants_to_go_home()
    {
        FurnishRoom();
        Play($"""
            reach 2021
            wait 180
            {Win(2021)}
            until SeeADSGetBox 900
            wait 60
            """);

        // Whoever does not want it is not asked again until the next start.
        Play($"""
            key Escape
            gone SeeADSGetBox
            clock 90000
            {Win(2031)}
            until UIDecorationMain/PlayButton 900
            wait 300
            gone SeeADSGetBox
            """);
        Assert.True(Manager<AdLogicManager>.Instance.HasDeclined);
    }

    [Fact]
    public void Whoever_can_pay_for_a_piece_of_the_room_comes_home_to_the_room()
    {
        Play($"""
            reach 2021
            wait 180
            {Win(2021, "LevelCompletedUI/Button/NextButton")}
            until UIDecorationMain/PlayButton 900
            wait 300
            """);
        Assert.True(PopVisit.IsHomeFree());
    }

    private static string Win(int level, string way = "MiddleBG/close") => $"""
        level {level}
        until GameUI
        wait 100
        end won
        until LevelCompletedUI
        wait 200
        tap {way}
        """;

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
