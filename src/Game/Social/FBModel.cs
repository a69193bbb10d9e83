using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Social.Events;
using Quillo.Game.Social.Letters;
using Quillo.Game.UI.Badges;
using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>
/// The player's friends, and the energy that they and the player send each other. All of it comes anew from the social
/// network and the game server whenever a window asks for it.
/// </summary>
public sealed partial class FBModel
{
    public const float RequestCooldown = 10;

    private readonly Dictionary<string, FacebookFriend> _fbFriends = [];
    private readonly Dictionary<string, FacebookFriend> _fbFriendsSendingTo = [];
    private readonly Dictionary<string, FacebookFriend> _fbFriendsAskingFor = [];
    private readonly Dictionary<string, FacebookGift> _fbGifts = [];
    private double _nextRequest;
    private string? _askedFor;
    private bool _hasAnswer;

    public IReadOnlyDictionary<string, FacebookFriend> FBFriends => _fbFriends;

    /// <summary>Who can be sent energy now.</summary>
    public IReadOnlyDictionary<string, FacebookFriend> FBFriendsSendingTo => _fbFriendsSendingTo;

    /// <summary>Who can be asked for energy now.</summary>
    public IReadOnlyDictionary<string, FacebookFriend> FBFriendsAskingFor => _fbFriendsAskingFor;

    /// <summary>What waits for the player: energy to take, and friends who ask for some.</summary>
    public IReadOnlyDictionary<string, FacebookGift> FBGifts => _fbGifts;

    /// <summary>Seconds until friends can be asked for again. Whoever has just signed in does not wait for what was asked before.</summary>
    public float CooldownTick => _askedFor == Asker ? (float)Math.Max(0, _nextRequest - Stage.Current.Time.Now) : 0;

    public bool IsRequestCooldownGood => CooldownTick <= 0;

    /// <summary>Whether friends and gifts have come at least once. Until then nobody knows who is at home.</summary>
    public bool HasList => _askedFor == Asker && _hasAnswer;

    /// <summary>The social network tells the player's friends. Whoever was away for long has to sign in again first.</summary>
    public bool IsSignedIn => HasAccount && Manager<FacebookManager>.Instance.IsTokenActive;

    /// <summary>Nobody has answered the last question for friends and gifts.</summary>
    public bool IsOffline { get; private set; }

    private static APIManager Server => Manager<APIManager>.Instance;

    private static EventDispatcher Events => Manager<EventDispatcher>.Instance;

    private static string MyId => Manager<AccountManager>.Instance.FacebookId;

    private string Asker => IsSignedIn ? MyId : "";

    public void EnterCooldown()
    {
        _hasAnswer &= _askedFor == Asker;
        _askedFor = Asker;
        _nextRequest = Stage.Current.Time.Now + RequestCooldown;
    }

    /// <summary>Asks for friends and then for gifts, at most once in ten seconds.</summary>
    public void RequestFacebookFriendsList()
    {
        if (!IsRequestCooldownGood)
            return;
        EnterCooldown();
        Manager<FacebookManager>.Instance.GetFBFriendInGame(friends =>
        {
            _fbFriends.Clear();
            for (var i = 0; i < friends.Count; i++)
                _fbFriends[friends[i].Id] = new FacebookFriend(friends[i], i);
            RequestGifts();
        });
    }

    /// <summary>Lets the player see at home that friends have sent something. Nobody is asked to sign in for it.</summary>
    public void LookForGifts()
    {
        if (IsSignedIn)
            RequestFacebookFriendsList();
    }

    public void RequestGifts() => Server.Send<CListGifts, SListGifts>(
        new CListGifts(),
        answer =>
        {
            _hasAnswer = true;
            IsOffline = false;
            _fbGifts.Clear();
            OpenToAll(_fbFriendsAskingFor);
            OpenToAll(_fbFriendsSendingTo);
            DebugUtil.Log("Gifts Count is : {0}", answer.Gifts.Count);
            for (var i = 0; i < answer.Gifts.Count; i++)
                Take(answer.Gifts[i], i);
            PayLostClaims(answer.Gifts);
            Events.DispatchEvent(new RefreshFriendMailEvent());
            Events.DispatchEvent(new RefreshFacebookFriendsEvent());
            CheckIsHaveFriendGifts();
        },
        (code, text, _) =>
        {
            DebugUtil.Log("RequestGifts error {0} {1}", code, text);
            IsOffline = true;
            Events.DispatchEvent(new RefreshFriendMailEvent());
            Events.DispatchEvent(new RefreshFacebookFriendsEvent());
        });

    public bool IsCanSendingTo(string facebookId) => _fbFriendsSendingTo.ContainsKey(facebookId);

    public bool IsCanAskingFor(string facebookId) => _fbFriendsAskingFor.ContainsKey(facebookId);

    public void RemoveFromSendingTo(string facebookId) => _fbFriendsSendingTo.Remove(facebookId);

    public void RemoveFromAskingFor(string facebookId) => _fbFriendsAskingFor.Remove(facebookId);

    public void RemoveFromGifts(string giftId) => _fbGifts.Remove(giftId);

    public bool CheckIsHaveFriendGifts()
    {
        Events.DispatchEvent(new RefreshMailboxVisible());
        CheckIsNoReadHaveFriendGifts();
        return _fbGifts.Count > 0;
    }

    /// <summary>Whether friends have sent something that the player can take today, or have a wish that was not looked at.</summary>
    public bool CheckIsNoReadHaveFriendGifts()
    {
        var mail = Manager<MailModel>.Instance;
        var canTake = TakenToday < Settings.FBFriendEnergyDailyClaimLimitation;
        var waiting = _fbFriends.Count > 0
            ? _fbGifts.Values.Count(gift => gift.Gift.GiftStatus == GiftStatus.Sent ? canTake : !mail.GetIsReadStateById(gift.Gift.GiftId))
            : 0;
        Manager<RedPointCenter>.Instance.Set("menu.mailbox.friend", waiting);
        return waiting > 0;
    }

    /// <summary>Puts a friend's picture under an object.</summary>
    public FriendHeadController? AddHead(SceneObject? parent, string url)
    {
        if (parent is null || Stage.Current.Templates.Make("UI/Cooking/Common/FriendHead", parent) is not { } head)
            return null;
        var widget = head.Add<FriendHeadController>();
        widget.HeadUrl = url;
        return widget;
    }

    /// <summary>They are friends until the social network is asked again.</summary>
    public void DebugMeet(IReadOnlyList<Neighbour> neighbours)
    {
        for (var i = 0; i < neighbours.Count; i++)
            _fbFriends[neighbours[i].SocialId] = new FacebookFriend(new FacebookFriendInfoModel(neighbours[i].SocialId, neighbours[i].Name, ""), i);
        OpenToAll(_fbFriendsSendingTo);
    }

    private void OpenToAll(Dictionary<string, FacebookFriend> friends)
    {
        friends.Clear();
        foreach (var (id, friend) in _fbFriends)
            friends[id] = friend;
    }

    private void Take(Gift gift, int order)
    {
        var isRequest = gift.GiftStatus is GiftStatus.Asked or GiftStatus.Helped;
        if (gift.SenderFacebookId == MyId)
        {
            if (gift.IsToday)
                (isRequest ? _fbFriendsAskingFor : _fbFriendsSendingTo).Remove(gift.ReceiverFacebookId);
        }
        else if (gift.ReceiverFacebookId == MyId && gift.GiftStatus is GiftStatus.Sent or GiftStatus.Asked)
        {
            _fbGifts[gift.GiftId] = new FacebookGift(gift, order);
        }
    }

    /// <param name="Info">As the social network knows them.</param>
    /// <param name="Order">Their place in its list.</param>
    public sealed record FacebookFriend(FacebookFriendInfoModel Info, int Order);

    /// <param name="Gift">As the game server knows it.</param>
    /// <param name="Order">Its place in the server's list.</param>
    public sealed record FacebookGift(Gift Gift, int Order);
}
