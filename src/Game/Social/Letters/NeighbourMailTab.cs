/*
 * Lists the gifts and requests that FBModel holds, as a tab of the mail box. Ids gives the keys in
 * order, and AddRow looks each one up again to build its row, so an id must still be in FBGifts by
 * then or the lookup throws.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Social.Events;

namespace Quillo.Game.Social.Letters;

/// <summary>What neighbours have sent, and what they ask for.</summary>
internal sealed class NeighbourMailTab : IMailTab
{
    private const string RowTemplate = "UI/Cooking/Common/FBMailBoxItem";

    public IReadOnlyList<string> ChangedEvents { get; } =
        [RefreshFriendMailEvent.EventType, ClaimedFriendGiftEvent.EventType, RepliedFriendGiftEvent.EventType];

    public IReadOnlyList<string> Ids => HasAccount && !Friends.IsOffline && Friends.FBFriends.Count > 0
        ? [.. Friends.FBGifts.OrderBy(static gift => gift.Value.Order).Select(static gift => gift.Key)]
        : [];

    /// <summary>
    /// The order decides: a player who is both signed out and offline sees "Facebook".
    /// </summary>
    public string Substitute => !Friends.IsSignedIn ? "Facebook" : Friends.IsOffline ? "Offline" : "MidImage";

    private static FBModel Friends => Manager<FBModel>.Instance;

    private static bool HasAccount => Manager<AccountManager>.Instance.HasBindFacebook;

    public void Request()
    {
        // Without a bound account nothing is asked, and Ids stays empty.
        if (HasAccount)
            Friends.RequestFacebookFriendsList();
    }

    public SceneObject AddRow(SceneObject list, string id)
    {
        var row = Stage.Current.Templates.Make(RowTemplate, list)!;
        row.Add<FBMailBoxFriendItemController>().Init(Friends.FBGifts[id].Gift);
        return row;
    }
}
