/*
 * Fills one row of the neighbours' list from a gift and sends the player's answer to it. A gift
 * whose status is Asked shows HelpButton, which leads to ReplyGifts; any other status shows
 * Button, which leads to ClaimGifts. Both clicks pass through Answer, which marks the gift as read
 * before FBModel gets its id. Init has to run before a click can do anything useful, as it sets
 * GiftId and adds the handlers.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;
using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>A neighbour in the letter box: one who has sent energy, or one who would like some.</summary>
public sealed class FBMailBoxFriendItemController : Behaviour
{
    public string GiftId { get; private set; } = "";

    private static FBModel Friends => Manager<FBModel>.Instance;

    private static MailModel Letters => Manager<MailModel>.Instance;

    public void Init(Gift gift)
    {
        GiftId = gift.GiftId;
        var isRequest = gift.GiftStatus == GiftStatus.Asked;
        // For a sender missing from FBFriends, the name, number and picture stay as the template
        // has them; everything below is still filled in.
        if (Friends.FBFriends.TryGetValue(gift.SenderFacebookId, out var friend))
        {
            Find("Name").Get<Label>()!.Text = Neighbour.Find(gift.SenderFacebookId)?.NameKey() ?? friend.Info.Name;
            Find("Diamond/Number").Get<Label>()!.Text = "1";
            Friends.AddHead(Find("Image"), friend.Info.AvatarUrl);
        }

        Find("Desc").Get<Label>()!.Text = WordsOf(gift.SenderFacebookId, isRequest);
        Find("Diamond").SetActive(!isRequest);
        Find("New").SetActive(!Letters.GetIsReadStateById(GiftId));
        Find("Button").SetActive(!isRequest);
        Find("HelpButton").SetActive(isRequest);
        // Handlers are added, not replaced, so a second Init on the same row would answer twice
        // per click.
        Find("Button").Get<Button>()!.Clicked += () => Answer(Friends.ClaimGifts);
        Find("HelpButton").Get<Button>()!.Clicked += () => Answer(Friends.ReplyGifts);
    }

    /// <summary>Everybody on the street has their own way to say it.</summary>
    private static string WordsOf(string senderId, bool isRequest) => (Neighbour.Find(senderId), isRequest) switch
    {
        ({ } neighbour, false) => $"&key.UI_neighbour_{neighbour.Key}_gives",
        ({ } neighbour, true) => $"&key.UI_neighbour_{neighbour.Key}_asks",
        (_, false) => "&key.UI_mailbox_panel_info_text",
        _ => "&key.UI_mailbox_panel_needhelp_text",
    };

    private SceneObject Find(string path) => Object.Find("Row/" + path)!;

    /// <summary>The row goes when the server has answered.</summary>
    private void Answer(Action<IReadOnlyList<string>> answer)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // Gifts share MailModel's stored read states with letters, keyed by id.
        Letters.SetIsReadStateById(GiftId, true);
        Friends.CheckIsNoReadHaveFriendGifts();
        Find("New").SetActive(false);
        answer([GiftId]);
    }
}
