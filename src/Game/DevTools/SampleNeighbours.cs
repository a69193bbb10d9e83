/*
 * Fills the invitation window and the letter box with one row for each built-in neighbour, so that
 * both can be seen without a sign-in. Both ways in follow the same path: Meet hands the neighbours
 * to the friend model, a controller opens the window, Find fetches its object by path, and Add
 * makes the rows inside the scroll view. Meet has to come first, so that the model knows the
 * neighbours by the time the window opens.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Social;
using Quillo.Game.Social.Friends;
using Quillo.Game.Social.Letters;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.DevTools;

/// <summary>The whole street in the windows of friends, for whoever has not signed in.</summary>
internal static class SampleNeighbours
{
    private const string House = "Store/Image/";
    private const string LetterBox = "FBMailBox/";

    public static void OpenHouse()
    {
        var neighbours = Meet();
        InviteBackgroundController.Open(InviteBackgroundController.TabType.Send, "sample", UIWindowType.PopupTip);
        var window = Find(InviteBackgroundController.Path);
        window.Find(House + "InviteItem1")!.SetActive(false);
        window.Find("More")!.SetActive(true);
        window.Find("More/Text")!.Get<Label>()!.Text = Texts.Get("&key.UI_friends_more", neighbours.Count);
        foreach (var neighbour in neighbours)
            Add(window.Find(House + "Scroll View")!, "InviteItem").Add<InviteSendItem>().FacebookId = neighbour.SocialId;
    }

    public static void OpenLetterBox()
    {
        var neighbours = Meet();
        FBMailBoxController.Open(MailType.Friend);
        var window = Find("Common/FBMailBox");
        window.Find(LetterBox + "Facebook")!.SetActive(false);
        window.Find(LetterBox + "FBButton")!.SetActive(false);
        var list = window.Find(LetterBox + "Scroll View")!;
        Add(list, "FBMailBoxItem2").Add<FBMailBoxSystemItemController>().Init(new Mail
        {
            MailInfo = new Mail.Types.MailInfo { Title = "Happy birthday, street!", Message = "One cake, and one cat who sat in it." },
            Rewards = { new Mail.Types.Reward { RewardType = "gem", RewardValue = 10 }, new Mail.Types.Reward { RewardType = "energy_time", RewardValue = 7200 } },
        });
        foreach (var neighbour in neighbours)
        {
            // The parity of the Id picks the status, so that the list can show both kinds of row:
            // Id 4 gives Asked, Id 5 gives Sent.
            var gift = new Gift { GiftId = neighbour.Key, SenderFacebookId = neighbour.SocialId, GiftStatus = neighbour.Id % 2 == 0 ? GiftStatus.Asked : GiftStatus.Sent };
            Add(list, "FBMailBoxItem").Add<FBMailBoxFriendItemController>().Init(gift);
        }
    }

    /// <summary>The social network, which knows nobody, is not asked for a while.</summary>
    private static IReadOnlyList<Neighbour> Meet()
    {
        Manager<FBModel>.Instance.EnterCooldown();
        Manager<FBModel>.Instance.DebugMeet(Neighbour.All);
        return Neighbour.All;
    }

    /// <summary>
    /// Holds only right after the window was opened under the same path: the result is taken as not
    /// null, so a window that is not open ends in a NullReferenceException.
    /// </summary>
    private static SceneObject Find(string path) => Manager<UIManager>.Instance.GetOpenedWindowByPath<UIWindow>(path)!.Object;

    private static SceneObject Add(SceneObject list, string row)
    {
        // Repeated for every row, though it matters only for the first, when the list may still be
        // hidden.
        list.SetActive(true);
        return Stage.Current.Templates.Make("UI/Cooking/Common/" + row, list.Get<ScrollView>()!.Content)!;
    }
}
