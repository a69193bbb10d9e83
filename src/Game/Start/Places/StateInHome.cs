using System.Globalization;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Opening;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Host;
using Quillo.Game.Net.Players;
using Quillo.Game.Social.Coupons;
using Quillo.Game.Social.Help;
using Quillo.Game.Sounds;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Start.Places;

/// <summary>The home: the current room with its window.</summary>
public sealed class StateInHome : FSMState<States.Game>
{
    /// <summary>The mayor opens the Food Street.</summary>
    private const int FoodStreetDialog = 1000051;

    private static RoomLevel? Room => GlobalSystem<LevelManager>.Instance.CurrentRoomLevel;

    public IReadOnlyList<string> Atlases => SceneAtlases.OfHome(GlobalSystem<LevelManager>.Instance.GetHomeRoomId());

    public GamePlace Place => GamePlace.Home;

    public static StateInHome Instance() => Manager<StateInHome>.Instance;

    /// <summary>The room is shown first, then its stories are told, and only then the player gets the buttons.</summary>
    public void Enter(States.Game entity)
    {
        var client = Manager<ClientMgr>.Instance;
        client.Init();
        client.EnterWorld(client.CurrWorldId);
        EnergyUtils.OnGameResReady();
        Manager<AudioManager>.Instance.StopAllLoops();
        Manager<UIManager>.Instance.Root.WorldRoot.Find("BlackMask")?.SetActive(false);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_ENTER_ROOM);
        QuilloBI.SendDecoEvent("enter_room", Room);
        FindGroup();
        Manager<AdLogicModel>.Instance.GetRemotoConfig();
        Manager<DynamicLevelModel>.Instance.GetRemotoConfig();
        Manager<DeepLinkModel>.Instance.TryClaimCoupon();
        Manager<ContactUsModel>.Instance.CheckReplies();

        Manager<CGVideoManager>.Instance.TryStartCG(startAction: null, StartNormal);
    }

    public void Exit(States.Game entity)
    {
        GlobalSystem<QualitySubSystem>.Instance.AutoApply();
        Manager<ClientMgr>.Instance.ExitWorld();
        GlobalSystem<RoomManager>.Instance.ExitRoom();

        // What is still open belongs to this home, also when it opened while the curtain closed. The next home would lie over it.
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        Manager<UIManager>.Instance.CloseWindow(UINameConst.UIDecorationMain, destroy: true);
    }

    /// <summary>Levels and videos go by what is expected of the player; what was known last time holds until the server has answered.</summary>
    private static void FindGroup()
    {
        var player = Manager<PlayerPropertiesManager>.Instance;
        if (!player.IsInitialized)
            player.Init(_ => player.FetchPlayerPurchaseType());
    }

    /// <summary>First the street has its say, then whoever saw the last level, then the room.</summary>
    private static void StartNormal()
    {
        HomeMusic.Play();
        var stories = GlobalSystem<StorySubSystem>.Instance;
        var lastLevel = Manager<ClientMgr>.Instance.CurrentLastFightLevelId;

        // Whoever closed the game in the first level of all goes back to it.
        if (CommonUtils.IsPassedLevel(lastLevel) || (lastLevel > 0 && (lastLevel != LevelIds.First || CommonUtils.LevelFailedTimes(lastLevel) > 0)))
            GlobalSystem<GuideSubSystem>.Instance.SetFinished(GuideId.ForceEnterCooking);
        stories.StartDialog(
            Manager<FSModel>.Instance.IsCurrentFSOpenNow ? FoodStreetDialog : 0,
            () => stories.StartTamselStory(TamselStoryType.LeaveCookingToRoom, lastLevel.ToString(CultureInfo.InvariantCulture), TellOfRoom));
    }

    private static void TellOfRoom()
    {
        if (GlobalSystem<StorySubSystem>.Instance.StartDialog(Room?.FirstEnterDialog ?? 0, OpenHome))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_NEW_ROOM, Room!.GetID().ToString(CultureInfo.InvariantCulture));
    }

    private static void OpenHome()
    {
        if (GlobalSystem<GuideSubSystem>.Instance.IsFinished(GuideId.ForceEnterCooking) || CommonUtils.IsPassedLevel(LevelIds.First))
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_BLUE_PRINT_START);
            GlobalSystem<StorySubSystem>.Instance.StartDialog(
                Room?.FirstEndBlueBrintDialog ?? 0,
                static () => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIDecorationMain));
            return;
        }

        // The first visit begins with a level, before the player has seen the home's buttons.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_FIRST_ENTER_LEVEL_1_1);
        CookingDataUtils.PlayLevel(LevelIds.First);
    }
}
