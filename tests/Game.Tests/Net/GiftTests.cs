/*
 * Checks on a running server how players and the neighbours on the street exchange gifts, and what
 * an invitation brings. SignInAs gives a caller bound to a Facebook identity, which taking part in
 * gifts requires; the invitation test needs only plain logins. The server often answers Success
 * even where nothing has happened, so the tests look at the returned ids, the list of gifts or the
 * mail instead of the code alone. ClockShift moves the time on, as neighbours answer only after a
 * while.
 */
using Google.Protobuf.Collections;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class GiftTests : ServerTest
{
    private const string Ada = "facebook-ada";

    private static readonly string Nana = Neighbour.All[0].SocialId;

    [Fact]
    public async Task Neighbours_send_energy_ask_for_some_and_answer()
    {
        using var caller = await SignInAs("ada");
        var gifts = await List(caller);
        // Asking for the list must not change it: the second list equals the first, so the ids
        // picked below stay valid.
        Assert.Equal(gifts, await List(caller));
        var sent = gifts.First(gift => gift.GiftStatus == GiftStatus.Sent);
        var asked = gifts.First(gift => gift.GiftStatus == GiftStatus.Asked);
        // Each sender must also be known as a neighbour, since Find would otherwise give null and
        // the test would fail.
        Assert.All(gifts, gift => Assert.NotEqual("Ada", Neighbour.Find(gift.SenderFacebookId)!.Name));

        // Each can be taken or answered once, as what it is, and only by whoever has got it.
        using var stranger = await SignInAs("bruno");
        Assert.Empty((await stranger.Call<SClaimGifts>(new CClaimGifts { GiftIds = { sent.GiftId } })).Answer.GiftIds);
        // Of the four ids only one counts, and only once: the second is a repetition, the third a
        // request that can be answered but not claimed, and the last belongs to no gift.
        Assert.Equal([sent.GiftId], await Claim(sent.GiftId, sent.GiftId, asked.GiftId, "nonsense"));
        Assert.Empty(await Claim(sent.GiftId));
        Assert.Equal([asked.GiftId], (await caller.Call<SReplyGifts>(new CReplyGifts { GiftIds = { asked.GiftId } })).Answer.GiftIds);
        Assert.Empty((await caller.Call<SReplyGifts>(new CReplyGifts { GiftIds = { asked.GiftId } })).Answer.GiftIds);

        // Whom the player asks knows after some time what to do, or forgets it.
        foreach (var neighbour in Neighbour.All)
        {
            Assert.Equal(ErrorCode.Success, (await caller.Call<SAskGifts>(new CAskGifts { TargetFacebookIds = { neighbour.SocialId } })).Code);
            Assert.Equal(ErrorCode.Success, (await caller.Call<SSendGifts>(new CSendGifts { TargetFacebookIds = { neighbour.SocialId } })).Code);
        }

        // Right after asking, nobody has helped yet: one open request for each neighbour.
        Assert.Equal(Neighbour.All.Count, (await Mine()).Count(static gift => gift.GiftStatus == GiftStatus.Asked));
        ClockShift = TimeSpan.FromHours(3);
        // After three hours at least ten have helped and at least one has not, which covers both
        // knowing what to do and forgetting.
        Assert.InRange((await Mine()).Count(static gift => gift.GiftStatus == GiftStatus.Helped), 10, Neighbour.All.Count - 1);
        // One gift went to each neighbour just now, and the one more is the energy given in answer
        // to the request further up.
        Assert.Equal(Neighbour.All.Count + 1, (await Mine()).Count(static gift => gift is { GiftStatus: GiftStatus.Claimed, IsToday: true }));
        // Replaces the three hours and is not added to them. By then none of the gifts may count
        // as today's.
        ClockShift = TimeSpan.FromHours(20);
        Assert.All(await Mine(), static gift => Assert.False(gift.IsToday));

        async Task<RepeatedField<string>> Claim(params string[] ids) =>
            (await caller.Call<SClaimGifts>(new CClaimGifts { GiftIds = { ids } })).Answer.GiftIds;

        // The list holds gifts in both directions; these are the ones that come from Ada.
        async Task<IEnumerable<Gift>> Mine() => (await List(caller)).Where(static gift => gift.SenderFacebookId == Ada);
    }

    [Fact]
    public async Task Only_who_is_known_on_the_street_takes_part()
    {
        using var nobody = new ServerCaller(Secret) { Address = Server.Address };
        await nobody.Login("device");
        Assert.Empty(await List(nobody));
        Assert.Equal(ErrorCode.HomeNoBindFbError, (await nobody.Call<SSendGifts>(new CSendGifts { TargetFacebookIds = { Nana } })).Code);

        using var ada = await SignInAs("ada");
        // One unknown receiver spoils the whole request. Bruno has not signed in yet, and the next
        // check shows that Nana has got nothing either.
        Assert.Equal(ErrorCode.ParameterError, (await ada.Call<SSendGifts>(new CSendGifts { TargetFacebookIds = { Nana, "facebook-bruno" } })).Code);
        Assert.DoesNotContain(await List(ada), static gift => gift.SenderFacebookId == Ada);

        // Must come after the refusal above: from here on Bruno is known, and the same id is
        // accepted.
        using var bruno = await SignInAs("bruno");
        Assert.Equal(ErrorCode.Success, (await ada.Call<SSendGifts>(new CSendGifts { TargetFacebookIds = { "facebook-bruno" } })).Code);
        Assert.Contains(await List(bruno), static gift => gift is { SenderFacebookId: Ada, GiftStatus: GiftStatus.Sent });
    }

    [Fact]
    public async Task A_friend_who_comes_and_the_player_who_invited_them_both_get_a_letter_with_gems()
    {
        using var host = new ServerCaller(Secret) { Address = Server.Address };
        var code = (await host.Login("host")).PlayerId;
        using var guest = new ServerCaller(Secret) { Address = Server.Address };
        await guest.Login("guest");
        // An empty code, one that is no number, a number of nobody, and the right one twice. The
        // answer is Success each time, so only the mail shows which of them counted.
        foreach (var invited in new[] { "", "nonsense", "777", $"{code}", $"{code}" })
            Assert.Equal(ErrorCode.Success, (await guest.Call<SInviteFinished>(new CInviteFinished { InviteCode = invited })).Code);
        // Inviting oneself is answered with Success too, but must not bring the host a second
        // letter.
        Assert.Equal(ErrorCode.Success, (await host.Call<SInviteFinished>(new CInviteFinished { InviteCode = $"{code}" })).Code);

        foreach (var caller in new[] { host, guest })
        {
            // Exactly one such letter for each of the two, in spite of the repeated code.
            var letter = Assert.Single((await caller.Call<SListMail>(new CListMail())).Answer.Mails, static mail => mail.MailId.StartsWith("moved-in", StringComparison.Ordinal));
            Assert.Equal("gem", Assert.Single(letter.Rewards).RewardType);
            Assert.Equal(ErrorCode.Success, (await caller.Call<SClaimMail>(new CClaimMail { MailId = letter.MailId })).Code);
            Assert.Equal(ErrorCode.HomeNoMailError, (await caller.Call<SClaimMail>(new CClaimMail { MailId = letter.MailId })).Code);
        }
    }

    private static async Task<RepeatedField<Gift>> List(ServerCaller caller) => (await caller.Call<SListGifts>(new CListGifts())).Answer.Gifts;

    /// <summary>
    /// Logs in with a device of the person's own and binds the identity: "ada" becomes
    /// "facebook-ada" with the name "Ada". The name must not be empty, as its first letter is read.
    /// Whoever calls this has to dispose of the result.
    /// </summary>
    private async Task<ServerCaller> SignInAs(string person)
    {
        var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device of " + person);
        Assert.Equal(ErrorCode.Success, (await caller.Call<SBindFacebook>(new CBindFacebook { FacebookToken = SignIn("facebook-" + person, $"{char.ToUpperInvariant(person[0])}{person[1..]}") })).Code);
        return caller;
    }
}
