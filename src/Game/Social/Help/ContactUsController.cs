/*
 * Shows the talk with the helpers and sends new questions, with ContactUsModel doing the requests
 * and ContactUsCell drawing the bubbles. Opening the window restores the draft and calls Refresh,
 * which ends in Show or ShowOffline. Send passes the text to the model, and OnSent shows it at
 * once and then refreshes the list. A waiting window covers both requests, and callbacks must
 * close it even if this window is gone by then.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Net;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Social.Help;

/// <summary>The help desk, where the player asks and reads what the helpers say.</summary>
public sealed class ContactUsController : UIWindowController
{
    private const string Path = "Common/ContactUs";
    private const string Panel = "ContactUs";
    private const string List = Panel + "/Scroll View";
    private const int MaxInputLength = 2000;
    private const float ListTimeout = 10;
    private const float SendTimeout = 30;
    private const float ShakeSeconds = 0.3f;
    /// <summary>
    /// Divided by 60 in ScrollToEnd, so the scroll waits 2 / 60, about 0.03 seconds.
    /// </summary>
    private const int FramesUntilLaidOut = 2;

    /// <summary>
    /// Mood and talk run on separate tracks, so clearing the talk track leaves the mood playing.
    /// </summary>
    private const int MoodTrack = 1;
    private const int TalkTrack = 2;
    private const float TalkSeconds = 1.5f;

    private static ContactUsModel Model => Manager<ContactUsModel>.Instance;

    private TextField Input => GetItem<TextField>(Panel + "/InputField")!;

    private Figure Cook => GetItem<Figure>("Cook/Guide")!;

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal);

    public override bool OnBack()
    {
        Leave(GetItem(Panel), closed: static () => Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_PopupClose));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => OnBack());
        BindEvent(Panel + "/SendButton", _ => Send());
        Input.Changed += text =>
        {
            // Five typed characters read as "5/2000".
            GetItem<Label>(Panel + "/Count")!.Text = $"{text.Length}/{MaxInputLength}";
            // Stored on each change, so closing the window needs no saving step.
            Model.Draft = text;
        };
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        Input.Text = Model.Draft;
        Manager<WaitingManager>.Instance.OpenWindow(ListTimeout);
        Refresh();
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void Refresh() => Model.GetMessageList(
        answer =>
        {
            // The waiting window is not part of this one, so it closes before the check that may
            // skip the rest.
            Manager<WaitingManager>.Instance.CloseWindow();
            if (!Object.IsDying)
                Show(answer.Messages);
        },
        () =>
        {
            Manager<WaitingManager>.Instance.CloseWindow();
            if (!Object.IsDying)
                ShowOffline();
        });

    private void Show(IReadOnlyList<UserComplainMessage> messages)
    {
        // The answer holds the whole talk, so old bubbles go first; otherwise a refresh after
        // sending would show them twice.
        GetItem(List + "/Viewport/Content")!.DestroyChildren();
        foreach (var message in messages)
            Add(message);
        GetItem(Panel + "/Offline")!.SetActive(false);
        GetItem(Panel + "/New")!.SetActive(messages.Count == 0);
        ScrollToEnd();
        Cook.Play(MoodTrack, messages.Count == 0 ? "smiling" : "pointing", loops: false);
        if (messages.Count > 0)
            Talk();
    }

    /// <summary>The server does not know yet who asks.</summary>
    private static bool IsTooEarly => IHomeWindow.Opened is null && Manager<APIManager>.Instance is { HasNetwork: true, HasLogin: false };

    private void ShowOffline()
    {
        Cook.Play(MoodTrack, "worried", loops: false);
        GetItem(Panel + "/New")!.SetActive(false);
        // The offline panel appears only over an empty list. Bubbles already shown, such as a
        // question just sent, stay readable when the refresh fails.
        GetItem(Panel + "/Offline")!.SetActive(GetItem(List + "/Viewport/Content")!.Children.Count == 0);
        GetItem<Label>(Panel + "/Offline/Text")!.Text = IsTooEarly ? "&key.UI_help_closed_text" : "&key.UI_help_offline_text";
    }

    private void Talk()
    {
        Cook.Play(TalkTrack, "talk", loops: true);
        Cook.Object.After(TalkSeconds, () => Cook.ClearTrack(TalkTrack));
    }

    private void Add(UserComplainMessage message)
    {
        // Kinds without a template are skipped and leave no gap in the list.
        if (ContactUsCell.TemplateOf(message) is { } template)
            Stage.Templates.Make(template, GetItem(List + "/Viewport/Content"))!.Add<ContactUsCell>().Init(message);
    }

    /// <summary>
    /// New bubbles change the scroll range only once they are laid out, so the range is read after
    /// the delay, not before it. Stopping first keeps a running scroll from carrying on.
    /// </summary>
    private void ScrollToEnd() => Object.After(FramesUntilLaidOut / 60f, () =>
    {
        var list = GetItem<ScrollView>(List)!;
        list.Stop();
        list.ScrollTo(list.Range);
    });

    private void Send()
    {
        // Spaces alone count as nothing: "  " becomes length 0, which shakes the field and sends
        // no request. Other text goes out without its outer spaces.
        var text = Input.Text.Trim();
        if (text.Length == 0)
        {
            Input.Transform.ShakePlace(4, ShakeSeconds);
            Tell("&key.UI_contactus_panel_input_popup_text");
        }
        else
        {
            Manager<WaitingManager>.Instance.OpenWindow(SendTimeout);
            Model.SenMyMessage(text, OnSent, OnNotSent);
        }
    }

    /// <summary>The helpers answer at once.</summary>
    private void OnSent(UserComplainMessage message)
    {
        // Normally the waiting window stays open until Refresh closes it. When this window is
        // dying no refresh follows, so it has to be closed here.
        if (Object.IsDying)
        {
            Manager<WaitingManager>.Instance.CloseWindow();
            return;
        }

        Input.Text = "";
        GetItem(Panel + "/New")!.SetActive(false);
        GetItem(Panel + "/Offline")!.SetActive(false);
        // The bubble comes from the message built on the device, so it is visible before the
        // server's list replaces it.
        Add(message);
        Refresh();
    }

    private void OnNotSent()
    {
        Manager<WaitingManager>.Instance.CloseWindow();
        if (!Object.IsDying)
            Tell(IsTooEarly ? "&key.UI_help_closed_text" : "&key.UI_contactus_panel_send_err_text");
    }

    private static void Tell(string text) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text });
}
