using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Activities;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Level.Host;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Sdk.Assets.Check;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Social.Coupons;
using Quillo.Game.Start.Login;
using Quillo.Game.Start.SaveChoice;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Start;

/// <summary>
/// Shows the player what the parts below the game have to say: one thing after another, and none while a curtain or a
/// loading screen would lie above it. A level stands still meanwhile. What goes away unanswered is told again.
/// </summary>
public sealed class SDKEventsHandler : Behaviour
{
    /// <summary>Kept until the player has read that a save was unreadable: the file that it lies in now.</summary>
    private const string UnreadableKey = "UnreadableSave";

    private readonly Queue<(NoticeUIData Notice, Func<bool>? IsStillTrue)> _notices = [];
    private bool _isDiskFullTold;

    protected override void OnCreated()
    {
        Object.IsLasting = true;
        var events = Manager<EventManager>.Instance;
        events.Subscribe<AssetCheckClearEvent>(OnNotify);
        events.Subscribe<ConfirmWindowEvent>(OnNotify);
        events.Subscribe<DeepLinkEvent>(OnNotify);
        events.Subscribe<DiskFullEvent>(OnNotify);
        events.Subscribe<DownloadFileEvent>(OnNotify);
        events.Subscribe<AccountLoginOtherDeviceEvent>(OnNotify);
        events.Subscribe<ReauthFacebookAccessTokenComfirmEvent>(OnNotify);
        events.Subscribe<ProfileConflictEvent>(OnNotify);
        events.Subscribe<ProfileReplacedEvent>(OnNotify);
        Manager<StorageManager>.Instance.Noticed += OnNotify;
    }

    protected override void OnFirstFrame()
    {
        if (Manager<PreferenceStore>.Instance.HasKey(UnreadableKey))
            Tell(Unreadable());
        StartRoutine(TellInTurn());
    }

    protected override void OnDestroyed()
    {
        var events = Manager<EventManager>.Instance;
        events.Unsubscribe<AssetCheckClearEvent>(OnNotify);
        events.Unsubscribe<ConfirmWindowEvent>(OnNotify);
        events.Unsubscribe<DeepLinkEvent>(OnNotify);
        events.Unsubscribe<DiskFullEvent>(OnNotify);
        events.Unsubscribe<DownloadFileEvent>(OnNotify);
        events.Unsubscribe<AccountLoginOtherDeviceEvent>(OnNotify);
        events.Unsubscribe<ReauthFacebookAccessTokenComfirmEvent>(OnNotify);
        events.Unsubscribe<ProfileConflictEvent>(OnNotify);
        events.Unsubscribe<ProfileReplacedEvent>(OnNotify);
        Manager<StorageManager>.Instance.Noticed -= OnNotify;
    }

    private IEnumerator<Wait?> TellInTurn()
    {
        while (true)
        {
            yield return Wait.Until(() => _notices.Count > 0 && CanBeSeen());
            var told = _notices.Peek();
            if (told.IsStillTrue?.Invoke() == false)
            {
                _notices.Dequeue();
                continue;
            }

            Open(told.Notice);
            if (Main.Game.IsInTinyGame())
            {
                Main.Game.GetTinyGame().Hold(this);

                // Nobody who taps plates, or on from a result, means to choose between saves.
                if (NoticeController.Opened is { } window)
                    TapShield.Raise(window);
            }

            yield return Wait.Until(static () => !NoticeController.IsAnyOpen);
            if (Main.Game.IsInTinyGame())
                Main.Game.GetTinyGame().Release(this);
        }
    }

    /// <summary>Only the player's answer takes the notice off the list, before anything comes of that answer.</summary>
    private void Open(NoticeUIData notice)
    {
        var isAnswered = false;
        CommonUtils.OpenCommonConfirmWindow(
            notice with { OKCallback = () => Answer(notice.OKCallback), CancelCallback = () => Answer(notice.CancelCallback) },
            () => Answer(null));

        // Without its template nobody will ever read it.
        if (!NoticeController.IsAnyOpen)
            Answer(null);

        void Answer(Action? next)
        {
            if (!isAnswered)
                _notices.Dequeue();
            isAnswered = true;
            next?.Invoke();
        }
    }

    private static bool CanBeSeen() =>
        SceneFsm.Instance.GetCurrSceneType() is not (SceneType.Non or SceneType.Loading)
        && !NoticeController.IsAnyOpen
        && !Stage.Current.Pointer.Locks.AreHeld;

    /// <summary>The check has the screen for itself, and nobody is left who could tell anything.</summary>
    private void OnNotify(AssetCheckClearEvent raised)
    {
        Manager<UIManager>.Instance.Root.Object.Destroy();
        Object.Destroy();
    }

    private void OnNotify(ConfirmWindowEvent raised) => Tell(
        new NoticeUIData
        {
            DescString = raised.DescString,
            OKCallback = raised.OKCallback,
            OKButtonText = raised.OKButtonText,
            HasCancelButton = raised.HasCancelButton,
            CancelCallback = raised.CancelCallback,
            CancelButtonText = raised.CancelButtonText,
            HasCloseButton = raised.HasCloseButton,
        },
        raised.IsStillTrue);

    private void OnNotify(DeepLinkEvent raised)
    {
        DebugUtil.Log("DeepLinkEvent : path = {0} title = {1} content = {2}", raised.Route, raised.Title, raised.Content);
        Manager<DeepLinkModel>.Instance.OnWorking(raised);
    }

    private void OnNotify(DiskFullEvent raised)
    {
        _isDiskFullTold = true;
        var lacking = CommonUtils.MegabytesText(Manager<DownloadManager>.Instance.LackingRoom);
        Tell(CatNotice(NoticePicture.Disk, "disk") with { DescString = Texts.Get("&key.UI_note_download_text", lacking) });
    }

    private void OnNotify(DownloadFileEvent raised)
    {
        // Every file that finds no room says so.
        if (raised.Stage == DownloadFileEvent.DiskFull && !_isDiskFullTold)
            OnNotify(new DiskFullEvent());
        else if (raised.Stage == DownloadFileEvent.Finish)
            Manager<DelayActionManager>.Instance.DebounceInMainThread("DownloadFinish", 1000, TellOfDownloads);
    }

    /// <summary>With the last file, an event may have become whole.</summary>
    private static void TellOfDownloads()
    {
        Manager<ActivityModel>.Instance.CheckActivityResState();
        Manager<SaleModel>.Instance.CheckActivityResState();
        Manager<EventDispatcher>.Instance.DispatchEvent(new DownloadFinishEvent());
    }

    /// <summary>Until the player says so, this game does not take the account back. Whoever taps "Play" on the front says so.</summary>
    private void OnNotify(AccountLoginOtherDeviceEvent raised)
    {
        if (!SceneFsm.Instance.HasBeenHome)
            return;
        Tell(new NoticeUIData
        {
            DescString = "&key.UI_MULTIDEVICE_LOGIN_Msg",
            OKButtonText = "&key.UI_play_here",
            OKCallback = static () => Manager<AccountManager>.Instance.Login(),
            HasCancelButton = true,
            CancelButtonText = "&key.UI_button_go_on",
            HasCloseButton = false,
        });
    }

    /// <summary>The social network wants to see the player sign in again.</summary>
    private void OnNotify(ReauthFacebookAccessTokenComfirmEvent raised) => Tell(new NoticeUIData
    {
        DescString = "&key.UI_fb_accesstoken_ru_pwchange_text",
        OKCallback = static () => Manager<AccountManager>.Instance.BindFacebook(static isSignedIn =>
        {
            if (isSignedIn)
                Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(AccountManager.LoginStateChanged));
        }),
    });

    private static ulong Player => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId;

    private void OnNotify(ProfileConflictEvent raised) => StartRoutine(AskForSave(raised.Server));

    private static IEnumerator<Wait?> AskForSave(Profile server)
    {
        var player = Player;
        yield return Wait.Until(static () => CanBeSeen() && !Main.Game.IsInTinyGame());

        // Nobody chooses for somebody else, who has signed in meanwhile.
        if (Player == player)
            ChooseProgressController.Open(server);
    }

    /// <summary>All that was built on the old save is built anew on the way through the start.</summary>
    private void OnNotify(ProfileReplacedEvent raised)
    {
        Manager<SaleModel>.Instance.ResetUserGroup();
        Manager<PiggyBankActivityConfigManager>.Instance.ResetUserGroup();
        Manager<SetModel>.Instance.Init();
        if (raised.Clear)
            Manager<StorageManager>.Instance.RunOnce(StartingResources.Grant);
        if (IsBeforeGame)
            RepaintFront();
        else if (raised.Clear || ChooseProgressController.IsOpenWindow)
            StartAnew();
        else
            TellOfOtherSave();
    }

    private void TellOfOtherSave()
    {
        // A level that is nearly over may be won before they read it.
        Manager<StorageManager>.Instance.IsPlayed = Manager<ProfileExchange>.Instance.IsInLevel;
        Tell(new NoticeUIData { DescString = WhyReplaced, OKCallback = StartAnew, HasCloseButton = false });
    }

    /// <summary>On the front, or on the very first way there.</summary>
    private static bool IsBeforeGame =>
        SceneFsm.Instance.GetCurrSceneType() == SceneType.Login || SceneFsm.Instance.GetPreSceneType() == SceneType.Non;

    private static string WhyReplaced => Manager<ProfileExchange>.Instance switch
    {
        _ when Manager<StorageManager>.Instance.IsLost => "&key.UI_save_copy_found",

        // Somebody else has signed in.
        { IsChoiceOpen: true } => UIMsgBoxController.UI_CHOOSE_PROFILE_POPUP_SUCCESS_Content,
        { IsOwnCopy: true } => "&key.UI_save_copy_found",
        _ => "&key.UI_profile_force_use_server_profile_desc",
    };

    /// <summary>The save may speak another language than the front. Its windows stay: somebody may just be signing in.</summary>
    private static void RepaintFront()
    {
        SceneFsm.Instance.ClientInited = false;
        var texts = Manager<LocalizationManager>.Instance;
        var before = texts.GetCurrentLocale();
        texts.MatchLanguage();
        if (texts.GetCurrentLocale() != before)
            LocalizedTextLabel.Translate(Manager<UIManager>.Instance.Root.Object);
    }

    private static void StartAnew()
    {
        Manager<StorageManager>.Instance.IsPlayed = false;
        SceneFsm.Instance.ClientInited = false;
        Manager<LocalizationManager>.Instance.MatchLanguage();
        CookingDataUtils.BackToLogin();
    }

    private void OnNotify(PreferenceNotice notice)
    {
        Stage.Log.Warn(notice.Message);
        if (notice.Problem == PreferenceProblem.Unreadable)
            Manager<PreferenceStore>.Instance.SetString(UnreadableKey, notice.File);
        _isDiskFullTold |= notice.Problem == PreferenceProblem.DiskFull;
        switch (notice.Problem)
        {
            case PreferenceProblem.Unreadable:
                Tell(Unreadable());
                break;
            case PreferenceProblem.DiskFull:
                var room = CommonUtils.MegabytesText(DownloadManager.RoomForSaves);
                TellNotSaved(CatNotice(NoticePicture.Disk, "disk") with { DescString = Texts.Get("&key.UI_note_disk_text", room) });
                break;
            default:
                TellNotSaved(CatNotice(NoticePicture.Save, "save"));
                break;
        }
    }

    private static NoticeUIData Unreadable() => CatNotice(NoticePicture.Save, "unreadable") with
    {
        OKCallback = static () => Manager<PreferenceStore>.Instance.DeleteKey(UnreadableKey),
    };

    /// <summary>The player may go on or mend it and try again; it is saved as soon as that is possible in any case.</summary>
    private void TellNotSaved(NoticeUIData notice)
    {
        Tell(
            notice with
            {
                OKButtonText = "&key.UI_button_retry_text",
                OKCallback = () =>
                {
                    if (IsUnsaved())
                        TellNotSaved(notice);
                },
                HasCancelButton = true,
                CancelButtonText = "&key.UI_button_go_on",
            },
            IsUnsaved);

        static bool IsUnsaved() => !Manager<StorageManager>.Instance.SaveAndFlush();
    }

    private static NoticeUIData CatNotice(NoticePicture picture, string text) => new()
    {
        Picture = picture,
        Heading = $"&key.UI_note_{text}_title",
        DescString = $"&key.UI_note_{text}_text",
        HasCloseButton = false,
    };

    private void Tell(NoticeUIData notice, Func<bool>? isStillTrue = null)
    {
        if (_notices.All(waiting => waiting.Notice.DescString != notice.DescString))
            _notices.Enqueue((notice, isStillTrue));
    }
}
