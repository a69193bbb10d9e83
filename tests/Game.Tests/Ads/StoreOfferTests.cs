/*
 * Plays scripts against the video offer that StoreType.AD and StoreType.Invite open, and counts
 * how often OnCloseOver is called. Each test first brings the game to a place by script, opens the
 * offer through RewardVideoController and then taps it shut, so the order of the waits matters.
 * The counter is raised by the callback while Play runs and is read between two scripts.
 */
using Quillo.Game.Ads;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Store.Window;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Services;

namespace Quillo.Game.Tests.Ads;

public sealed class StoreOfferTests : HomeTest
{
    /// <summary>Whoever has opened the offer goes on when it is over, so it must say so once, whatever happens.</summary>
    [Theory]
    [InlineData("tap RewardVideo/close\nwait 60", false, 0)]
    [InlineData("key Escape\nwait 60", false, 0)]
    [InlineData("tap RewardVideo/sureButton\nwait 1120\ntap Notice4/Button\nwait 120", true, 1)]
    [InlineData("tap RewardVideo/sureButton\nwait 60", false, 0)]
    [InlineData("", false, 0)]
    public void The_offer_on_leaving_the_store_ends_once(string script, bool isAllowed, int rewards)
    {
        // The last check asks only whether there are any coins, so the purse has to be empty
        // before the offer opens.
        EmptyPockets();
        // Rows three and four tap the same button: with level 1031 passed the tap leads to coins,
        // without it the offer ends with none.
        if (isAllowed)
            CommonUtils.LevelPassed(1031);
        Play("wait 180");
        var ends = 0;
        var offer = RewardVideoController.Open(RewardVideoController.StoreType.AD)!;
        offer.VideoPosition = RewardedVideoPositionEnum.E_CloseStore;
        offer.OnCloseOver = () => ends++;
        Play("wait 30\n" + script);
        // With the empty script no tap has closed the offer, yet it must have ended once by the
        // time of the count; in the other rows coming back must not end it again.
        Stage.Pause(true);
        Stage.Pause(false);
        Play("wait 60");

        Assert.Equal(1, ends);
        Assert.Equal(rewards > 0, Manager<CoinModel>.Instance.CoinNumber > 0);
    }

    [Fact]
    public void After_a_lost_level_the_next_try_still_waits_when_the_store_and_its_offer_are_closed()
    {
        Play("reach 1041\nlevel 1041\nuntil GameUI\nwait 100\nend far\nuntil Retry/RetryButton 900\nwait 200\ntap Retry/RetryButton\nuntil LevelRetry\nwait 60");
        var offer = RewardVideoController.Open(RewardVideoController.StoreType.AD)!;
        offer.VideoPosition = RewardedVideoPositionEnum.E_CloseStore;
        // There is no assert here: the last step, which waits for LevelRetry/ROOT, is the check
        // itself.
        Play("""
            wait 30
            tap RewardVideo/sureButton
            until Notice4/Button 1500
            wait 30
            tap Notice4/Button
            gone Notice4/Button
            until LevelRetry/ROOT
            """);
    }

    [Fact]
    public void Whoever_has_invited_a_friend_learns_what_it_is_good_for_where_friends_can_come()
    {
        EmptyPockets();
        Play("wait 180");
        var ends = 0;
        Invite();
        Play("gone RewardVideo\nwait 60\ngone notice/ButtonObject/RetryButton");
        Assert.Equal(1, ends);

        // From here on there is a server to name, so the second invitation brings up a notice. The
        // end is held back until its button is tapped: ends stays 1 while it shows and then
        // becomes 2.
        Stage.Services.Set(new ServerAccess("http://127.0.0.1:9", "of several games"));
        Invite();
        Play("until Notice/notice/ButtonObject/RetryButton\ngone RewardVideo");
        Assert.Equal(1, ends);
        Play("wait 60\ntap notice/ButtonObject/RetryButton\nwait 60");
        Assert.Equal(2, ends);

        // Both calls raise the same counter, so the numbers checked above are sums over the two
        // offers.
        void Invite()
        {
            RewardVideoController.Open(RewardVideoController.StoreType.Invite)!.OnCloseOver = () => ends++;
            Play("""
                wait 30
                tap RewardVideo/sureButton
                until Share/Buttons/LaterButton
                wait 60
                tap Share/Buttons/LaterButton
                """);
        }
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
