using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Social.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.Wallets;
using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>What the player does with friends: sends, asks, takes and answers.</summary>
public sealed partial class FBModel
{
    private const long DayLength = 86_400_000;

    private readonly HashSet<string> _claimsInFlight = [];
    private readonly OpenClaims _claims = new("gift");

    public void SendAllGifts() => SendGifts([.. _fbFriendsSendingTo.Keys]);

    public void AskAllGifts() => AskGifts([.. _fbFriendsAskingFor.Keys]);

    /// <summary>Sends energy to each of them. It costs the player nothing.</summary>
    public void SendGifts(IReadOnlyList<string> targetFacebookIds)
    {
        if (targetFacebookIds.Count == 0)
            return;
        Manager<FacebookManager>.Instance.SendRequest(targetFacebookIds);
        Server.Send<CSendGifts, SSendGifts>(
            new CSendGifts { TargetFacebookIds = { targetFacebookIds }, GiftInfo = new GiftInfo() },
            _ =>
            {
                foreach (var id in targetFacebookIds)
                    RemoveFromSendingTo(id);
                Events.DispatchEvent(new SenttoFriendGiftEvent(targetFacebookIds));
            },
            static (code, text, _) => TellOfFailure("SendGifts", code, text));
    }

    public void AskGifts(IReadOnlyList<string> targetFacebookIds)
    {
        if (targetFacebookIds.Count == 0)
            return;
        Manager<FacebookManager>.Instance.SendRequest(targetFacebookIds);
        Server.Send<CAskGifts, SAskGifts>(
            new CAskGifts { TargetFacebookIds = { targetFacebookIds }, GiftInfo = new GiftInfo() },
            _ =>
            {
                foreach (var id in targetFacebookIds)
                    RemoveFromAskingFor(id);
                Events.DispatchEvent(new AskedforFriendGiftEvent(targetFacebookIds));
            },
            static (code, text, _) => TellOfFailure("AskGifts", code, text));
    }

    /// <summary>How much energy from friends the player has taken today.</summary>
    private static int TakenToday => Save.LastAcceptEnergyTime / DayLength == Clock.DeviceNow / DayLength ? Save.LastAcceptEnergyCount : 0;

    /// <summary>Takes energy that friends have sent, up to a number a day. What is on its way already counts.</summary>
    public void ClaimGifts(IReadOnlyList<string> giftIds)
    {
        string[] wanted = [.. giftIds.Where(id => !_claimsInFlight.Contains(id)).Distinct()];
        if (wanted.Length == 0)
            return;
        if (wanted.Length + _claimsInFlight.Count + TakenToday > Settings.FBFriendEnergyDailyClaimLimitation)
        {
            TellOfLimit();
            return;
        }

        _claimsInFlight.UnionWith(wanted);
        foreach (var id in wanted)
            _claims.Keep(id, "1");
        Server.Send<CClaimGifts, SClaimGifts>(
            new CClaimGifts { GiftIds = { wanted } },
            answer =>
            {
                DebugUtil.Log("ClaimGifts success !");
                _claimsInFlight.ExceptWith(wanted);
                foreach (var id in answer.GiftIds)
                    Pay(id);
                foreach (var id in wanted)
                    _claims.Take(id);

                // Somebody else was faster: the player sees what is really left.
                if (answer.GiftIds.Count < wanted.Length)
                    RequestGifts();
            },
            (code, text, _) =>
            {
                _claimsInFlight.ExceptWith(wanted);
                TellOfFailure("ClaimGifts", code, text);
            });
    }

    /// <summary>Gives friends what they have asked for.</summary>
    public void ReplyGifts(IReadOnlyList<string> giftIds)
    {
        if (giftIds.Count == 0)
            return;
        Server.Send<CReplyGifts, SReplyGifts>(
            new CReplyGifts { GiftIds = { giftIds } },
            answer =>
            {
                DebugUtil.Log("ReplyGifts success !");
                foreach (var id in answer.GiftIds)
                {
                    RemoveFromGifts(id);
                    Events.DispatchEvent(new RepliedFriendGiftEvent(id));
                }

                CheckIsHaveFriendGifts();
            },
            static (code, text, _) => TellOfFailure("ReplyGifts", code, text));
    }

    private void Pay(string giftId)
    {
        Manager<EnergyModel>.Instance.AddEnergy(1, new ItemChangeReasonArgs(ItemChangeReason.Social));
        Save.LastAcceptEnergyCount = TakenToday + 1;
        Save.LastAcceptEnergyTime = Clock.DeviceNow;
        if (_fbGifts.TryGetValue(giftId, out var gift))
            RemoveFromSendingTo(gift.Gift.SenderFacebookId);
        RemoveFromGifts(giftId);
        Events.DispatchEvent(new ClaimedFriendGiftEvent(giftId));
        CheckIsHaveFriendGifts();
    }

    /// <summary>
    /// An answer that never came may have been a yes. The server's list tells: what it calls taken although it was not
    /// paid is paid now, once, and what still waits there can be taken again.
    /// </summary>
    private void PayLostClaims(IReadOnlyCollection<Gift> gifts)
    {
        string[] lost = [.. _claims.Ids.Except(_claimsInFlight)];
        foreach (var id in lost)
        {
            if (gifts.Any(gift => gift.GiftId == id && gift.GiftStatus == GiftStatus.Claimed && gift.ReceiverFacebookId == MyId))
                Pay(id);
            _claims.Take(id);
        }
    }

    /// <summary>Everything is as it was, and can be tried again.</summary>
    private static void TellOfFailure(string request, ErrorCode code, string text)
    {
        DebugUtil.Log("{0} error : {1} {2}", request, code, text);
        if (!Manager<AccountManager>.Instance.OfferToPlayHere())
            Global.ShowHint("&key.UI_NTWORKXNET_Content");
    }

    private static void TellOfLimit()
    {
        var before = Texts.Get("&key.UI_gift_limit_tips_pre_text");
        var after = Texts.Get("&key.UI_gift_limit_tips_after_text");
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = $"{before} {Settings.FBFriendEnergyDailyClaimLimitation} {after}" });
    }
}
