using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Tests.Level;

public sealed class LevelHostTests : PlayedLevelTest
{
    [Fact]
    public void A_level_stands_still_until_nobody_holds_it_any_more()
    {
        Play("""
            level 1012
            until GameUI/PauseButton
            gone UITransitionToCar
            """);
        Assert.True(Game.IsPause);
        Events.Dispatch(GameEventConst.C_GamePause);
        Wait(3);
        Assert.Equal(0, Game.SceneTotalElapseTime);

        Events.Dispatch(GameEventConst.C_GameResume);
        Wait(1);
        Assert.Equal(1, Game.SceneTotalElapseTime, 0.1f);
        Play("""
            tap GameUI/PauseButton
            until LevelResult
            wait 200
            tap LevelResult/Buttons/ResumeButton
            """);
        Assert.InRange(Game.SceneTotalElapseTime, 1, 1.3f);
    }

    [Theory]
    [InlineData(2f, 2f)]
    [InlineData(0f, 1f)]
    [InlineData(-1f, 1f)]
    public void Developers_can_make_a_level_faster(float asked, float ratio)
    {
        Enter(1012);
        var before = Game.SceneTotalElapseTime;
        Game.SetSpeedRatio(asked);
        Wait(2);
        Assert.Equal(2 * ratio, Game.SceneTotalElapseTime - before, 0.05f);
    }

    /// <summary>Each brings the level back, and the level must notice its next end too.</summary>
    [Theory]
    [InlineData(1012, BoostTypeEnum.E_AddCustomer, false, 3)]
    [InlineData(1012, BoostTypeEnum.E_AddCustomer, true, 1)]
    [InlineData(1043, BoostTypeEnum.E_AddTime, false, 20)]
    [InlineData(1043, BoostTypeEnum.E_AddTime, true, 6)]
    [InlineData(1033, BoostTypeEnum.E_Resurgence, false, 0)]
    [InlineData(1033, BoostTypeEnum.E_Resurgence, true, 0)]
    public void A_second_chance_lets_a_lost_level_go_on_to_its_next_end(int level, BoostTypeEnum boost, bool isVideo, int gain)
    {
        Enter(level);
        var ends = 0;
        Events.AddListener(GameEventConst.C_GameEnd, (Action)(() => ends++));
        Play("until LevelResult 12000");
        Assert.Equal((1, false), (ends, Result.IsSuccess));

        var before = Left();
        GiveBoost(boost, 1);
        if (isVideo)
            Events.Dispatch(GameEventConst.C_UseVideoBoost, boost);
        else
            Events.Dispatch(GameEventConst.C_UseBoost, boost);
        Assert.Equal((false, gain, isVideo ? 1 : 0), (Game.IsPause, (int)Math.Round(Left() - before), GameHelper.GetBoostCount(boost)));
        Assert.Equal(GameFailedTypeEnum.E_None, Result.TriggeredFailedType);
        Assert.True(Host.RunUntil(() => ends == 2, 12000));

        float Left() => boost == BoostTypeEnum.E_AddTime
            ? Level.CopyConfig.TimeOut - Game.SceneTotalElapseTime
            : boost == BoostTypeEnum.E_AddCustomer ? Level.CustomerMgr.GetLeftCustomerCount() : 0;
    }

    [Fact]
    public void A_boost_that_cannot_be_paid_leaves_the_level_as_it_is()
    {
        Enter(1012);
        Events.Dispatch(GameEventConst.C_GamePause);
        Events.Dispatch(GameEventConst.C_UseBoost, BoostTypeEnum.E_AddCustomer);
        Assert.Equal((true, 8), (Game.IsPause, Level.CustomerMgr.GetLeftCustomerCount()));
    }

    [Fact]
    public void Nothing_of_a_level_remains_when_the_player_goes_home()
    {
        Enter(1012);
        WaitForGuests(1);
        Play("""
            tap GameUI/PauseButton
            until LevelResult
            wait 30
            tap LevelResult/Buttons/HomeButton
            until UIDecorationMain/PlayButton
            gone UITransitionToCar
            """);
        Assert.Null(Events.GetMethods(GameEventConst.C_GameEnd));
        Assert.True(Level.DeskCtr.IsDestroyed);
        Enter(1012);
        WaitForGuests(1);
        Assert.Single(Events.GetMethods(GameEventConst.C_GameEnd)!);
    }
}
