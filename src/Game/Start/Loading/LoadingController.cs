using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Remote;
using Quillo.Game.Events;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Popups.Promotions;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sounds;
using Quillo.Game.Start.Privacy;
using Quillo.Game.States.Scenes;
using Quillo.Game.Store.Sales;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Start.Loading;

/// <summary>
/// Prepares the next scene while a kitchen warms up, and then asks for it. The first time in a run it brings the content up
/// to date and reads all tables.
/// </summary>
public sealed class LoadingController : Behaviour, IUpdate
{
    // How far the bar is when a stage is over, in percent.
    private const float ResDownloadOver = 70;
    private const float ConfigLoadOver = 85;
    private const float NextSceneLoadOver = 90;
    private const float ResPreloadOver = 100;

    /// <summary>The jug is put away.</summary>
    private const float EndSeconds = 0.2f;

    private readonly ContentUpdate _update = new();
    private object[] _parms = [];
    private LoadingBar _bar = null!;
    private bool _isPrivacyAccepted;

    /// <summary>The player has been asked whether to leave the game, and thinks about it.</summary>
    public bool ClickedBackButton { get; set; }

    private SceneType NextScene => (SceneType)_parms[0];

    private IReadOnlyList<string> Atlases => _parms switch
    {
        [SceneType.Home, ..] => SceneAtlases.OfHome(Rooms.GetHomeRoomId()),
        [_, EnterActivityParm parm] => SceneAtlases.OfEvent(Manager<ActivityList>.Instance.Find(parm.ActivityType)?.GetResFolder()),
        _ => SceneAtlases.Login,
    };

    private static SceneObject Overlay => Manager<UIManager>.Instance.Root.UILoading;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    /// <summary>A damaged or missing file may leave a scene without its first window, or the player without a room.</summary>
    private bool CanEnterNextScene => NextScene == SceneType.Login
        ? Stage.Templates.Find("UI/Cooking/Common/Login") is not null
        : Stage.Templates.Find("UI/Basic/UITemplates/UIDecorationMain") is not null && LevelResVisiter.IsRoomResReady(Rooms.GetHomeRoomId());

    /// <summary>Takes the next scene's type and what that scene is given.</summary>
    public void SetThroughParm(object[] parameters) => _parms = parameters;

    public void Update()
    {
        _bar.Goal = Math.Max(_bar.Goal, _update.Percent);
        _bar.Update();
    }

    /// <summary>Begins this screen's work anew, and asks the server again for what was missing.</summary>
    public void OnChooseRetry()
    {
        Manager<VersionManager>.Instance.EndProtect();
        SceneFsm.Instance.ClientInited = false;
        SceneFsm.Instance.ChangeScene(SceneType.Loading, _parms);
    }

    /// <summary>Goes back to the start, where the player can do without a network.</summary>
    public void OnChooseCancel()
    {
        Manager<VersionManager>.Instance.StartOfflineMode();
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Login);
    }

    protected override void OnFirstFrame()
    {
        Manager<AudioManager>.Instance.StopAllMusic();
        if (!Manager<Reachability>.Instance.HasNetwork)
            Manager<VersionManager>.Instance.StartOfflineMode();
        _bar = new LoadingBar(Overlay);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOADING_START);
        Object.Hear(OnPrivacyAccepted, PrivacyAcceptedEvent.EventType);
        Object.Hear(OnPrivacyRefused, PrivacyRefusedEvent.EventType);
        BackEventManager.Subscribe(OnBack, priority: 0, nameof(LoadingController));
        StartRoutine(Load());
    }

    protected override void OnDestroyed()
    {
        BackEventManager.UnSubscribe(OnBack, priority: 0);
    }

    private IEnumerator<Wait?> Load()
    {
        // First the screen shows, then its work begins.
        yield return Wait.EndOfFrame;
        if (!SceneFsm.Instance.ClientInited)
            Stage.Audio.Sounds.Load(AudioManager.SoundFolder);
        yield return Wait.For(StartRoutine(AskForPrivacy()));
        yield return Wait.For(StartRoutine(CheckAppVersion()));
        if (!SceneFsm.Instance.ClientInited)
        {
            if (AssetConfigController.Instance.UseAssetBundle)
                yield return Wait.For(StartRoutine(_update.Run()));

            _bar.Goal = ResDownloadOver;
            if (Stage.Assets.ReadsAhead)
                yield return Wait.For(Task.Run(StaticData.ReadAhead));
            else
                yield return Wait.Frame;
            InitClient();
        }
        else if (Manager<ChangeableConfig>.Instance.TakeChange())
        {
            InitClient();
        }

        if (NextScene == SceneType.Home)
        {
            Manager<ActivityModel>.Instance.RequestActivityInfosFromServer();
            Manager<NewEventModel>.Instance.GetUpdateInfo();
            Manager<PromotionManager>.Instance.RequestPromotions();
            Manager<StoreSaleModel>.Instance.RequestActivityInfosFromServer();
            Manager<SaleModel>.Instance.RequestActivityInfosFromServer();
            yield return Wait.For(StartRoutine(_update.GetRoom(Rooms.GetWantedRoomId())));
            Rooms.InitStorageAndOpenLevel();
        }

        _bar.Goal = ConfigLoadOver;
        if (!CanEnterNextScene)
        {
            TellOfMissingFiles();
            yield break;
        }

        _bar.Goal = NextSceneLoadOver;
        Stage.Assets.Expect(Atlases);
        yield return Wait.Until(() => !Stage.Assets.IsReadingAhead);
        _bar.Goal = ResPreloadOver;
        yield return Wait.Until(() => _bar.HasCaughtUp);
        var jug = Overlay.Get<Animator>()!;
        jug.Speed = 1;
        jug.Play("done");
        yield return Wait.Seconds(EndSeconds);

        // The next place would lie over a question that the player has not answered.
        yield return Wait.Until(() => NextScene == SceneType.Login || !Manager<UIManager>.Instance.Stack.Any(static window => window.IsOpen));

        // Nor is anything asked in the last frames, until this screen is gone.
        Manager<UIManager>.Instance.Root.EnableTouch(false, this);
        Manager<ResourcesManager>.Instance.CleanUp();
        SceneFsm.Instance.ChangeScene(NextScene, _parms);
    }

    /// <summary>The cook welcomes a new player before she begins to cook.</summary>
    private IEnumerator<Wait?> AskForPrivacy()
    {
        if (!Manager<PrivacyModel>.Instance.TryToShowPrivacy())
            yield break;
        var cook = Overlay.Find("Kitchen/Cook")!;
        cook.SetActive(false);
        yield return Wait.Until(() => _isPrivacyAccepted);
        cook.SetActive(true);
    }

    private void InitClient()
    {
        Manager<ConflictDialogManager>.Instance.InitConfigs();
        Manager<LocaleConfigManager>.Instance.InitConfigs();
        StaticData.Load();
        SceneFsm.Instance.ClientInited = true;
    }

    /// <summary>
    /// A program that is too old for the server stays here. The answer may come after the first picture; so the question is
    /// asked each time.
    /// </summary>
    private IEnumerator<Wait?> CheckAppVersion()
    {
        // A new installation plays with what came with it, and asks nobody yet.
        if (AssetConfigController.Instance.UseAssetBundle && Manager<PackagePatch>.Instance.IsFirstInstall())
            yield break;
        AppUpdateResult? result = null;
        Manager<AppVersionCheck>.Instance.CheckAppVersion(answer => result = answer);
        yield return Wait.Until(() => result is not null);
        if (result != AppUpdateResult.Force)
            yield break;
        AskForUpdate();
        yield return Wait.Until(static () => false);
    }

    /// <summary>Whoever comes back from the page with the new program is still in the old one.</summary>
    private static void AskForUpdate() => CommonUtils.OpenCommonConfirmWindow(
        new NoticeUIData
        {
            DescString = "&key.UI_update_app_desc_text",
            HasCloseButton = false,

            // The only button opens a web page, and nobody expects that of the key.
            IsLockSystemBack = true,
            OKCallback = static () =>
            {
                Global.OpenAppStore();
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_CHECK_UPDATE_OPEN_STORE);
            },
        },
        AskForUpdate);

    /// <summary>What is missing can't be had: there is no network, or what came was no good either.</summary>
    private void TellOfMissingFiles() => CommonUtils.OpenCommonConfirmWindow((Manager<VersionManager>.Instance.OfflineMode
        ? new NoticeUIData { Picture = NoticePicture.Network, Heading = "&key.UI_note_network_title", DescString = "&key.UI_note_network_text" }
        : new NoticeUIData { DescString = "&key.UI_files_fetch" }) with
    {
        OKButtonText = "&key.UI_button_retry_text",
        OKCallback = OnChooseRetry,
        HasCancelButton = NextScene != SceneType.Login,
        CancelButtonText = "&key.UI_BUTTON_Cancel",
        CancelCallback = OnChooseCancel,
        HasCloseButton = false,
    });

    private void OnPrivacyAccepted()
    {
        Manager<PrivacyModel>.Instance.SetPrivacyAgreed(true);
        _isPrivacyAccepted = true;
    }

    private void OnPrivacyRefused() => Manager<PrivacyModel>.Instance.TryToShowPrivacy();

    /// <summary>On the way to the start there is nothing to leave yet.</summary>
    private bool OnBack()
    {
        if (ClickedBackButton || NextScene == SceneType.Login)
            return true;
        ClickedBackButton = true;
        CookingDataUtils.OpenQuitGame(() => ClickedBackButton = false);
        return true;
    }
}
