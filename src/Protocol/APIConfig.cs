/*
 * Lists the server's endpoints in static tables and turns them into a frozen dictionary, so that a
 * request's method, path, settings and parsers can be found from the name of its class alone. Get,
 * Post and Put build the entries through Entry, and Load joins the base table with one or all of
 * the extensions. APIEntries is filled by Load while the class initializes. Static initializers
 * run in the order they are written, so both tables must stay above that property, or Load would
 * meet null.
 */
using System.Collections.Frozen;
using Google.Protobuf;

namespace Quillo.Protocol;

/// <summary>All requests that the game server answers.</summary>
public static class APIConfig
{
    /// <summary>
    /// These entries are part of what Load gives, whichever extension is asked for. The helpers set
    /// what each request needs, and a with expression copies the entry with further settings; where
    /// none is named, the defaults of APIEntry stay. A path may occur more than once, as
    /// "/api/profile" does for GET, POST and PUT, but a request class may not: its name is the key,
    /// and a second entry with the same one makes Load throw.
    /// </summary>
    private static readonly APIEntry[] Base =
    [
        Get<CHeartBeat, SHeartBeat>("/api/heart_beat"),
        Get<CGetConfig, SGetConfig>("/client_config") with { IgnoreAuth = true, Scheme = "http" },
        Post<CSendEvents, SSendEvents>("/bi") with { Gzip = true, IgnoreAuth = true },
        Post<CLogin, SLogin>("/api/account/login") with { Timeout = 20, IgnoreAuth = true },
        Post<CBindFacebook, SBindFacebook>("/api/account/facebook") with { Timeout = 20 },
        Post<CUnbindFacebook, SUnbindFacebook>("/api/account/facebook/logout"),
        Post<CBindEmail, SBindEmail>("/api/account/email"),
        Post<CUnbindEmail, SUnbindEmail>("/api/account/email/logout"),
        Post<CBindApple, SBindApple>("/api/account/apple"),
        Post<CUnbindApple, SUnbindApple>("/api/account/apple/logout"),
        Post<CInviteFinished, SInviteFinished>("/api/account/invite_finished"),
        Get<CListInvited, SListInvited>("/api/account/list_invited"),
        Post<CBindFirebase, SBindFirebase>("/api/account/bind_firebase"),
        Get<CGetPlayerProperties, SGetPlayerProperties>("/api/account/player_properties"),
        Get<CCheckDeleteAccount, SCheckDeleteAccount>("/api/account/check_delete"),
        Post<CDeleteAccount, SDeleteAccount>("/api/account/confirm_delete"),
        Get<CGetProfile, SGetProfile>("/api/profile"),
        Post<CCreateProfile, SCreateProfile>("/api/profile") with { Timeout = 20, Gzip = true },
        Put<CUpdateProfile, SUpdateProfile>("/api/profile") with { Timeout = 60, Gzip = true },
        Post<CPreparePayment, SPreparePayment>("/api/payment/prepare") with { Timeout = 20 },
        Post<CVerifyPayment, SVerifyPayment>("/api/payment/verify") with { Timeout = 60, Gzip = true },
        Post<CFulfillPayment, SFulfillPayment>("/api/payment/fulfill") with { Timeout = 20 },
        Get<CListUnfulfilledPayments, SListUnfulfilledPayments>("/api/payment/unfulfilled") with { Timeout = 20 },
        Get<CCheckSubscription, SCheckSubscription>("/api/payment/subscription") with { Timeout = 60 },
        Post<CSendUserComplainMessage, SSendUserComplainMessage>("/api/user_complain"),
        Get<CListUserComplainMessage, SListUserComplainMessage>("/api/user_complain"),
        Get<CCheckUserComplainMessage, SCheckUserComplainMessage>("/api/user_complain/check"),
        Post<CAutoSendUserComplainMessage, SAutoSendUserComplainMessage>("/api/user_complain/auto"),
        Get<CListMail, SListMail>("/api/mail"),
        Post<CClaimMail, SClaimMail>("/api/mail/claim"),
        Post<CCheckClaimMail, SCheckClaimMail>("/api/mail/check_claim"),
        Post<CCheckClaimMails, SCheckClaimMails>("/api/mail/mul_check_claim"),
        Get<CListGifts, SListGifts>("/api/gift"),
        Post<CSendGifts, SSendGifts>("/api/gift/send"),
        Post<CClaimGifts, SClaimGifts>("/api/gift/claim"),
        Post<CAskGifts, SAskGifts>("/api/gift/ask"),
        Post<CReplyGifts, SReplyGifts>("/api/gift/reply"),
        Post<CClaimCoupon, SClaimCoupon>("/api/coupon/claim"),
        Get<CGetAdMediationConfigs, SGetAdMediationConfigs>("/api/ad_mediation"),
        Get<CGetActivities, SGetActivities>("/api/activity"),
        Get<CGetResActivities, SGetResActivities>("/api/activity/res_activity"),
        Get<CGetActivityTimes, SGetActivityTimes>("/api/activity/time_activity"),
        Get<CListAnnouncements, SListAnnouncements>("/announcement") with { IgnoreAuth = true },
        Post<CUploadFile, SUploadFile>("/api/helpers/upload_file") with { Timeout = 30, Gzip = true },
        Get<CGetBundles, SGetBundles>("/api/bundle_activity"),
        Get<CGetResBundles, SGetResBundles>("/api/bundle_activity/res_bundles"),
        Get<CGetNewResBundles, SGetNewResBundles>("/api/bundle_activity/new_res_bundles"),
        Get<CGetShopConfig, SGetShopConfig>("/api/shop"),
        Get<CCheckSubPayments, SCheckSubPayments>("/api/payment/check_subscription") with { Timeout = 60 },
        Get<CGetTestGroups, SGetTestGroups>("/api/account/test_groups") with { Timeout = 60 },
        Get<CGetSegmentationConfig, SGetSegmentationConfig>("/api/segmentation_config"),
    ];

    /// <summary>
    /// Load picks from these by exact, case-sensitive key. Load("AbtestAPIConfig") gives the one
    /// entry under that key plus the base table, while the empty default takes the entries of all
    /// keys. An unknown key raises no error and gives the base table alone. A request class listed
    /// here must not appear in the base table or under another key, since they can all land in one
    /// dictionary.
    /// </summary>
    private static readonly Dictionary<string, APIEntry[]> Extensions = new()
    {
        ["LeaderboardAPIConfig"] =
        [
            Get<CListLeaderboard, SListLeaderboard>("/api/leaderboard"),
            Get<CListLeaderboardFriends, SListLeaderboardFriends>("/api/leaderboard/friends"),
            Post<CUpdateLeaderboard, SUpdateLeaderboard>("/api/leaderboard"),
            Get<CListMultipleLeaderboards, SListMultipleLeaderboards>("/api/leaderboard/mul"),
            Post<CUpdateMultipleLeaderboards, SUpdateMultipleLeaderboards>("/api/leaderboard/mul"),
            Get<CGetMultipleLeaderboardsMeInfo, SGetMultipleLeaderboardsMeInfo>("/api/leaderboard/mul_me"),
            Post<CQuitMultipleLeaderboards, SQuitMultipleLeaderboards>("/api/leaderboard/mul_quit"),
        ],
        ["AbtestAPIConfig"] =
        [
            Get<CGetABTestConfig, SGetABTestConfig>("/api/abtest"),
        ],
        ["PersonasAPIConfig"] =
        [
            Get<CGetPersonas, SGetPersonas>("/api/personas"),
            Post<CUpdatePersonas, SUpdatePersonas>("/api/personas"),
        ],
    };

    /// <summary>By the name of the request's class.</summary>
    public static FrozenDictionary<string, APIEntry> APIEntries { get; } = Load();

    /// <param name="extension">The only extension to take along; all of them when this is empty.</param>
    public static FrozenDictionary<string, APIEntry> Load(string extension = "") => Extensions
        .Where(entry => extension.Length == 0 || entry.Key == extension)
        .SelectMany(entry => entry.Value)
        .Concat(Base)
        .ToFrozenDictionary(entry => entry.Name);

    /// <summary>
    /// The request comes first and the answer second. Both have the same constraints, so the
    /// compiler doesn't notice if they are swapped.
    /// </summary>
    private static APIEntry Get<TReq, TResp>(string uri)
        where TReq : IMessage<TReq>, new()
        where TResp : IMessage<TResp>, new() => Entry<TReq, TResp>("GET", uri);

    /// <summary>
    /// The method is no part of the key, so a POST can share its path with a GET, as on
    /// "/api/user_complain".
    /// </summary>
    private static APIEntry Post<TReq, TResp>(string uri)
        where TReq : IMessage<TReq>, new()
        where TResp : IMessage<TResp>, new() => Entry<TReq, TResp>("POST", uri);

    /// <summary>
    /// Used only for CUpdateProfile, whose path has a GET and a POST entry too.
    /// </summary>
    private static APIEntry Put<TReq, TResp>(string uri)
        where TReq : IMessage<TReq>, new()
        where TResp : IMessage<TResp>, new() => Entry<TReq, TResp>("PUT", uri);

    /// <summary>
    /// Builds the entry for all three helpers. The key is the class name without its namespace:
    /// CHeartBeat and SHeartBeat give "CHeartBeat", "GET" and "/api/heart_beat", followed by a
    /// parser for each of the two messages. A parser calls its factory for a new message each time
    /// it parses, which is why both types need a parameterless constructor.
    /// </summary>
    private static APIEntry Entry<TReq, TResp>(string method, string uri)
        where TReq : IMessage<TReq>, new()
        where TResp : IMessage<TResp>, new() => new(
            typeof(TReq).Name,
            method,
            uri,
            new MessageParser<TReq>(static () => new TReq()),
            new MessageParser<TResp>(static () => new TResp()));
}
