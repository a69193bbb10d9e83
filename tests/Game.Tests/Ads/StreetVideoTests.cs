/*
 * Watches rewarded clips through AdLogicManager and the street television, with the local services
 * in place of an ad network. The constructor passes a level and waits until a clip is ready, and
 * Watch waits again after its script, so each test and each Watch begins with a clip to show. What
 * the player earned is read from the callback's answers, the coins and the saved count of prizes.
 */
using Quillo.Game.Ads;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Services;
using Quillo.Services.Ads;

namespace Quillo.Game.Tests.Ads;

public sealed class StreetVideoTests : HomeTest
{
    /// <summary>
    /// TryShowRewardedVideo must return true at the start of each Watch, which needs a loaded clip;
    /// a shorter wait could make the next one fail.
    /// </summary>
    private const string UntilTheNextIsReady = "wait 180";

    public StreetVideoTests()
    {
        CommonUtils.LevelPassed(1031);
        Play(UntilTheNextIsReady);
    }

    [Fact]
    public void Whoever_watches_to_the_end_is_told_so_once_and_nobody_else()
    {
        // Asked whether to leave, the player stays after all.
        Assert.Equal([true], Watch("tap Film/Close\nuntil notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\nwait 1100"));
        // Left after 600 of the roughly 1100 steps and confirmed with MapButton, the clip answers
        // false, while RetryButton above goes on with it.
        Assert.Equal([false], Watch("wait 600\ntap Film/Close\nuntil notice/ButtonObject/MapButton\nwait 30\ntap notice/ButtonObject/MapButton\nwait 60"));

        var street = (StreetVideos)Stage.Services.Find<IAdMediation>()!;
        // A failing clip still counts as shown, since Watch requires true from the call; the
        // failure arrives later as a notice and a single false.
        street.Fault = AdFault.Failing;
        Assert.Equal([false], Watch("until notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\nwait 60"));

        // The one that is there can still be seen; after it there is none.
        street.Fault = AdFault.Empty;
        Assert.Equal([true], Watch("wait 1060"));
        Assert.False(Manager<AdLogicManager>.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.E_FinishRoom));
    }

    [Fact]
    public void The_street_tv_pays_each_prize_of_the_day_once()
    {
        EmptyPockets();
        Play("""
            open Common/UITVReward
            wait 30
            tap Root/ButtonGroup/WatchButton
            wait 1100
            """);
        // The coins are there while the notice is still open, so closing it below must not pay
        // them a second time.
        Assert.Equal(100, Manager<CoinModel>.Instance.CoinNumber);
        Play("""
            tap Notice4/Button
            wait 240
            tap Root/ButtonGroup/WatchButton
            wait 60
            tap Film/Close
            until notice/ButtonObject/MapButton
            wait 30
            tap notice/ButtonObject/MapButton
            wait 60
            """);
        var save = Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData;
        // The second clip was left early, so neither the count nor the coins may move.
        Assert.Equal((1, 100), (save.TVRewardCount, Manager<CoinModel>.Instance.CoinNumber));

        // At midnight the window begins anew, and a clip that has begun before it belongs to the old day.
        Stage.Time.Shift = TimeSpan.FromDays(1);
        // The open window needs some steps to see the new day and set the count back.
        Play("wait 90");
        Assert.Equal(0, save.TVRewardCount);
        Play("tap Root/ButtonGroup/WatchButton\nwait 60");
        // The day changes while the clip runs. Its prize is still paid, 100 + 100 = 200, but the
        // count of the new day stays 0.
        Stage.Time.Shift = TimeSpan.FromDays(2);
        Play("wait 1100\ntap Notice4/Button\nwait 240");
        Assert.Equal((0, 200), (save.TVRewardCount, Manager<CoinModel>.Instance.CoinNumber));
    }

    [Fact]
    public void Whoever_comes_back_in_the_middle_of_a_clip_hears_the_clip_alone()
    {
        Assert.True(Manager<AdLogicManager>.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.E_FinishRoom));
        Play("wait 60");
        Stage.Pause(true);
        Stage.Pause(false);
        // One step after the return, a single track may be playing; a second one, such as the home
        // music starting again, would make Assert.Single fail.
        Host.Step();
        Assert.Contains("bgm_films", Assert.Single(Stage.Audio.Music.Tracks, static track => track.IsPlaying).Path, StringComparison.Ordinal);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    /// <summary>
    /// Gives back each answer of the callback in order, so a missing answer shows as an empty list
    /// and a repeated one as two entries.
    /// </summary>
    private List<bool> Watch(string script)
    {
        var told = new List<bool>();
        Assert.True(Manager<AdLogicManager>.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.E_FinishRoom, (isRewarded, _) => told.Add(isRewarded)));
        Play($"wait 30\n{script}\n{UntilTheNextIsReady}");
        return told;
    }
}
