/*
 * Checks that gems from letters and coupons are credited exactly once, even if answers get lost,
 * requests are doubled or the game is killed in between. Each test plays against a test server
 * with one or more StoreGame instances; Kill returns the folder an ended game leaves, and the next
 * instance starts from it. Letters are claimed through MailModel, coupons through DeepLinkModel,
 * and a coupon's gems count as taken only when its window has been closed, which TakeCoupon does.
 * The measure is the number of gems before and after.
 */
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Social;
using Quillo.Game.Social.Coupons;
using Quillo.Game.Social.Letters;
using Quillo.Game.Tests.Net;
using Quillo.Game.Tests.Store;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Social;

/// <summary>What lies in letters and coupons arrives once, whatever becomes of the answers and whenever the game ends.</summary>
public sealed class ClaimTests : ServerTest, IDisposable
{
    private const int LetterGems = 5;
    private const int CouponGems = 10;

    private readonly string _folder = Directory.CreateTempSubdirectory("claims").FullName;

    private ServerAccess Access => new(Server.Address.TrimEnd('/'), Secret);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_game_may_end_at_any_moment()
    {
        var ends = Kills.Count(12);
        for (var end = 0; end < ends; end++)
        {
            // Spreads the ends evenly over the first 24 frames: with 12 ends, the game is killed
            // after 0, 2, 4 and so on up to 22 frames.
            var frames = end * 24 / ends;
            string left;
            int before;
            using (var game = StartWithMail(Path.Combine(_folder, $"{end}")))
            {
                before = game.Gems;
                // Neither claim is waited for, so the kill may fall before the request, between
                // request and answer, or after the gift.
                game.Get<MailModel>().ClaimMail(FindGems(game));
                game.Get<DeepLinkModel>().Claim("CRUMB");
                for (var frame = 0; frame < frames; frame++)
                    game.Step();
                left = game.Kill();
            }

            using (var next = new StoreGame(Access, left, new StepRecord()))
            {
                // The letter is not claimed again by hand: asking for the list has to finish what
                // the killed game left open, just as TryClaimCoupon does for the coupon.
                next.Get<MailModel>().RequestMailList();
                next.Get<DeepLinkModel>().TryClaimCoupon();
                next.Until(() => Manager<DiamondModel>.Instance.DiamondNumber == before + LetterGems && Manager<DeepLinkModel>.Instance.GiveCoupon());
                TakeCoupon(next);
                Assert.Equal(before + LetterGems + CouponGems, next.Gems);
                // Nothing may be left to give, or a later start would pay the coupon again.
                Assert.False(next.Get<DeepLinkModel>().GiveCoupon());
            }

            Directory.Delete(left, recursive: true);
        }
    }

    [Fact]
    public void Answers_may_be_lost_late_and_doubled()
    {
        using var game = StartWithMail(_folder);
        var before = game.Gems;
        var letter = FindGems(game);
        var answers = new List<bool>();

        Server.Faults.Spoils = true;
        // Each claim is made twice before an answer can come. All four callbacks must still be
        // called, with false, and no gems may be credited on a mere guess.
        game.Get<MailModel>().ClaimMail(letter, answers.Add);
        game.Get<MailModel>().ClaimMail(letter, answers.Add);
        game.Get<DeepLinkModel>().Claim("CRUMB", answers.Add);
        game.Get<DeepLinkModel>().Claim("CRUMB", answers.Add);
        game.Until(() => answers.Count == 4);
        Assert.Equal([false, false, false, false], answers);
        Assert.Equal(before, game.Gems);

        Server.Faults.Spoils = false;
        // Several ways to the same gift now run at once: the claim, the list and two tries for the
        // coupon. Only the letter's claim has a callback, so its answer is the fifth.
        game.Get<MailModel>().ClaimMail(letter, answers.Add);
        game.Get<MailModel>().RequestMailList();
        game.Get<DeepLinkModel>().TryClaimCoupon();
        game.Get<DeepLinkModel>().TryClaimCoupon();
        game.Until(() => answers.Count == 5 && Manager<DeepLinkModel>.Instance.GiveCoupon());
        Assert.True(answers[^1]);
        TakeCoupon(game);
        Assert.Equal(before + LetterGems + CouponGems, game.Gems);

        // A list that was on its way for long still has the letter.
        game.Get<MailModel>().ClaimMail(letter, answers.Add);
        game.Get<DeepLinkModel>().Claim("CRUMB", answers.Add);
        game.Until(() => answers.Count == 7);
        // The letter was asked for first, so its refusal is expected as the last but one answer.
        // The coupon's answer is left open; what counts is that the gems stay the same.
        Assert.False(answers[^2]);
        Assert.Equal(before + LetterGems + CouponGems, game.Gems);
    }

    /// <summary>Another computer's save has taken the place of the one that had asked.</summary>
    [Fact]
    public void A_coupon_whose_answer_got_lost_comes_to_another_save_too()
    {
        using var game = new StoreGame(Access, _folder, new StepRecord());
        var before = game.Gems;
        bool? isAnswered = null;
        Server.Faults.Spoils = true;
        game.Get<DeepLinkModel>().Claim("CRUMB", answered => isAnswered = answered);
        game.Until(() => isAnswered == false);
        Server.Faults.Spoils = false;

        // Takes the note of the open claim away, so that this save knows nothing of having asked.
        // The server has to give the coupon all the same when it is claimed anew.
        new OpenClaims("coupon").Take("CRUMB");
        game.Get<DeepLinkModel>().Claim("CRUMB");
        game.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
        TakeCoupon(game);
        Assert.Equal(before + CouponGems, game.Gems);
    }

    [Fact]
    public void A_letter_waits_until_its_gift_is_taken()
    {
        using var game = StartWithMail(_folder);
        var letters = game.Get<MailModel>();
        var gifts = letters.Mails.Values.Count(static letter => letter.Mail.Rewards.Count > 0);
        Assert.Equal(letters.Mails.Count, Waiting());
        // Without a letter that holds no gift, the count after reading would prove nothing.
        Assert.True(letters.Mails.Count > gifts);

        foreach (var id in letters.Mails.Keys)
            letters.SetIsReadStateById(id, isRead: true);
        // Reading is enough for a letter without a gift; one with a gift keeps its red point until
        // it is claimed.
        Assert.Equal(gifts, Waiting());

        letters.ClaimMail(FindGems(game));
        game.Until(() => Waiting() == gifts - 1);

        static int Waiting() => Manager<RedPointCenter>.Instance.Get("menu.mailbox");
    }

    /// <summary>Again and again the same player, who follows the link each time.</summary>
    [Fact]
    public void A_game_may_end_while_its_player_takes_a_coupon()
    {
        // The fixed seed gives the same waiting times in each run: 0 to 3 frames before the window
        // is closed and 0 to 79 after it.
        var random = new Random(1);
        for (var end = 0; end < Kills.Count(12); end++)
        {
            var folder = Path.Combine(_folder, $"{end}");
            Directory.CreateDirectory(folder);
            string left;
            int before;
            using (var game = new StoreGame(Access, folder, new StepRecord()))
            {
                before = game.Gems;
                game.Get<DeepLinkModel>().Claim("CRUMB");
                game.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
                for (var frame = random.Next(4); frame > 0; frame--)
                    game.Step();
                game.Get<UIManager>().GetOpenedWindowByPath<CouponController>("Common/Coupon")!.OnBack();
                for (var frame = random.Next(80); frame > 0; frame--)
                    game.Step();
                left = game.Kill();
            }

            using (var next = new StoreGame(Access, left, new StepRecord()))
            {
                // The gems may or may not have been saved before the kill. The window must come
                // either way, and closing it must bring the total to exactly one coupon.
                next.Get<DeepLinkModel>().Claim("CRUMB");
                next.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
                TakeCoupon(next);
                Assert.Equal(before + CouponGems, next.Gems);
            }

            Directory.Delete(left, recursive: true);
        }
    }

    /// <summary>A link is tapped twice, also before the present is taken, and a game ends behind it.</summary>
    [Fact]
    public void The_link_of_a_coupon_may_be_followed_again_at_any_time()
    {
        string left;
        int before;
        using (var game = new StoreGame(Access, _folder, new StepRecord()))
        {
            before = game.Gems;
            Follow("CRUMB");
            game.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
            // With its spaces and small letters, this must count as the same coupon, not as a
            // second one.
            Follow("%20crumb%20");
            game.Step();
            left = game.Kill();
        }

        using (var next = new StoreGame(Access, left, new StepRecord()))
        {
            Follow("CRUMB");
            next.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
            Follow("CRUMB");
            TakeCoupon(next);
            Assert.Equal(before + CouponGems, next.Gems);
            // Followed once more after the present was taken, then saved and killed, so the last
            // game starts with a request behind it for a coupon already paid.
            Follow("CRUMB");
            next.Get<StorageManager>().SaveAndFlush();
            left = next.Kill();
        }

        using var last = new StoreGame(Access, left, new StepRecord());
        last.Get<DeepLinkModel>().TryClaimCoupon();
        Follow("CRUMB");
        last.Until(static () => Manager<DeepLinkModel>.Instance.GiveCoupon());
        TakeCoupon(last);
        Assert.Equal(before + CouponGems, last.Gems);

        // Goes through the query string and OnWorking instead of calling Claim, so the reading of
        // the link is tested too.
        static void Follow(string code) =>
            Manager<DeepLinkModel>.Instance.OnWorking(new DeepLinkEvent(Utils.ParseQueryString($"route=coupon&couponId={code}")));
    }

    /// <summary>
    /// Needs a coupon window that is open or opens within one frame, so call it after GiveCoupon
    /// has returned true. Closing the window is what takes the gems; waiting until none is open
    /// lets that finish before they are counted.
    /// </summary>
    private static void TakeCoupon(StoreGame game)
    {
        game.Step();
        Manager<UIManager>.Instance.GetOpenedWindowByPath<CouponController>("Common/Coupon")!.OnBack();
        game.Until(() => !CouponController.IsAnyOpen);
    }

    /// <summary>The player came twelve days ago, and the letters have arrived.</summary>
    private StoreGame StartWithMail(string folder)
    {
        // Set back first, because a test may call this repeatedly and the shift of the last call
        // would still hold. The game must start at the unshifted time and log in again only after
        // the jump, so that the player returns after twelve days.
        ClockShift = TimeSpan.Zero;
        Directory.CreateDirectory(folder);
        var game = new StoreGame(Access, folder, new StepRecord());
        ClockShift = TimeSpan.FromDays(12);
        game.Get<APIManager>().Clear();
        var isLoggedIn = false;
        game.Get<AccountManager>().Login(result => isLoggedIn = result);
        game.Until(() => isLoggedIn);
        game.Get<MailModel>().RequestMailList();
        game.Until(() => Manager<MailModel>.Instance.Mails.Count > 0);
        return game;
    }

    /// <summary>
    /// Matches a letter whose only reward is gems. Single throws if there is none or more than one,
    /// so the server's letters must contain exactly one such.
    /// </summary>
    private static string FindGems(StoreGame game) =>
        game.Get<MailModel>().Mails.Values.Single(static letter => letter.Mail.Rewards is [{ RewardType: "gem" }]).Mail.MailId;
}
