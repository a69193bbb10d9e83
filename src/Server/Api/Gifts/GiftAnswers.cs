using Quillo.Protocol;
using Quillo.Server.Api.Accounts;

namespace Quillo.Server.Api.Gifts;

/// <summary>Carries energy between friends.</summary>
internal sealed class GiftAnswers(ServerDatabase data)
{
    /// <summary>So many days a gift waits to be taken.</summary>
    private const int Lifetime = 3;

    private readonly GiftTable _gifts = new(data);
    private readonly PlayerTable _players = new(data);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CListGifts, SListGifts>((_, call) => List(call));
        answers.Add<CSendGifts, SSendGifts>(Send);
        answers.Add<CAskGifts, SAskGifts>(Ask);
        answers.Add<CClaimGifts, SClaimGifts>(Claim);
        answers.Add<CReplyGifts, SReplyGifts>(Reply);
    }

    private SListGifts List(ApiCall call)
    {
        var player = _players.Get(call.PlayerId);
        var me = player.FacebookId;
        if (me.Length == 0)
            return new SListGifts();
        var today = GiftDay.Of(call.Now);
        var oldest = (today - Lifetime + 1) * GiftDay.Milliseconds;
        LetNeighboursAnswer(me, oldest, call.Now);
        LetNeighboursSend(player, today, call.Now);
        _gifts.ForgetBefore(oldest - GiftDay.Milliseconds);
        return new SListGifts { Gifts = { _gifts.Find(me, oldest).Select(gift => Describe(gift, today)) } };
    }

    private void LetNeighboursSend(Player player, long today, long now)
    {
        for (var day = today - Lifetime + 1; day <= today; day++)
        {
            foreach (var gift in StreetLife.On(day, player.FacebookId, player.FacebookName).Where(gift => gift.MadeAt <= now))
                _gifts.Add(gift);
        }
    }

    private void LetNeighboursAnswer(string me, long oldest, long now)
    {
        foreach (var gift in _gifts.Find(me, oldest))
        {
            if (gift.SenderId != me || Neighbour.Find(gift.ReceiverId) is null || StreetLife.AnswerTime(gift) is not { } time || time > now)
                continue;
            if (gift.Status == GiftStatus.Sent)
                _gifts.Move(gift.Id, gift.ReceiverId, GiftStatus.Sent, GiftStatus.Claimed);
            else if (gift.Status == GiftStatus.Asked)
                Help(gift, time);
        }
    }

    private SSendGifts Send(CSendGifts request, ApiCall call)
    {
        Give(GiftKind.Gift, GiftStatus.Sent, request.TargetFacebookIds, call);
        return new SSendGifts();
    }

    private SAskGifts Ask(CAskGifts request, ApiCall call)
    {
        Give(GiftKind.Request, GiftStatus.Asked, request.TargetFacebookIds, call);
        return new SAskGifts();
    }

    private void Give(GiftKind kind, GiftStatus status, IEnumerable<string> targets, ApiCall call)
    {
        var me = PersonOf(call);
        foreach (var target in targets)
        {
            if (target == me || (Neighbour.Find(target) is null && !_players.HasFacebookId(target)))
                throw new ApiError(ErrorCode.ParameterError, "nobody of the street");
            _gifts.Add(GiftDay.Make(kind, me, target, status, call.Now));
        }
    }

    private SClaimGifts Claim(CClaimGifts request, ApiCall call)
    {
        var me = PersonOf(call);
        return new SClaimGifts { GiftIds = { request.GiftIds.Where(id => _gifts.Move(id, me, GiftStatus.Sent, GiftStatus.Claimed)) } };
    }

    private SReplyGifts Reply(CReplyGifts request, ApiCall call)
    {
        var me = PersonOf(call);
        var asked = _gifts.Find(me, since: 0).Where(gift => gift.ReceiverId == me && request.GiftIds.Contains(gift.Id));
        return new SReplyGifts { GiftIds = { asked.Where(gift => Help(gift, call.Now)).Select(static gift => gift.Id) } };
    }

    /// <summary>Whoever has asked gets what they have asked for.</summary>
    private bool Help(GiftRow request, long time)
    {
        if (!_gifts.Move(request.Id, request.ReceiverId, GiftStatus.Asked, GiftStatus.Helped))
            return false;
        _gifts.Add(GiftDay.Make(GiftKind.Help, request.ReceiverId, request.SenderId, GiftStatus.Sent, time));
        return true;
    }

    private string PersonOf(ApiCall call) => _players.Get(call.PlayerId).FacebookId is { Length: > 0 } id
        ? id
        : throw new ApiError(ErrorCode.HomeNoBindFbError, "who has not signed in has no friends here");

    private static Gift Describe(GiftRow gift, long today) => new()
    {
        GiftId = gift.Id,
        SenderFacebookId = gift.SenderId,
        ReceiverFacebookId = gift.ReceiverId,
        GiftStatus = gift.Status,
        GiftInfo = new GiftInfo(),
        IsToday = GiftDay.Of(gift.MadeAt) == today,
        Expire = (ulong)((GiftDay.Of(gift.MadeAt) + Lifetime) * GiftDay.Milliseconds),
    };
}
