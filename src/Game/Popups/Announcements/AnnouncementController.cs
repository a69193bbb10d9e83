/*
 * Shows one announcement as a letter with a title, a text and a picture, and leads on to what it
 * tells of. Open creates the window and then hands it the announcement through SetData, which
 * fills the labels. Closing the letter runs only the caller's callback, while the Show button
 * first follows the way that FindWay picks and then runs the same callback, so whoever waits for
 * the letter hears of its end on both paths.
 */
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Social.Letters;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Protocol;
using MsgType = Quillo.Protocol.Announcement.Types.MsgType;

namespace Quillo.Game.Popups.Announcements;

/// <summary>A letter that tells what is new, and shows it.</summary>
public sealed class AnnouncementController : UIWindowController
{
    private const string Path = "Common/Announcement";
    private const string Letter = "Letter";

    /// <summary>
    /// Starts as an empty announcement, so that FindWay needs no check for null before SetData has
    /// run.
    /// </summary>
    private Announcement _announcement = new();
    private Action? _onCloseOver;

    private static LocalizationManager Language => Manager<LocalizationManager>.Instance;

    /// <returns>Whether it has opened.</returns>
    public static bool Open(Announcement announcement, Action? onCloseOver)
    {
        // On false the callback has not been taken over and won't run, so the caller has to go on
        // by itself.
        if (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) is not AnnouncementController letter)
            return false;
        letter.SetData(announcement, onCloseOver);
        return true;
    }

    public override bool OnBack()
    {
        // The callback goes to Leave instead of being run here, since it belongs to the end of the
        // closing.
        Leave(GetItem(Letter), closed: _onCloseOver);
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Letter + "/Sheet/Corner/close", _ => OnBack());
        BindEvent(Letter + "/Show", _ => Leave(GetItem(Letter), closed: Show));
    }

    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void SetData(Announcement announcement, Action? onCloseOver)
    {
        (_announcement, _onCloseOver) = (announcement, onCloseOver);
        // The three known types have fixed phrases and ignore the texts that were sent; only other
        // types use those, by language. The card goes to Postcard along with the announcement's
        // own picture address.
        var (title, text, card) = announcement.MsgType switch
        {
            MsgType.NewRestaurant => ("&key.UI_news_restaurant_title", "&key.UI_game_announcement_new_map_msg", "card-opening"),
            MsgType.NewEvent => ("&key.UI_news_event_title", "&key.UI_game_announcement_new_event_msg", "card-party"),
            MsgType.NewFeature => ("&key.UI_news_feature_title", "&key.UI_game_announcement_new_feature_msg", "card-biscuit"),
            _ => (Choose(announcement.LocaleMsgTitles, announcement.MsgTitle), Choose(announcement.LocaleMsgInfos, announcement.MsgText), "card-pigeon"),
        };
        GetItem<Label>(Letter + "/Sheet/Heading")!.Text = title;
        GetItem<Label>(Letter + "/Sheet/Text")!.Text = text;
        Postcard.Show(GetItem(Letter)!, announcement.ImgUrl, card);
        // The label follows the same choice as the tap. A new restaurant without a link has a way
        // and gets the label for showing; a new event without one has none, and its button merely
        // closes the letter.
        GetItem<Label>(Letter + "/Show/Text")!.Text = FindWay() is null ? "&key.UI_pass_lovely" : "&key.UI_news_show";
    }

    /// <summary>In the player's language, or else in English.</summary>
    private static string Choose(IDictionary<string, string> texts, string otherwise) =>
        Language.MarkPhrases(texts.TryGetValue(Language.GetCurrentLocale(), out var text) || texts.TryGetValue("en", out text) ? text : otherwise);

    private void Show()
    {
        // The way comes first, so its place is already asked for when the callback lets the caller
        // go on.
        FindWay()?.Invoke();
        _onCloseOver?.Invoke();
    }

    /// <summary>A letter leads to a place in the game that it may name, or to a web page; null when it only tells.</summary>
    private Action? FindWay() => _announcement switch
    {
        { Link: "settings" } => SetController.OpenForReminders,
        { Link: "street" } or { MsgType: MsgType.NewRestaurant } => static () => CookingDataUtils.OpenCookingStart(-1),
        { Link: ['h', 't', 't', 'p', ..] link } => () => Global.OpenWebPage(link),
        _ => null,
    };
}
