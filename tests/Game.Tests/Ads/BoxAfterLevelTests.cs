using Quillo.Game.Tests.UI;
using Quillo.Services;

namespace Quillo.Game.Tests.Ads;

public sealed class BoxAfterLevelTests : HomeTest
{
    [Fact]
    public void A_box_waits_at_the_door_of_a_player_who_has_won_and_wants_to_go_home() => Play("""
        reach 2021
        wait 180
        level 2021
        until GameUI
        wait 100
        end won
        until LevelCompletedUI
        wait 200
        tap MiddleBG/close
        until SeeADSGetBox 900
        """);

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
