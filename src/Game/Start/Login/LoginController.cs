using Quillo.Engine.Animation;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Start.Login;

/// <summary>The restaurant front with the way into the game.</summary>
public sealed class LoginController : UIWindowController
{
    private const float SecondsBetweenTaps = 3;
    private const float WaitingTimeout = 30;
    private const float WaitingDelay = 0.5f;

    /// <summary>So long the player waits for the game server; the login may come later.</summary>
    private const float Patience = 8;

    private double _loginDataTime = double.NegativeInfinity;

    /// <summary>There is nothing before the front.</summary>
    public override bool OnBack() => false;

    private static bool IsLoggingIn =>
        Manager<AccountManager>.Instance.LoginStatus == LoginStatus.LOGIN_LOCKING || Manager<ProfileExchange>.Instance.IsBusy;

    private static bool IsAskingPlayer => Manager<AccountManager>.Instance.IsAskingPlayer || Manager<ProfileExchange>.Instance.InConflict;

    internal static void SendLoginEvent() => Manager<SDK>.Instance.DataProvider?.TrackEvent("social_login", 0, "{}");

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent("PlayButton", _ => OnClickPlayButton());
        BindEvent("LanguageButton", static _ => Manager<UIManager>.Instance.OpenCookingWindow("Common/ChooseLanguage", UIWindowType.PopupTip));
        BindEvent("SetButton", static _ => SetController.Open());
        BindEvent("SaveProgressButton", static _ => SaveProgressController.Open());
        Object.Hear(ShowSaveProgressButton, AccountManager.LoginStateChanged);
        BindEvent("Scene/Cat", static cat => cat.Get<Animator>()!.Play("hop"), playSound: false);
    }

    protected override void OnFirstFrame()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_LOGIN_SCREEN);
        Manager<StorageManager>.Instance.RunOnce(StartingResources.Grant);
    }

    protected override void OnOpenWindow()
    {
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.bgm_opening);
        ShowSaveProgressButton();
    }

    /// <summary>Whoever has every account there is needs no other.</summary>
    private void ShowSaveProgressButton() => GetItem("SaveProgressButton")!.SetActive(
        !Manager<AccountManager>.Instance.HasBindFacebook || Manager<AppleLoginManager>.Instance.CanShowAppleLogin);

    private void OnClickPlayButton()
    {
        if (Stage.Time.RealNow - _loginDataTime < SecondsBetweenTaps)
            return;
        _loginDataTime = Stage.Time.RealNow;
        Manager<WaitingManager>.Instance.OpenWindow(WaitingTimeout, WaitingDelay);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOGIN_TAP_PLAY);
        StartRoutine(EnterGame());
    }

    /// <summary>The player goes on also when the login fails, or when the server takes too long.</summary>
    private IEnumerator<Wait?> EnterGame()
    {
        // What the game has asked by itself may bring another save than this one.
        var patience = Patience;
        yield return Wait.Until(() => !IsLoggingIn || IsOver());
        bool? hasLogin = null;
        Manager<AccountManager>.Instance.Login(result => hasLogin = result);
        yield return Wait.Until(() => hasLogin is not null || IsOver());
        if (hasLogin == true)
        {
            SendLoginEvent();
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_GAME_LOADING_START);
        }

        Manager<WaitingManager>.Instance.CloseWindow();
        Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm());

        // While the player is asked something, the server does not keep them waiting.
        bool IsOver()
        {
            patience = IsAskingPlayer ? Patience : patience - Stage.Time.RealDelta;
            return patience < 0;
        }
    }
}
