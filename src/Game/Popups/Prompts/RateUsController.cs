/*
 * Runs the rating window in two stages. First the player taps stars, as often as they like, and
 * Choose redraws stars and face; then Send locks the choice, records the answer and swaps the send
 * button for two others. The number of stars kept from the first stage decides both the words
 * shown and where Tell leads. Except in Tell's branch for few stars, the window leaves through
 * Close, which passes on the caller's callback.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Social.Help;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Popups.Prompts;

/// <summary>The player gives stars, and the cat's face follows. Few stars lead to the helpers, many to the store's page.</summary>
public sealed class RateUsController : UIWindowController
{
    public const string Path = "Common/RateUs";

    private const string Board = "RateUs";
    private const int Most = 5;
    private const int Many = 4;

    private Action? _onCloseOver;
    /// <summary>
    /// 0 until the first tap, then 1 to 5; Send cannot be tapped while it is 0.
    /// </summary>
    private int _stars;

    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    public static bool Open(Action? onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<RateUsController>(Path, UIWindowType.PopupTip, window => window._onCloseOver = onCloseOver) is not null;

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        for (var star = 1; star <= Most; star++)
        {
            // Each handler needs its own copy: the loop has one variable for all turns, and every
            // star would otherwise choose 6, its value after the loop.
            var count = star;
            BindEvent($"{Board}/Stars/{star}", _ => Choose(count));
        }

        BindEvent(Board + "/Send", _ => Send());
        BindEvent(Board + "/Title/close", _ => Close());
        BindEvent(Board + "/Answers/LaterButton", _ => Close());
        BindEvent(Board + "/Answers/FirstButton", _ => Tell());
        GetItem<Button>(Board + "/Send")!.Interactable = false;
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        Say("&key.UI_rate_title", "&key.UI_rate_text");
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void Choose(int stars)
    {
        _stars = stars;
        for (var star = 1; star <= Most; star++)
        {
            // Only stars that were dark play their filling: going from 2 to 4 animates 3 and 4.
            // The check must come before SetActive, which would make them all look lit already.
            var look = GetItem($"{Board}/Stars/{star}/Look/Star")!;
            if (star <= stars && !look.ActiveSelf)
                GetItem<Animator>($"{Board}/Stars/{star}")!.Play("fill");
            look.SetActive(star <= stars);
        }

        // One star shares the face named 0, while 2 to 5 have faces of their own.
        foreach (var face in GetItem(Board + "/Faces")!.Children)
            face.SetActive(face.Name == $"{(stars < 2 ? 0 : stars)}");
        GetItem<Button>(Board + "/Send")!.Interactable = true;
    }

    /// <summary>The answer is given; now it can also be told to others.</summary>
    private void Send()
    {
        // Saved at once, so closing the window from here on no longer brings the question back.
        RateUsModel.Instance.Finish();
        for (var star = 1; star <= Most; star++)
            GetItem<Button>($"{Board}/Stars/{star}")!.Interactable = false;
        GetItem(Board + "/Send")!.SetActive(false);
        GetItem(Board + "/Answers")!.SetActive(true);
        GetItem(Board + "/Party")!.SetActive(_stars == Most);
        if (_stars >= Many)
            Say(_stars == Most ? "&key.UI_rate_five_title" : "&key.UI_rate_four_title", "&key.UI_rate_five_text", "&key.UI_rate_write");
        else
            Say("&key.UI_rate_two_title", "&key.UI_rate_two_text", "&key.UI_rate_tell");
    }

    private void Say(string heading, string text, string button = "")
    {
        GetItem<Label>(Board + "/Heading")!.Text = heading;
        GetItem<Label>(Board + "/Text")!.Text = text;
        GetItem<Label>(Board + "/Answers/FirstButton/Text")!.Text = button;
    }

    private void Tell()
    {
        if (_stars >= Many)
        {
            GamePages.OpenStore(_stars);
            Close();
            return;
        }

        // This callback takes the place of the one in Close, so it has to run _onCloseOver itself,
        // after the help window has been opened.
        Leave(GetItem(Board), closed: () =>
        {
            ContactUsController.Open();
            _onCloseOver?.Invoke();
        });
    }

    private void Close() => Leave(GetItem(Board), closed: _onCloseOver);
}
