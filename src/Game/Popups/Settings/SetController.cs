/*
 * Shows the settings as a radio and applies each change the moment it is made; there is no step
 * that confirms. PrivateAwake sets knobs and switches to the stored state and binds them,
 * OnOpenWindow fills in the texts, and OnReloadWindow refreshes just what may have changed behind
 * another window. The values themselves live in SetModel, NotificationManager and the screen; the
 * window keeps only a counter for its copy tick.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Animation;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Popups.Reminders;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Social;
using Quillo.Game.Social.Help;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Popups.Settings;

/// <summary>The kitchen's radio, on which the player sets the game.</summary>
public sealed class SetController : UIWindowController
{
    private const string Path = "Common/Set";
    private const string Radio = "Set";
    private const string Rows = Radio + "/Rows/";
    private const string Shine = Rows + "Reminders/Shine";
    private const float SecondsOfTick = 1;

    private static readonly Color SignedIn = new(0x2F, 0x8A, 0x36);

    /// <summary>
    /// Counts the taps on copy, so that a waiting CopyNumber can tell whether a later one has taken
    /// over.
    /// </summary>
    private int _copies;

    private static SetModel Model => Manager<SetModel>.Instance;

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal);

    /// <summary>For whoever has just heard of reminders: their switch shines until they are on.</summary>
    public static void OpenForReminders() =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal) as SetController)?.GetItem(Shine)!.SetActive(!Manager<NotificationManager>.Instance.IsOn);

    protected override void PrivateAwake()
    {
        BindEvent(Radio + "/close", _ => Leave(GetItem(Radio)));
        // The language window opens only after the radio has left, while account and help open
        // without closing it and lead back to OnReloadWindow.
        BindEvent(Rows + "Language", _ => LeaveFor(static () => Manager<UIManager>.Instance.OpenCookingWindow("Common/ChooseLanguage", UIWindowType.Normal)));
        BindEvent(Rows + "Account", static _ => FBLoginFirstController.Open("settings"));
        BindEvent(Rows + "Help", static _ => ContactUsController.Open());
        BindEvent(Rows + "Terms", static _ => GamePages.OpenTerms());
        BindEvent(Radio + "/Player/Copy", _ => StartRoutine(CopyNumber()));
        BindEvent(Radio + "/Quit", static _ => CookingDataUtils.OpenQuitGame());
        BindEvent(Radio + "/Version", static _ => TellOfUpdate());
        BindKnob("Music", Model.HasMusic, OnMusic);
        BindKnob("Sound", Model.HasSound, static isOn => Model.HasSound = isOn);
        BindSwitch("Reminders", Manager<NotificationManager>.Instance.IsOn, OnReminders);
        BindSwitch("FullScreen", Stage.Screen.IsFull, isOn => Stage.Screen.IsFull = isOn);
        // Full screen can change without this switch, so the window listens as well as sets.
        // OnDestroyed must take the handler off again, or the screen would go on calling a window
        // that is gone.
        Stage.Screen.FullScreenChanged += ShowFullScreen;
    }

    protected override void OnDestroyed() => Stage.Screen.FullScreenChanged -= ShowFullScreen;

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        ShowAccount();
        ShowReplies();
        ShowVersion();
        // One configured language must have the current locale as its key, since First throws when
        // it finds none.
        GetItem<Label>(Rows + "Language/Value")!.Text = Manager<LanguageModel>.Instance.GetCfg().First(static language => language.LKey == Language).DisStr;
        ShowMusic(Model.HasMusic);
    }

    /// <summary>The player comes back from their pass, or from the help desk.</summary>
    protected override void OnReloadWindow()
    {
        // A window that was in front may have shown the room info again when it closed, as this
        // one does in OnCloseWindow.
        IHomeWindow.Opened?.ShowRoomInfo(false);
        ShowAccount();
        ShowReplies();
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    /// <summary>
    /// Without a positive id the text is empty, which is how ShowAccount knows to hide the player's
    /// line.
    /// </summary>
    private static string Number => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId is > 0 and var id ? Utils.PlayerIdToString(id) : "";

    /// <summary>Of the program and its content, and the build if a build server has made it.</summary>
    private static string Version
    {
        // With build number 57 and branch main, " JBN:57 GITmain" follows the two versions. With
        // "-1", or without any AppInfo, they stand alone.
        get
        {
            var version = $"{OrvaneNativeBridge.VersionName} · {Manager<VersionManager>.Instance.GetResDesplayVersion()}";
            return AppInfo.Instance is { JenkinsBuildNumber: not "-1" } build ? $"{version} JBN:{build.JenkinsBuildNumber} GIT{build.GitBranchName}" : version;
        }
    }

    private static string Language => Manager<LocalizationManager>.Instance.GetCurrentLocale();

    private static bool IsSignedIn => Manager<FBModel>.Instance.IsSignedIn;

    private void BindKnob(string name, bool isOn, Action<bool> set)
    {
        // The stored state is set before the handler is bound, so opening the window neither plays
        // the click nor writes the setting back.
        var knob = GetItem(Radio + "/" + name)!;
        knob.Get<Toggle>()!.IsOn = isOn;
        if (isOn)
            knob.Get<Animator>()!.Play("on");
        BindValueChange(Radio + "/" + name, turned =>
        {
            knob.Get<Animator>()!.Play(turned ? "on" : "off");
            set(turned);

            // Only now, so that sounds can be heard to be on.
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        });
    }

    /// <summary>A tap anywhere on the row counts.</summary>
    private void BindSwitch(string name, bool isOn, Action<bool> set)
    {
        var toggle = GetItem<Toggle>(Rows + name + "/Switch")!;
        toggle.IsOn = isOn;
        toggle.SetListener(set);
        // The row only flips the toggle. Calling set here too would apply the change twice, as the
        // toggle's listener already does it.
        BindEvent(Rows + name, _ => toggle.IsOn = !toggle.IsOn);
    }

    /// <summary>A key does the same.</summary>
    private void ShowFullScreen() => GetItem<Toggle>(Rows + "FullScreen/Switch")!.IsOn = Stage.Screen.IsFull;

    private void OnReminders(bool isOn)
    {
        Manager<NotificationManager>.Instance.IsOn = isOn;
        // Either choice ends the shine, for the player has found the switch.
        GetItem(Shine)!.SetActive(false);
    }

    private void OnMusic(bool isOn)
    {
        Model.HasMusic = isOn;
        ShowMusic(isOn);
    }

    /// <summary>
    /// Changes only the look of the radio; the setting itself is written by OnMusic, so
    /// OnOpenWindow can call this freely.
    /// </summary>
    private void ShowMusic(bool isOn)
    {
        GetItem<Animator>(Radio + "/Display")!.Play(isOn ? "play" : "rest");
        GetItem<Animator>(Radio)!.Play(isOn ? "beat" : "still");
        GetItem<Label>(Radio + "/Display/Text")!.Text = isOn ? "&key.UI_set_on_air" : "&key.UI_set_quiet";
    }

    private void ShowAccount()
    {
        GetItem<Label>(Radio + "/Player/Number")!.Text = Number;

        // On the front of a new game nobody has a number yet.
        GetItem(Radio + "/Player")!.SetActive(Number.Length > 0);
        var state = GetItem<Label>(Rows + "Account/Value")!;
        state.Text = IsSignedIn ? "&key.UI_set_signed_in" : "&key.UI_set_signed_out";
        if (IsSignedIn)
            state.Color = SignedIn;
    }

    private void ShowReplies() => GetItem(Rows + "Help/Reminder")!.SetActive(Manager<RedPointCenter>.Instance.Get("menu.set") > 0);

    /// <summary>For whoever needs help. A dot says that there is a newer program.</summary>
    private void ShowVersion()
    {
        // Every status other than Newest counts as old, and only then can the version be tapped to
        // reach TellOfUpdate.
        var isOld = Manager<AppVersionCheck>.Instance.Status != AppUpdateResult.Newest;
        GetItem<Label>(Radio + "/Version/Text")!.Text = Version;
        GetItem<Button>(Radio + "/Version")!.Interactable = isOld;
        GetItem(Radio + "/Version/Newer")!.SetActive(isOld);
    }

    private static void TellOfUpdate() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = "&key.UI_update_suggested",
        OKButtonText = "&key.UI_update_get",
        OKCallback = GamePages.OpenUpdate,
        HasCancelButton = true,
        CancelButtonText = "&key.UI_offer_later",
    });

    private IEnumerator<Wait?> CopyNumber()
    {
        // Whoever copies once more sees the tick once more, and for as long.
        var copy = ++_copies;
        OrvaneNativeBridge.Copy(Number);
        ShowTick(false);
        // One frame without the tick, so that a second copy visibly starts it anew.
        yield return Wait.Frame;
        ShowTick(true);
        yield return Wait.Seconds(SecondsOfTick);
        // Copies at 0 and 0.4 seconds: the first wakes at 1.0 holding 1 while _copies is 2, and
        // leaves the tick alone; the second removes it at about 1.4.
        if (copy == _copies)
            ShowTick(false);
    }

    private void ShowTick(bool isDone)
    {
        GetItem(Radio + "/Player/Copy/Sheets")!.SetActive(!isDone);
        GetItem(Radio + "/Player/Copy/Done")!.SetActive(isDone);
    }

    /// <summary>
    /// The action runs as the callback of Leave, once the radio has closed, so the two windows do
    /// not overlap.
    /// </summary>
    private void LeaveFor(Action open) => Leave(GetItem(Radio), closed: open);
}
