/*
 * Checks when a rewarded video or an interstitial may show, and which reason is reported when it
 * may not. The theory turns a short text of past events into calls through Do, asks the rules
 * about one place and looks for the refusal in Record. AdTest has already passed the needed levels
 * and set up the places, so a row without steps starts from a player who may see ads. The other
 * tests cover linked places, settings from the server and a clock that is set back.
 */
using Quillo.Game.Ads;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using NetworkWeights = Quillo.Game.Sdk.Plugins.Ads.AdConfig;

namespace Quillo.Game.Tests.Ads;

public sealed class AdRulesTests : AdTest
{
    /// <summary>
    /// Places are given by the names of enum members, since the rules are asked with strings and
    /// the record is searched for the same names.
    /// </summary>
    private const string Win = nameof(RewardedVideoPositionEnum.E_GameWin);
    private const string Store = nameof(RewardedVideoPositionEnum.E_CloseStore);
    private const string Home = nameof(InterstitialEnumeration.E_ReturnChooseScene);
    private const string Back = nameof(InterstitialEnumeration.E_Background);

    /// <summary>What has happened, separated by commas, and what then speaks against an ad at a place; nothing lets it show.</summary>
    [Theory]
    [InlineData("", Win, "")]
    [InlineData("", "E_Nowhere", "NEWUSERLEVEL")]
    [InlineData("first level only", Win, "NEWUSERLEVEL")]
    [InlineData("", nameof(RewardedVideoPositionEnum.E_DailyBonus), "OVERDISPLAY")]
    [InlineData("watch", Win, "SEPERATE_COOLDOWN")]
    [InlineData("watch, 9:59", Win, "SEPERATE_COOLDOWN")]
    [InlineData("watch, 10:00", Win, "")]
    [InlineData("watch, 10:00, watch, 10:00, watch, 10:00, watch, 10:00, watch, 10:00", Win, "OVERDISPLAY")]
    [InlineData("watch, 10:00, watch, 10:00, watch, 10:00, watch, 10:00, watch, midnight", Win, "")]
    [InlineData("offline", Win, "NOFILL")]
    [InlineData("paid 300, left store 4", Store, "SHOP_CLOSE_TIMES_UNDER_LIMIT")]
    [InlineData("paid 300, left store 5", Store, "")]
    [InlineData("", Home, "")]
    [InlineData("watch", Home, "MYSTERY_POWER")]
    [InlineData("watch, asked", Home, "")]
    [InlineData("paid 199", Home, "PAID")]
    [InlineData("first level only", Home, "NEWUSERLEVEL")]
    [InlineData("away, 0:29", Back, "COMMON_COOLDOWN")]
    [InlineData("away, 0:30", Back, "")]
    [InlineData("clip, asked, 5:59", Home, "SEPERATE_COOLDOWN")]
    [InlineData("clip, asked, 6:00", Home, "")]
    public void Ads_show_where_nothing_speaks_against_them(string happened, string place, string reason)
    {
        // Steps run in order. "watch, 9:59" shows a video and moves 599 seconds on, one short of
        // the 600 the place asks for, so it is refused; 10:00 is allowed.
        foreach (var step in happened.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            Do(step);

        // A name found among the interstitials is asked about as one. Other names, also the
        // unknown E_Nowhere, go to the rules for videos.
        var isClip = Enum.TryParse<InterstitialEnumeration>(place, out _);
        Assert.Equal(reason.Length == 0, isClip ? Rules.ShouldShowInterstitial(place, withBI: true) : Rules.ShouldShowRV(place, withBI: true));
        // Gives the refusal time to be reported before the record is read.
        Pass(seconds: 6);
        // Of these lines the last one is compared, as it belongs to the question just asked. The
        // closing quote keeps a longer reason from passing for this one.
        var refusals = Record.Where(line => line.Contains("SHOULD_NOT_DISPLAY") && line.Contains(place));
        if (reason.Length == 0)
            Assert.Empty(refusals);
        else
            Assert.Contains($"_AD_{reason}\"", refusals.Last());
    }

    [Fact]
    public void A_video_also_counts_where_its_place_is_linked_to()
    {
        Do("watch");
        var model = Manager<AdLogicModel>.Instance;
        // AdTest writes a limit of 3 for this place, yet the cap read here is 5, and the rows with
        // five videos count on that 5.
        Assert.Equal(5, model.GetRewardedVideoWatchCap(RewardedVideoPositionEnum.E_GameWin));
        Assert.Equal(1, model.GetRewardedVideoWatchCount(RewardedVideoPositionEnum.E_Energy));
        // E_Energy has an interval of 0, so the count it shares with E_GameWin brings no cooldown
        // along.
        Assert.False(model.IsRewardedVideoInCD(RewardedVideoPositionEnum.E_Energy));
    }

    [Fact]
    public void Settings_of_the_game_server_are_kept_and_broken_ones_do_no_harm()
    {
        var model = Manager<AdLogicModel>.Instance;
        model.ReceiveClientConfig("""{ "ad/config": { "ADRewardLevel": 2011 }, "ad/global": { "AppLovin": 3, "Admob": 0 } }""");
        Assert.Equal(2011, model.AdConfig!.ADRewardLevel);
        // Admob was sent with a weight of 0 and is left out.
        Assert.Equal(["AppLovin"], Manager<NetworkWeights>.Instance.AdWeight.Keys);

        // Has to be set before the broken settings come in, since they are reported as problems.
        ExpectsProblems = true;
        model.ReceiveClientConfig("""{ "ad/config": 5, "ad/reward_video_group": [] }""");
        // 1031 is the level in the game's own table, so a broken value does not leave the 2011
        // sent before in place.
        Assert.Equal(1031, model.AdConfig!.ADRewardLevel);
        Assert.NotEmpty(model.AdRewardConfigs);
    }

    [Fact]
    public void Videos_of_a_day_that_is_yet_to_come_do_not_count()
    {
        var model = Manager<AdLogicModel>.Instance;
        Stage.Time.Shift += TimeSpan.FromDays(365);
        model.AddRewardedVideoWatchCount(RewardedVideoPositionEnum.E_GameWin);
        Assert.Equal(1, model.GetRewardedVideoWatchCount(RewardedVideoPositionEnum.E_GameWin));
        Stage.Time.Shift -= TimeSpan.FromDays(365);
        // The video now lies a year in the future. It must neither use up today's count nor hold
        // the place in a cooldown until then.
        Assert.Equal(0, model.GetRewardedVideoWatchCount(RewardedVideoPositionEnum.E_GameWin));
        Assert.False(model.IsRewardedVideoInCD(RewardedVideoPositionEnum.E_GameWin));
    }

    private void Do(string step)
    {
        switch (step.Split(' '))
        {
            case ["watch"]:
                Assert.True(Rules.TryShowRewardedVideo(RewardedVideoPositionEnum.E_GameWin));
                Videos.End(isRewarded: true);
                // These seconds let the end of the video be handled and are then taken back from
                // the clock, so that a following 9:59 or 10:00 counts from the end itself.
                Pass(seconds: 3);
                Stage.Time.Shift -= TimeSpan.FromSeconds(3);
                break;
            case ["clip"]:
                Assert.True(Rules.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene));
                Videos.End(isRewarded: false);
                Pass(seconds: 3);
                Stage.Time.Shift -= TimeSpan.FromSeconds(3);
                break;
            case ["asked"]:
                // The answer is not used, as the asking itself matters: after "watch" alone a clip
                // at home is refused with MYSTERY_POWER, after one question in between it is
                // allowed.
                Rules.ShouldShowInterstitial(InterstitialEnumeration.E_EnterGame);
                break;
            case ["away"]:
                Rules.RecordBackgroundTime();
                break;
            case ["offline"]:
                Manager<Reachability>.Instance.Status = NetworkStatus.NoNetwork;
                break;
            case ["first", ..]:
                // Takes away the levels that AdTest has passed, which puts the player below the
                // level for ads.
                Save<StorageCook>().UpgradeData.MapUpgradeData.Clear();
                break;
            case ["paid", var cents]:
                Save<StorageCommon>().RevenueUSDCents = ulong.Parse(cents);
                break;
            case ["left", "store", var times]:
                Save<StorageCook>().OpenStoreTimesWithoutPayment = int.Parse(times);
                break;
            case ["midnight"]:
                // Goes to one second past the next midnight in UTC: from 09:40:00 the shift is
                // 14:20:01.
                Stage.Time.Shift += Stage.Time.UtcNow.Date.AddDays(1) - Stage.Time.UtcNow.DateTime + TimeSpan.FromSeconds(1);
                break;
            default:
                // What matches no word above must be minutes and seconds. A misspelt step throws
                // here and fails its row.
                Stage.Time.Shift += TimeSpan.ParseExact(step, "m\\:ss", null);
                break;
        }
    }
}
