/*
 * Checks how a level is run from its start to its end: its clock, pauses and speed, boosts that
 * revive it, and the change to another level or home. Tests enter a level, send the same game
 * events that windows send or call the game directly, let time pass with Wait or RunUntil, and
 * compare the level before and after. Events and Game are shared by whatever runs in the level, so
 * several tests also check that listeners, sounds and holds end when they should.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Level;

public sealed class LevelHostTests : PlayedLevelTest
{
    [Fact]
    public void A_level_stands_still_until_nobody_holds_it_any_more()
    {
        Enter(1012);
        var begun = Game.SceneTotalElapseTime;
        // The level is now stopped twice, by a holder and by the pause event. The resume takes
        // back only the second, so the clock must not move at all during these four seconds.
        Game.Hold(this);
        Events.Dispatch(GameEventConst.C_GamePause);
        Wait(3);
        Events.Dispatch(GameEventConst.C_GameResume);
        Wait(1);
        Assert.Equal(begun, Game.SceneTotalElapseTime);

        Game.Release(this);
        Wait(1);
        // Once the last holder lets go, time runs on from where it stood and does not make up for
        // the wait.
        Assert.Equal(begun + 1, Game.SceneTotalElapseTime, 0.1f);
        Play("""
            tap GameUI/PauseButton
            until Pause/Button
            wait 200
            tap Pause/Button/ContinueButton
            gone Pause
            """);
        // The long wait inside the pause window must not count. The 0.3 seconds to spare are for
        // the moments around it, before the pause takes hold and after the window has gone.
        Assert.InRange(Game.SceneTotalElapseTime - begun, 1, 1.3f);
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
        // A ratio of zero or less counts as 1, so the level can be neither frozen nor turned back
        // this way. Two seconds give 4 for a ratio of 2, and 2 for a ratio of -1.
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
        // Nobody serves, so the level is lost by itself. Each of the three levels is lost in a way
        // that its boost can mend.
        Assert.True(Host.RunUntil(() => ends == 1, 20000));
        Assert.Equal((1, false), (ends, Result.IsSuccess));
        Wait(0.7f);

        var before = Left();
        GiveBoost(boost, 1);
        // A video has its own event, gives less and takes no boost: the one given above is still
        // there afterwards, while the usual way brings the count down to 0.
        if (isVideo)
            Events.Dispatch(GameEventConst.C_UseVideoBoost, boost);
        else
            Events.Dispatch(GameEventConst.C_UseBoost, boost);
        Assert.Equal((false, gain, isVideo ? 1 : 0), (Game.IsPause, (int)Math.Round(Left() - before), GameHelper.GetBoostCount(boost)));
        // The cause of the loss must be cleared, and the level must then report a second end to
        // the same listener.
        Assert.Equal(GameFailedTypeEnum.E_None, Result.TriggeredFailedType);
        Assert.True(Host.RunUntil(() => ends == 2, 12000));

        // Measures what the boost adds: seconds left, or guests left. Being revived adds neither,
        // so it counts as 0. The caller rounds the difference, as seconds come in fractions.
        float Left() => boost == BoostTypeEnum.E_AddTime
            ? Level.CopyConfig.TimeOut - Game.SceneTotalElapseTime
            : boost == BoostTypeEnum.E_AddCustomer ? Level.CustomerMgr.GetLeftCustomerCount() : 0;
    }

    [Fact]
    public void A_boost_that_cannot_be_paid_leaves_the_level_as_it_is()
    {
        Enter(1012);
        var left = Level.CustomerMgr.GetLeftCustomerCount();
        // A boost that works also resumes the level. Pausing first therefore shows in two ways
        // whether the unpaid one did anything.
        Events.Dispatch(GameEventConst.C_GamePause);
        Events.Dispatch(GameEventConst.C_UseBoost, BoostTypeEnum.E_AddCustomer);
        Assert.Equal((true, left), (Game.IsPause, Level.CustomerMgr.GetLeftCustomerCount()));
    }

    [Fact]
    public void Nothing_of_a_level_remains_when_the_player_goes_home()
    {
        Enter(1012);
        WaitForGuests(1);
        Play("""
            tap GameUI/PauseButton
            until Pause/Button
            wait 30
            tap Pause/Button/ExitButton
            until Exit/Buttons
            wait 30
            tap Exit/Buttons/Button
            until UIDecorationMain/PlayButton
            gone UITransitionToCar
            """);
        // No listener at all may be left for the end of the level. One that stayed would join the
        // new one below, and the next end would be handled twice.
        Assert.Null(Events.GetMethods(GameEventConst.C_GameEnd));
        Assert.True(Level.DeskCtr.IsDestroyed);
        Enter(1012);
        WaitForGuests(1);
        Assert.Single(Events.GetMethods(GameEventConst.C_GameEnd)!);
    }

    [Fact]
    public void Sounds_end_with_their_level()
    {
        Enter(1012);
        // A loop does not end by itself, so its silence later on can only come from the change of
        // level.
        var sound = Manager<AudioManager>.Instance.PlaySound("sfx_pan_loop", loop: true);
        Assert.True(Stage.Audio.Sounds.IsPlaying(sound));
        CookingDataUtils.PlayLevel(1013);
        Assert.True(Host.RunUntil(static () => Level.LevelId == 1013, 200));
        Assert.False(Stage.Audio.Sounds.IsPlaying(sound));
    }

    [Fact]
    public void What_a_restaurant_shows_is_drawn_for_a_moment_while_its_level_begins()
    {
        CookingDataUtils.PlayLevel(1012);
        // Stops at the first step in which the level exists, because the drawing ahead lasts only
        // a moment: it is visible one step later and gone after 0.3 seconds.
        Assert.True(Host.RunUntil(static () => Game.LvCollection is not null, 200));
        var ahead = Manager<UIManager>.Instance.Root.Root.Find("UIEffect/AnimatorPrewarmPoolMap1(Clone)")!;
        Host.Step();
        Assert.True(ahead.ActiveInTree);
        Wait(0.3f);
        Assert.False(ahead.ActiveInTree);
    }

    [Theory]
    [InlineData(EActivityType.NONE, 1013)]
    [InlineData(EActivityType.OPS_EVENT_TYPE_MASTER_CUP, 1013)]
    [InlineData(EActivityType.OPS_EVENT_TYPE_ENDLESS, 1012)]
    [InlineData(EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE, 1012)]
    public void After_the_levels_of_an_event_the_player_goes_on_where_the_way_was_left(EActivityType activity, int last)
    {
        Enter(1012);
        // Gives the event levels of its own, which the switch below can ask for a timeline and
        // upgrades. Every case enters 1013, and the kind of event decides whether that becomes the
        // last level played or 1012 remains it.
        Manager<ActivityLevels>.Instance[activity] = new UsualLevels();
        CookingDataUtils.SwitchToCooking(new EnterGameParm { LevelID = 1013, ActivityType = activity });
        Assert.True(Host.RunUntil(static () => Level.LevelId == 1013, 200));
        Assert.Equal(last, Manager<ClientMgr>.Instance.CurrentLastFightLevelId);
    }

    [Theory]
    [InlineData("E_AddComboTime E_SupperCook E_InfinityMagicCandy", "", BoostTypeEnum.E_AddComboTime)]
    [InlineData("E_AddComboTime", "E_SupperCook E_DoubleProfit", BoostTypeEnum.E_DoubleProfit)]
    [InlineData("E_InstantCook", "E_SmallFood", BoostTypeEnum.E_InstantCook)]
    [InlineData("E_SmallFood", "", BoostTypeEnum.E_None)]
    public void One_boost_of_an_event_is_reported(string winStreak, string mysteryBox, BoostTypeEnum boost)
    {
        // A boost from the mystery box can come before one from the win streak, as the second case
        // shows. E_SmallFood is passed over even when it is the only one, which gives E_None.
        Assert.Equal(boost, GameBIManager.ChooseReported(Boosts(winStreak), Boosts(mysteryBox)));

        // Turns names into boosts, since attributes hold them more readably as text. A misspelt
        // name throws instead of being left out.
        static BoostTypeEnum[] Boosts(string names) =>
            [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<BoostTypeEnum>)];
    }

    /// <summary>An event that is played in the usual levels.</summary>
    private sealed class UsualLevels : IActivityLevels
    {
        /// <summary>
        /// Leaves the rules as they are, so the level plays as usual.
        /// </summary>
        public void ChangeRules(CopyConfig level, int activityLevelId)
        {
        }

        /// <summary>
        /// Gives the guests of level 1012 on the first map, whichever level is asked for.
        /// </summary>
        public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) =>
            Manager<MapConfigManager>.Instance.MapConfigDict[1].GetTimeLineConfigByLvId(1012);

        public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) => new Dictionary<int, int>();
    }
}
