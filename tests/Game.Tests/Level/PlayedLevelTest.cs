/*
 * Brings the whole game from login to the home scene, then lets derived tests enter a level, reach
 * its parts and wait for what happens there. Enter must come before anything that reads Level,
 * since the level collection belongs to a running level. Time is counted in steps of the host, 60
 * to a second.
 */
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Store;

namespace Quillo.Game.Tests.Level;

/// <summary>A whole level of the whole game, played by hand.</summary>
public abstract class PlayedLevelTest : WholeGameTest
{
    /// <summary>
    /// The order is fixed: the login scene must be there before the change to home is asked for,
    /// and home before the pockets are emptied. Each wait ends as soon as its condition holds, and
    /// after 60 steps at the latest.
    /// </summary>
    protected PlayedLevelTest()
    {
        Host.RunUntil(static () => SceneFsm.Instance.GetCurrSceneType() == SceneType.Login, 60);
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home);
        Host.RunUntil(static () => Main.Game.IsInHome(), 60);
        EmptyPockets();
    }

    protected override bool ChangesTables => true;

    protected static MyTinyGame Game => Main.Game.GetTinyGame();

    /// <summary>
    /// The mark only quiets the compiler. While LvCollection is null, the first access to a member
    /// of the level throws.
    /// </summary>
    protected static LevelCollection Level => Game.LvCollection!;

    protected static LevelResult Result => Level.LevelResult;

    protected static LevelInfo Info => Manager<GameBIManager>.Instance.LevelInfo;

    protected static GameEventDispatcher Events => Manager<GameEventDispatcher>.Instance;

    /// <summary>Who sits and waits, in the order of coming.</summary>
    protected static IReadOnlyList<Customer> Seated =>
        [.. Level.CustomerMgr.Customers.Where(guest => guest.State == CustomerStateEnum.E_WaitFinishing)];

    /// <summary>Enters a level and waits until it runs.</summary>
    protected void Enter(int levelId)
    {
        Play($"""
            level {levelId}
            until GameUI/TopGameUI
            gone UITransitionToCar
            """);
        // The window can be open and the transition gone while the game is still paused, so up to
        // 200 further steps are allowed for it to start.
        Assert.True(Host.RunUntil(static () => !Game.IsPause, 200));
    }

    protected static void GiveBoost(BoostTypeEnum boost, int count) =>
        Manager<StoreUIModel>.Instance.AddBoost((int)boost, count, new ItemChangeReasonArgs(ItemChangeReason.Debug));

    /// <summary>
    /// Seconds become whole steps, rounded to the nearest: 0.3 gives 18 and 5.2 gives 312.
    /// </summary>
    protected void Wait(float seconds) => Host.Run((int)MathF.Round(seconds * 60));

    /// <summary>Waits until this many guests have ordered.</summary>
    protected void WaitForGuests(int count) =>
        Assert.True(Host.RunUntil(() => Seated.Count(static guest => guest.OrderController.IsShow) >= count, 60 * 60));

    protected static CookComponent Cooker(string name) => Level.DeskCtr.Object.Find(name)!.Get<CookComponent>()!;

    /// <summary>What a label of a window shows.</summary>
    protected string Shown(string path) => new Engine.Driving.ObjectFinder(Stage).FindShown(path)?.Get<Label>()?.Text ?? "";
}
