/*
 * Sets up the game's subsystems in two groups, the framework first and the gameplay on top of it,
 * and names the state that stands for home. InitSubSystems asks SubSystemManager for each group
 * and fills it only when AddGroup returns true. The lists below are the single place where the
 * order of registration is set.
 */
using Quillo.Game.Data.Rows;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Popups;
using Quillo.Game.Popups.Reminders;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Social;
using Quillo.Game.Start.Places;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.Start;

/// <summary>Registers everything, in the order in which the subsystems need each other.</summary>
public sealed class MyGame : States.Game
{
    public override void EnterHome(Action? callback = null) => ChangeState(StateInHome.Instance(), callback);

    /// <summary>
    /// The two groups are tested separately, so a refused framework group does not keep the
    /// gameplay group from being added.
    /// </summary>
    protected override void InitSubSystems()
    {
        if (SubSystemManager.AddGroup("Framework"))
            AddFramework();
        if (SubSystemManager.AddGroup("Gameplay"))
            AddGameplay();
    }

    private void AddFramework()
    {
        SubSystemManager.AddSubSystem<ProfilerSystem>();
        SubSystemManager.AddSubSystem<CoroutineManager>();
        SubSystemManager.AddSubSystem<RecycleSystem>();
        SubSystemManager.AddSubSystem<SDKManagerPack>();
        SubSystemManager.AddSubSystem<RenderTextureFactory>();
    }

    /// <summary>
    /// A new subsystem belongs after those it needs and before those that need it; moving a line
    /// changes what is already registered when the next one is added.
    /// </summary>
    private void AddGameplay()
    {
        SubSystemManager.AddSubSystem<QualitySubSystem>();
        SubSystemManager.AddSubSystem<GameSettingSubSystem>();
        SubSystemManager.AddSubSystem<GamePauseManager>();
        // Code outside reaches this one through GlobalSystem, as StartingResources does for the
        // first diamonds and coins.
        SubSystemManager.AddSubSystem<DataVisiter>();
        SubSystemManager.AddSubSystem<StorageSubSystem>();
        SubSystemManager.AddSubSystem<CookingSubSystem>();
        SubSystemManager.AddSubSystem<AccountSubSystem>();
        SubSystemManager.AddSubSystem<NetworkSubSystem>();
        SubSystemManager.AddSubSystem<NotificationSubsystem>();
        SubSystemManager.AddSubSystem<FaceBookSubSystem>();
        SubSystemManager.AddSubSystem<DownloadRecorder>();
        SubSystemManager.AddSubSystem<UserData>();
        SubSystemManager.AddSubSystem<GameplayInfoManager>();
        SubSystemManager.AddSubSystem<RoomManager>();
        // The loading screen and StaticData.Load use this one through GlobalSystem, so it has to
        // be registered before loading starts.
        SubSystemManager.AddSubSystem<LevelManager>();
        SubSystemManager.AddSubSystem<StorySubSystem>();
        SubSystemManager.AddSubSystem<LevelResVisiter>();
        SubSystemManager.AddSubSystem<UISubSystem>();
        SubSystemManager.AddSubSystem<PopupSubSystem>();
        SubSystemManager.AddSubSystem<GuideSubSystem>();
        SubSystemManager.AddSubSystem<RedSpotSystem>();
        // Stands last, so that everything else is registered by the time it is added.
        SubSystemManager.AddSubSystem<GameStartWarmer>();
    }
}
