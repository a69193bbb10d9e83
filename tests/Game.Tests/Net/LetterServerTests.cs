/*
 * Talks to the server through ServerCaller, without a game, and checks its answers on letters,
 * coupons and the helper. Each test logs in by a device name, which decides the player that the
 * following calls speak for. ClockShift moves the server's time, so that letters arrive and
 * coupons run out without waiting. The last test opens a second server on the same database to see
 * what is kept and what is made anew on reading.
 */
using Google.Protobuf;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;
using MessageType = Quillo.Protocol.UserComplainMessage.Types.MessageType;

namespace Quillo.Game.Tests.Net;

/// <summary>What the server says of letters, coupons and questions.</summary>
public sealed class LetterServerTests : ServerTest
{
    [Fact]
    public async Task Letters_come_with_the_days_and_give_once()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        Assert.Empty((await List()).Mails);

        ClockShift = TimeSpan.FromDays(9);
        await caller.Login("device");
        var letters = (await List()).Mails;
        // No id may occur twice, since a claim names its letter by nothing else.
        Assert.Equal(letters.Count, letters.Select(static letter => letter.MailId).Distinct().Count());
        Assert.All(letters, static letter => Assert.Equal(7, letter.LocaleMailInfos.Count));
        var first = letters[^1].MailId;
        Assert.Equal((ErrorCode.Success, first), await Claim(first));
        // A letter already taken gives the same error as an unknown one, but its id still comes
        // back. The unknown one below gives an empty id.
        Assert.Equal((ErrorCode.HomeNoMailError, first), await Claim(first));
        // The empty id also shows that the replacement took place: had the id not contained
        // "opening", the answer would have carried first again.
        Assert.Equal((ErrorCode.HomeNoMailError, ""), await Claim(first.Replace("opening", "birthday", StringComparison.Ordinal)));
        Assert.Equal(letters.Count - 1, (await List()).Mails.Count);

        var token = caller.Token;
        await caller.Login("another device");
        // The id is a real one, but it belongs to the letters of the first player, so a player who
        // has just joined can't claim it.
        Assert.Equal((ErrorCode.HomeNoMailError, ""), await Claim(letters[0].MailId));
        // One more character makes the token of the first player invalid, and the claim must fail
        // on that before the letter is looked at.
        caller.Token = token + "0";
        Assert.Equal(ErrorCode.TokenExpireError, (await Claim(letters[0].MailId)).Code);

        async Task<SListMail> List() => (await caller.Call<SListMail>(new CListMail())).Answer;

        async Task<(ErrorCode Code, string Id)> Claim(string id)
        {
            var (code, answer) = await caller.Call<SClaimMail>(new CClaimMail { MailId = id });
            return (code, answer.MailId);
        }
    }

    [Fact]
    public async Task A_coupon_is_good_once_for_each_player_while_there_are_any()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        Assert.Equal(ErrorCode.CouponNotExistsError, await Claim("SPINACH"));
        // Spaces around the code and the case of its letters don't count. The next claim shows
        // that both spellings are the same coupon.
        Assert.Equal(ErrorCode.Success, await Claim(" naptime "));
        Assert.Equal(ErrorCode.CouponAlreadyClaimedError, await Claim("NAPTIME"));
        // With the first player, these 19 make 20, which uses the coupon up. The twenty-first gets
        // nothing.
        for (var player = 1; player < 20; player++)
        {
            await caller.Login($"device {player}");
            Assert.Equal(ErrorCode.Success, await Claim("NAPTIME"));
        }

        await caller.Login("late");
        Assert.Equal(ErrorCode.CouponNoMoreError, await Claim("NAPTIME"));
        // The coupon is used up and too old by now. The expected error shows that the date is
        // checked before the number left.
        ClockShift = TimeSpan.FromDays(4000);
        await caller.Login("late");
        Assert.Equal(ErrorCode.CouponExpireError, await Claim("NAPTIME"));

        async Task<ErrorCode> Claim(string code) => (await caller.Call<SClaimCoupon>(new CClaimCoupon { CouponId = code })).Code;
    }

    [Theory]
    [InlineData("My ENERGY is gone!", "One bolt")]
    [InlineData("I located a bug", "saves all the time")]
    [InlineData("ネコが怒っています", "normal face")]
    [InlineData("How do I sign in?", "then Account")]
    [InlineData("Is my account on a new computer, too?", ": {folder}")]
    [InlineData("Where does the moon live?", "/help#")]
    public async Task The_helper_answers_at_once(string question, string answer)
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        Assert.Equal(ErrorCode.ParameterError, await Send(""));
        // A question may have 1 to 2000 characters. One that is refused must not leave a reply
        // behind either, as the next check shows.
        Assert.Equal(ErrorCode.ParameterError, await Send(new string('a', 2001)));
        Assert.False(await HasReply());

        Assert.Equal(ErrorCode.Success, await Send(question));
        Assert.True(await HasReply());
        // Fetching the list is what marks the reply as read: HasReply is true before it and false
        // after it.
        var talk = (await caller.Call<SListUserComplainMessage>(new CListUserComplainMessage())).Answer.Messages;
        // The question stands before its answer, so talk[0] and talk[1] can be relied on below.
        Assert.Equal([MessageType.Complain, MessageType.Reply], talk.Select(static message => message.MessageType));
        Assert.Equal(question, talk[0].Message);
        Assert.Contains(answer, talk[1].Message, StringComparison.Ordinal);
        Assert.False(await HasReply());

        async Task<ErrorCode> Send(string text) =>
            (await caller.Call<IMessage>(new CSendUserComplainMessage { Message = new UserComplainMessage { Message = text } })).Code;

        async Task<bool> HasReply() => (await caller.Call<SCheckUserComplainMessage>(new CCheckUserComplainMessage())).Answer.Result;
    }

    /// <summary>The page has another address at each start.</summary>
    [Fact]
    public async Task Links_in_an_old_answer_lead_to_the_page_of_today()
    {
        using var writer = new ServerCaller(Secret) { Address = Server.Address };
        await writer.Login("device");
        await writer.Call<IMessage>(new CSendUserComplainMessage { Message = new UserComplainMessage { Message = "Where does the moon live?" } });

        // Opened only after the answer was written, and while the first server still holds its own
        // address. The new address can't have been stored with the answer, so it must be put in
        // when the answer is read.
        await using var next = new LocalServer(files: null, new ApiSetup(DatabaseFile, static () => Secret, static () => Now));
        await next.StartAsync();
        using var reader = new ServerCaller(Secret) { Address = next.Address };
        // The same device name leads to the same player, whose old conversation is then listed.
        await reader.Login("device");
        var reply = (await reader.Call<SListUserComplainMessage>(new CListUserComplainMessage())).Answer.Messages[^1].Message;
        Assert.Contains($"{next.Address}help#", reply, StringComparison.Ordinal);
    }
}
