/*
 * Sends the server the requests of a game through one ServerCaller, in an order that lets later
 * ones use what earlier ones brought: a payment's number, a letter, a gift. The local function Ask
 * first sends each request in forms that must be refused, then as it should be, and on demand a
 * second time. It notes the name in _asked, and at the end each entry of APIConfig.APIEntries that
 * is missing there must answer ApiNotExistsError. A request the server learns to answer therefore
 * needs an Ask here, or the last loop fails.
 */
using System.Text;
using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>All that a game asks the server for, one after the other, as a player would.</summary>
public sealed class EveryRequestTests : ServerTest
{
    private const string Gems = "quillo.gems.1";

    private static readonly string Nana = Neighbour.All[0].SocialId;

    /// <summary>
    /// Names of the requests that have passed, compared with the keys' entries in the last loop.
    /// </summary>
    private readonly HashSet<string> _asked = [];

    [Fact]
    public async Task Every_request_is_answered_once_and_only_to_players_who_may_ask()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        // The friend logs in first, only to provide a player number for the invitation further
        // down; the second login is the player for whom the rest is asked.
        var host = (await caller.Login("device of a friend")).PlayerId;
        var login = await caller.Login("device");
        // Noted by hand, because the login goes through caller.Login and not through Ask.
        _asked.Add(nameof(CLogin));

        // Comes early because sending gifts is refused to players without this binding.
        await Ask<SBindFacebook>(new CBindFacebook { FacebookToken = SignIn("facebook-ada") });
        await Ask<SHeartBeat>(new CHeartBeat());
        await Ask<SGetConfig>(new CGetConfig());
        await Ask<SListAnnouncements>(new CListAnnouncements());
        await Ask<SSendEvents>(new CSendEvents { BiEvents = { new BiEvent { EventId = "1" } } });
        await Ask<SBindFirebase>(new CBindFirebase { FirebaseInstanceId = "phone" });
        await Ask<SInviteFinished>(new CInviteFinished { InviteCode = $"{host}" });
        await Ask<SGetPersonas>(new CGetPersonas());
        await Ask<SUpdatePersonas>(new CUpdatePersonas { Personas = new Personas() });
        await Ask<SGetSegmentationConfig>(new CGetSegmentationConfig());
        await Ask<SGetTestGroups>(new CGetTestGroups());
        await Ask<SGetResActivities>(new CGetResActivities());
        await Ask<SGetNewResBundles>(new CGetNewResBundles());
        await Ask<SGetShopConfig>(new CGetShopConfig());

        await Ask<SCreateProfile>(new CCreateProfile { Profile = new Profile { Json = "{}", Version = 1 } }, ErrorCode.ProfileExistsError);
        await Ask<SGetProfile>(new CGetProfile { OldVersion = 1 });
        // The first call takes the profile from version 1 to 2, so the same request, still naming
        // 1 as the old version, conflicts the second time.
        await Ask<SUpdateProfile>(
            new CUpdateProfile { OldVersion = 1, Profile = new Profile { Json = "{}", Version = 2 } }, ErrorCode.ProfileVersionConflictionError);

        var payment = (await Ask<SPreparePayment>(new CPreparePayment { ProductId = Gems })).Payment.PaymentId;
        // Product, player and transaction are the same as in the requests around it, and the
        // receipt is written with the server's own secret.
        var receipt = new StoreReceipt("PIG.1", Gems, $"{login.PlayerId}", "0.99").Write(Encoding.UTF8.GetBytes(Secret));
        await Ask<SVerifyPayment>(new CVerifyPayment { PaymentId = payment, TransactionId = "PIG.1", Receipt = receipt });
        await Ask<SFulfillPayment>(new CFulfillPayment { PaymentId = payment });
        await Ask<SListUnfulfilledPayments>(new CListUnfulfilledPayments());
        await Ask<SCheckSubPayments>(new CCheckSubPayments { ProductId = Gems, Receipt = receipt });

        // The round is the one that was open a day ago; its Id serves as the leaderboard in both
        // requests.
        var round = Server.Calendar.Open("EndlessMode", Now.AddDays(-1)).Id;
        await Ask<SUpdateLeaderboard>(new CUpdateLeaderboard { LeaderboardId = round, Score = "7" });
        await Ask<SListLeaderboard>(new CListLeaderboard { LeaderboardId = round, Count = 5 });
        await Ask<SUploadFile>(new CUploadFile { File = new Quillo.Protocol.File { FileType = "jpg", FileData = ByteString.CopyFrom(0xFF, 0xD8, 0xFF, 1) } });

        // Relies on at least one letter waiting for the player. It can be claimed once, after
        // which it counts as missing.
        var letter = (await Ask<SListMail>(new CListMail())).Mails[0];
        await Ask<SClaimMail>(new CClaimMail { MailId = letter.MailId }, ErrorCode.HomeNoMailError);
        await Ask<SClaimCoupon>(new CClaimCoupon { CouponId = "CRUMB" }, ErrorCode.CouponAlreadyClaimedError);
        await Ask<SSendUserComplainMessage>(new CSendUserComplainMessage { Message = new UserComplainMessage { Message = "Hello?" } });
        await Ask<SListUserComplainMessage>(new CListUserComplainMessage());
        await Ask<SCheckUserComplainMessage>(new CCheckUserComplainMessage());

        // Listed before anything is sent. Both a sent and an asked gift must be among them, or
        // First throws below.
        var gifts = (await Ask<SListGifts>(new CListGifts())).Gifts;
        await Ask<SSendGifts>(new CSendGifts { TargetFacebookIds = { Nana } });
        await Ask<SAskGifts>(new CAskGifts { TargetFacebookIds = { Nana } });
        var sent = gifts.First(static gift => gift.GiftStatus == GiftStatus.Sent).GiftId;
        Assert.Equal([sent], (await Ask<SClaimGifts>(new CClaimGifts { GiftIds = { sent } })).GiftIds);
        // Claiming twice is no error but brings an empty list, so this cannot be checked with the
        // second argument of Ask.
        Assert.Empty((await Ask<SClaimGifts>(new CClaimGifts { GiftIds = { sent } })).GiftIds);
        var wish = gifts.First(static gift => gift.GiftStatus == GiftStatus.Asked).GiftId;
        Assert.Equal([wish], (await Ask<SReplyGifts>(new CReplyGifts { GiftIds = { wish } })).GiftIds);

        await Ask<SBindApple>(new CBindApple
        {
            AppleIdentityToken = SocialPass.Make(new SocialUser(SocialProviders.Apple, "ada", "", ""), Now.AddDays(60), Encoding.UTF8.GetBytes(Secret)),
        });

        // No game asks for anything else: whoever does learns that nothing has happened.
        foreach (var entry in APIConfig.APIEntries.Values.Where(entry => !_asked.Contains(entry.Name)))
            Assert.Equal((entry.Name, ErrorCode.ApiNotExistsError), (entry.Name, await caller.Send(entry, [])));

        // Tries the request with an unreadable body, then with a wrong token, and only then
        // properly. A refused attempt must leave no trace: had it claimed a letter, the proper
        // call would no longer succeed. Pass again where the same request must fail the second
        // time with a certain code; Success means that it is not repeated.
        async Task<T> Ask<T>(IMessage request, ErrorCode again = ErrorCode.Success)
            where T : IMessage
        {
            var entry = APIConfig.APIEntries[request.GetType().Name];
            // The name stands on both sides of each comparison only so that a failure tells which
            // request it was.
            Assert.Equal((entry.Name, ErrorCode.ParameterError), (entry.Name, await caller.Send(entry, "no message"u8.ToArray(), isGzip: true)));
            // Entries that ignore the login cannot be refused for a wrong token.
            if (!entry.IgnoreAuth)
            {
                var token = caller.Token;
                caller.Token = "of nobody";
                Assert.Equal((entry.Name, ErrorCode.TokenExpireError), (entry.Name, (await caller.Call<T>(request)).Code));
                // The real token has to be back before the call that is meant to succeed.
                caller.Token = token;
            }

            var (code, answer) = await caller.Call<T>(request);
            Assert.Equal((entry.Name, ErrorCode.Success), (entry.Name, code));
            if (again != ErrorCode.Success)
                Assert.Equal((entry.Name, again), (entry.Name, (await caller.Call<T>(request)).Code));
            // Reached only when all the checks have held.
            _asked.Add(entry.Name);
            return answer;
        }
    }
}
