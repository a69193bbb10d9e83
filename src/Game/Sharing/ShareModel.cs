using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Ads;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Systems;
using Quillo.Game.UI.Waiting;
using Quillo.Game.Utilities;
using Quillo.Protocol;

namespace Quillo.Game.Sharing;

/// <summary>Lets players tell others what they have done: with a picture, some words and a link to a page about it.</summary>
public sealed class ShareModel
{
    private const string NamePlace = "%NAME";
    private const string ActivityPage = "activity_share";

    /// <summary>So many seconds a player waits for the server. What is shared is worth it without a picture on its page, too.</summary>
    private const float Patience = 5;
    private const float SecondsBeforeSpinner = 0.5f;

    public static string APP_NAME => Texts.Get("&key.NAME");

    /// <summary>Tells the server whom a new player was invited by.</summary>
    public static string InviteCode => $"{Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId}";

    /// <summary>An invitation brings gems when somebody comes. Nobody can come to a server that this game has for itself.</summary>
    public static bool InvitationPays => ConfigurationController.Instance.IsServerShared;

    /// <summary>The words of an invitation, with its link if there is one.</summary>
    public static string Invitation => WithLink(Texts.Get("&key.UI_social_invite_card_msg"), InviteLink);

    public bool CanShare => Sheet is not null;

    private static string InviteLink => LinkTo("invite", "invite_code=" + InviteCode);

    private static IShareSheet? Sheet => Stage.Current.Services.Find<IShareSheet>();

    /// <summary>The address of a page for whoever follows a link.</summary>
    /// <param name="page">Its name.</param>
    /// <param name="suffix">What it is about: pairs of a key and a value that is fit for an address.</param>
    public static string CombineUrl(string page, string suffix) =>
        $"{ConfigurationController.Instance.APIServerURL}/landing_page/{page}?locale={Manager<LocalizationManager>.Instance.GetCurrentLocale()}&{suffix}";

    /// <param name="name">The achievement's name in the player's language.</param>
    public void ShareAchievement(string name) => Share(
        "share_achievement_1",
        Texts.Get("&key.UI_share_achievement_title", name),
        Texts.Get("&key.UI_share_achievement_msg"),
        LinkTo("achivements", "name=" + Uri.EscapeDataString(name)),
        name);

    /// <param name="cardId">A card of the album.</param>
    /// <param name="card">Its picture, or the big one that its page makes up.</param>
    public void ShareGalleryCard(int cardId, Sprite? card) => Share(
        "share_Gallery_1",
        Texts.Get("&key.UI_social_share_gallery_title"),
        Texts.Get("&key.UI_social_share_gallery_msg"),
        LinkTo("gallery_share", $"id={cardId}"),
        card: card);

    /// <summary>The same for a big picture whose pieces are all there.</summary>
    /// <param name="name">The picture's name in the player's language.</param>
    /// <param name="puzzle">The whole of it.</param>
    public void SharePuzzle(string name, Sprite? puzzle) => Share(
        "share_Gallery_1",
        Texts.Get("&key.UI_social_share_puzzle_title", name),
        Texts.Get("&key.UI_social_share_gallery_msg"),
        LinkTo(ActivityPage, "name=" + Uri.EscapeDataString(name)),
        card: puzzle);

    /// <summary>Tells others of a restaurant that was opened.</summary>
    public void ShareRestaurant(int mapId)
    {
        var map = Manager<WorldConfigManager>.Instance.GetWorldMapConfig(mapId);
        var name = Texts.Get(map?.MapName ?? "");
        Share(
            "share_level",
            Texts.Get("&key.UI_share_unlock_restaurant_title"),
            Texts.Get("&key.UI_restaurant_share_msg", name),
            LinkTo("share", $"map=map{mapId}"),
            name,
            map?.MapUnlockImage ?? "");
    }

    /// <summary>Asks friends to join.</summary>
    public void SystemInvite() => Invite(byMessenger: false);

    /// <summary>The same in the messenger of the social network, or like the other one where there is none.</summary>
    public void MessagerInvite() => Invite(byMessenger: true);

    /// <summary>Shows others how nice it is at the player's home.</summary>
    public void ShareImg(byte[] jpeg)
    {
        GlobalSystem<GamePauseManager>.Instance.RegisterPauseReason(GamePauseManager.PauseReasonMask.Share);
        Sheet?.Share(new SharedThing(
            Texts.Get("&key.UI_share_home_title"), Texts.Get("&key.UI_social_invite_share_msg"), jpeg));
    }

    /// <summary>Draws what the player has reached in an event, and shares it with a page that shows the same picture.</summary>
    /// <param name="template">What is drawn.</param>
    /// <param name="fill">Writes into it what was reached.</param>
    /// <param name="activity">The event's name, a text.</param>
    /// <param name="title">A text.</param>
    /// <param name="text">A text too.</param>
    public void ShareDrawn<T>(string template, Action<T> fill, string activity, string title, string text)
        where T : Behaviour, new()
    {
        if (Draw(template, fill) is not { } picture)
            return;
        var link = LinkTo(ActivityPage, "name=" + Uri.EscapeDataString(Texts.Get(activity)));
        UploadImageAndShare(picture, WithName(Texts.Get(title)), Texts.Get(text), link);
    }

    /// <summary>Empty on a server that this game has for itself: there, a link would lead friends to their own machines.</summary>
    private static string LinkTo(string page, string suffix) => ConfigurationController.Instance.IsServerShared ? CombineUrl(page, suffix) : "";

    private static string WithLink(string text, string link) => link.Length == 0 ? text : $"{text}\r\n{link}";

    private static void Invite(bool byMessenger) => Share(
        "share_invite_1",
        InvitationPays
            ? Texts.Get("&key.UI_social_invite_share_title", $"{Manager<GameConfigManager>.Instance.GlobalConfig.InviteRewardDiamond}")
            : Texts.Get("&key.UI_friends_flat_free"),
        Texts.Get("&key.UI_social_invite_card_msg"),
        InviteLink,
        byMessenger: byMessenger);

    private static void Share(
        string picture, string title, string text, string link, string caption = "", string front = "", Sprite? card = null, bool byMessenger = true)
    {
        if (Draw<SharedPicture>("UI/Share/" + picture, drawn => drawn.Show(caption, front, card)) is { } jpeg)
            UploadImageAndShare(jpeg, WithName(title), WithName(text), link, byMessenger);
    }

    /// <summary>Whoever follows the link, if there is one, sees the same picture there, unless the server has not taken it in time.</summary>
    private static void UploadImageAndShare(byte[] picture, string title, string text, string link, bool byMessenger = true)
    {
        var stage = Stage.Current;
        var lastMoment = stage.Time.RealNow + Patience;
        string? address = null;
        if (link.Length == 0 || Manager<APIManager>.Instance is not { HasNetwork: true, HasLogin: true } server)
        {
            Open();
            return;
        }

        Manager<WaitingManager>.Instance.OpenWindow(Patience, SecondsBeforeSpinner);
        server.Send<CUploadFile, SUploadFile>(
            new CUploadFile { File = new Quillo.Protocol.File { FileType = "jpg", FileData = Google.Protobuf.ByteString.CopyFrom(picture) } },
            answer => address = answer.FileRul,
            (code, reason, _) =>
            {
                stage.Log.Warn($"Upload image failed {code} {reason}");
                address = "";
            });
        stage.Routines.Start(OpenLater());

        IEnumerator<Wait?> OpenLater()
        {
            yield return Wait.Until(() => address is not null || stage.Time.RealNow >= lastMoment);
            Manager<WaitingManager>.Instance.CloseWindow();
            Open();
        }

        void Open()
        {
            Manager<AdLogicManager>.Instance.SpecialOrder = true;
            var page = string.IsNullOrEmpty(address) ? link : $"{link}&imgUrl={Uri.EscapeDataString(address)}";
            if (!byMessenger || !OpenMessenger(page, address ?? "", title, text))
                Sheet?.Share(new SharedThing(title, WithLink(text, page), picture));
        }
    }

    /// <summary>Sends a card that leads to the link.</summary>
    /// <returns>Whether there is a messenger.</returns>
    private static bool OpenMessenger(string link, string picture, string title, string text) =>
        link.Length > 0 && Manager<FacebookManager>.Instance.MessangerShare(
            link,
            picture,
            GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig(ColorGlobalStringConfigKey.FacebookPageId),
            title,
            text,
            Texts.Get("&key.UI_button_playnow"));

    private static string WithName(string text) => text.Replace(NamePlace, APP_NAME, StringComparison.Ordinal);

    /// <summary>Null, and a line in the log, when there is no such picture or no room for it.</summary>
    private static byte[]? Draw<T>(string template, Action<T> fill)
        where T : Behaviour, new()
    {
        var folder = Path.Combine(Stage.Current.Services.Get(static () => new AssetPlaces()).DataFolder, "ShareImages");
        byte[]? picture = null;
        try
        {
            Directory.CreateDirectory(folder);
            Manager<UISnapShotModel>.Instance.SnapShot(template, Path.Combine(folder, Path.GetFileName(template) + ".jpg"), fill, jpeg => picture = jpeg);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Stage.Current.Log.Error($"Load share image fail : {error.Message}");
        }

        return picture;
    }
}
