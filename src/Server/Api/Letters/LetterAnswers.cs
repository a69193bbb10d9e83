using Quillo.Protocol;
using Quillo.Server.Api.Accounts;

namespace Quillo.Server.Api.Letters;

/// <summary>Brings letters from the street. What lies in one is given out once.</summary>
internal sealed class LetterAnswers(ServerDatabase data)
{
    private const long Day = 24 * 3_600_000;
    private const int DaysKept = 14;

    private readonly IReadOnlyList<Letter> _letters = ServerTable.Read<IReadOnlyList<Letter>>("Letters.letters");
    private readonly Letter _invitation = ServerTable.Read<Letter>("Letters.invitation");
    private readonly PlayerTable _players = new(data);
    private readonly ClaimTable _claims = new(data);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CListMail, SListMail>(List);
        answers.Add<CClaimMail, SClaimMail>(Claim);
    }

    /// <summary>The latest comes first.</summary>
    private SListMail List(CListMail _, ApiCall call)
    {
        var arrived = _players.Get(call.PlayerId).CreatedAt;
        var letters = FindFor(call.PlayerId, arrived)
            .Where(letter => call.Now >= ArrivalOf(letter, arrived) && call.Now < EndOf(letter, arrived) && !_claims.Has(call.PlayerId, ClaimOf(letter)))
            .OrderByDescending(static letter => letter.Day)
            .Select(letter => Make(letter, call.PlayerId, EndOf(letter, arrived)));
        return new SListMail { Mails = { letters }, ServerTime = (ulong)call.Now };
    }

    /// <summary>
    /// Whoever has claimed a letter before is refused, but told that the claim has counted: the first answer may have been lost.
    /// A letter that has ended meanwhile still gives what the player has seen in it.
    /// </summary>
    private SClaimMail Claim(CClaimMail request, ApiCall call)
    {
        var answer = new SClaimMail { MailId = request.MailId };
        var arrived = _players.Get(call.PlayerId).CreatedAt;
        if (FindFor(call.PlayerId, arrived).FirstOrDefault(letter => IdOf(letter, call.PlayerId) == request.MailId) is not { } claimed
            || call.Now < ArrivalOf(claimed, arrived))
            throw new ApiError(ErrorCode.HomeNoMailError, "no such letter");
        return _claims.Add(call.PlayerId, ClaimOf(claimed), call.Now)
            ? answer
            : throw new ApiError(ErrorCode.HomeNoMailError, "claimed before", answer);
    }

    /// <summary>Everybody gets the street's letters, and one more for each friend who came by invitation, as the friend does.</summary>
    private IEnumerable<Letter> FindFor(long playerId, long arrived) => _letters.Concat(data.FindAll(
        "SELECT guest_id, finished_at FROM invitations WHERE guest_id = $0 OR host_id = $0",
        row => _invitation with { Id = $"{_invitation.Id}-{row.GetInt64(0)}", Day = (int)((row.GetInt64(1) - arrived) / Day) },
        playerId));

    private static long ArrivalOf(Letter letter, long playerArrived) => playerArrived + (letter.Day * Day);

    private static long EndOf(Letter letter, long playerArrived) => ArrivalOf(letter, playerArrived) + (DaysKept * Day);

    /// <summary>Games keep on the device which letters were read, whoever plays there.</summary>
    private static string IdOf(Letter letter, long playerId) => $"{letter.Id}-{playerId}";

    private static string ClaimOf(Letter letter) => "letter " + letter.Id;

    private static Mail Make(Letter letter, long playerId, long end) => new()
    {
        MailId = IdOf(letter, playerId),
        PlayerId = (ulong)playerId,
        MailType = Mail.Types.MailType.Normal,
        MailInfo = MakeInfo(letter.Texts["en"]),
        LocaleMailInfos = { letter.Texts.ToDictionary(static text => text.Key, static text => MakeInfo(text.Value)) },
        Rewards = { letter.Rewards.Select(static reward => new Mail.Types.Reward { RewardType = reward.Key, RewardValue = reward.Value }) },
        Expire = (ulong)end,
        ImgUrl = letter.Picture,
        IsPop = letter.Pops,
    };

    private static Mail.Types.MailInfo MakeInfo(string[] text) => new() { Title = text[0], Message = text[1] };
}
