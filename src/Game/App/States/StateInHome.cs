/*
 * Runs the home as one state of the game's FSM. Enter readies the client, enters its current
 * world, starts the music and hands OpenHome to the story system as the step after the stories.
 * OpenHome then picks the decoration window or the first level, depending on the home guide. Exit
 * takes down world, room and window before the next state enters.
 */
using System.Globalization;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Root;
using Quillo.Game.App.Subsystems;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.App.States;

/// <summary>The home: the current room with its window.</summary>
public sealed class StateInHome : FSMState<Root.Game>
{
    private const int FirstHomeGuide = 1;
    private const int FirstLevel = 1011;

    public static StateInHome Instance() => Manager<StateInHome>.Instance;

    /// <summary>The room is shown first, then its stories are told, and only then the player gets the buttons.</summary>
    public void Enter(Root.Game entity)
    {
        var client = Manager<ClientMgr>.Instance;
        client.Init();
        client.EnterWorld(client.CurrWorldId);
        EnergyUtils.OnGameResReady();
        Manager<AudioManager>.Instance.StopAllSound();
        Manager<UIManager>.Instance.Root.WorldRoot.Find("BlackMask")?.SetActive(false);
        HomeMusic.Play();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_ENTER_ROOM);
        Manager<AdLogicModel>.Instance.GetRemotoConfig();
        Manager<DynamicLevelModel>.Instance.GetRemotoConfig();

        // The invariant culture keeps the text the same in every language setting: level 1011 is
        // passed as "1011".
        var lastLevel = client.CurrentLastFightLevelId.ToString(CultureInfo.InvariantCulture);
        GlobalSystem<StorySubSystem>.Instance.StartTamselStory(TamselStoryType.LeaveCookingToRoom, lastLevel, OpenHome);
    }

    public void Exit(Root.Game entity)
    {
        GlobalSystem<QualitySubSystem>.Instance.AutoApply();
        Manager<ClientMgr>.Instance.ExitWorld();
        GlobalSystem<RoomManager>.Instance.ExitRoom();
        // Runs on a first visit too, where OpenHome went straight to the level and did not open
        // this window.
        Manager<UIManager>.Instance.CloseWindow(UINameConst.UIDecorationMain, destroy: true);
    }

    private static void OpenHome()
    {
        // With guide 1 finished, the window opens and the return keeps the player at home;
        // otherwise level 1011 starts.
        if (GlobalSystem<GuideSubSystem>.Instance.IsFinished(FirstHomeGuide, checkSave: true))
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_BLUE_PRINT_START);
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIDecorationMain, true);
            return;
        }

        // The first visit begins with a level, before the player has seen the home's buttons.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_FIRST_ENTER_LEVEL_1_1);
        CookingDataUtils.PlayLevel(FirstLevel);
    }
}
