/*
 * Checks the small helpers in Utils, with the link event and the word mask beside them. Most tests
 * compare fixed inputs with their results, chosen at the edges: midnight, half a quarter turn, the
 * ends of the id range, empty lists and damaged data. Only the weighted draw is random and is held
 * to a range.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class UtilsTests : GameTest
{
    /// <summary>
    /// A unit takes in whatever the format has no larger unit for. 3725 seconds are 1 hour, 2
    /// minutes and 5 seconds, or 62:05 without hours; 90061 are 25 hours, or 1 day and 1 hour.
    /// Negative durations show as zero.
    /// </summary>
    [Theory]
    [InlineData("%hh:%mm:%ss", 3725, "01:02:05")]
    [InlineData("%hh:%mm:%ss", 90061, "25:01:01")]
    [InlineData("%dD:%hh:%mm:%ss", 90061, "1D:01:01:01")]
    [InlineData("%mm:%ss", 3725, "62:05")]
    [InlineData("%m min %s", 65, "1 min 5")]
    [InlineData("%ss.%ms", 5, "05.0")]
    [InlineData("%ms ms", 5, "5000 ms")]
    [InlineData("%hh:%mm:%ss", -5, "00:00:00")]
    public void Durations_count_on_in_their_largest_unit(string format, int seconds, string expected) =>
        Assert.Equal(expected, Utils.GetTimeString(format, seconds));

    [Fact]
    public void Days_begin_at_midnight_utc()
    {
        Stage.Time.UseWallClock(static () => new DateTimeOffset(2026, 5, 1, 23, 59, 59, 500, TimeSpan.Zero));
        Assert.Equal(Utils.TotalSeconds(), Utils.GetTomorrowTimestamp());
        // The two moments are one second apart but on either side of midnight, so whole days are
        // compared and not spans of 24 hours.
        Assert.Equal(1, Utils.GetDayInterval(86_400, 86_399));
        Assert.True(Utils.IsSameDay(0, 86_399));
    }

    /// <summary>
    /// Angles go to the nearest quarter turn within 0 to 270, and exactly half goes down: 45 gives
    /// 0 and 46 gives 90. -100 is the same as 260 and gives 270; 316 rounds to 360, which is 0.
    /// </summary>
    [Theory]
    [InlineData(45, 0)]
    [InlineData(46, 90)]
    [InlineData(-100, 270)]
    [InlineData(316, 0)]
    [InlineData(765, 0)]
    public void A_building_stands_in_quarters(float degrees, float expected)
    {
        var house = new SceneObject("House").Transform;
        house.Rotation = degrees;
        Utils.AmendBuildingRotation(house);
        Assert.Equal(expected, house.Rotation);
    }

    /// <summary>
    /// The text is the id in hexadecimal after a fixed shift that wraps around, so the largest id
    /// lands one below the text of 0.
    /// </summary>
    [Theory]
    [InlineData(0, "4fa40dd")]
    [InlineData(ulong.MaxValue, "4fa40dc")]
    public void Player_ids_come_back_from_their_text(ulong id, string text)
    {
        Assert.Equal(text, Utils.PlayerIdToString(id));
        Assert.Equal(id, Utils.StringToPlayerId(text));
    }

    /// <summary>
    /// Anything above zero shows at least 0.1K, so 20 bytes do not look like an empty file.
    /// </summary>
    [Theory]
    [InlineData(0, "0K")]
    [InlineData(20, "0.1K")]
    [InlineData(1536, "1.5K")]
    [InlineData(1 << 20, "1.0M")]
    public void Sizes_are_short(long bytes, string expected) => Assert.Equal(expected, Utils.FormatSize(bytes));

    [Fact]
    public void A_link_keeps_its_values_out_of_the_log()
    {
        var link = new DeepLinkEvent(Utils.ParseQueryString("quillo://open?route=gift&couponId=s3cret&b&COUPONID=2&Title=x"));
        // Keys ignore case, so couponId and COUPONID are one entry with its values joined in their
        // order. A key without "=" gets an empty text.
        Assert.Equal("s3cret,2", link.RawData["couponid"]);
        Assert.Equal("", link.RawData["b"]);
        Assert.Equal(("gift", "", ""), (link.Route, link.Title, link.Content));
        Assert.DoesNotContain(Log, static entry => entry.Text.Contains("s3cret"));
    }

    [Fact]
    public void Weights_decide_and_the_last_id_stands_in()
    {
        var drawn = Enumerable.Range(0, 400).Select(static _ => Utils.RandomByWeight(new Dictionary<int, int> { [7] = 1, [8] = 0, [9] = 3 })).ToList();
        Assert.DoesNotContain(8, drawn);
        // Weight 3 of 4 makes about 300 of 400 draws; the wide range keeps chance from failing the
        // test.
        Assert.InRange(drawn.Count(static id => id == 9), 250, 350);
        // With no weight at all the dictionary gives its last id, and 0 when it is empty. The list
        // form returns an index, and 0 when nothing has weight.
        Assert.Equal(8, Utils.RandomByWeight(new Dictionary<int, int> { [7] = 0, [8] = 0 }));
        Assert.Equal(0, Utils.RandomByWeight(new Dictionary<int, int>()));
        Assert.Equal(2, Utils.RandomByWeight([0, 0, 5]));
        Assert.Equal(0, Utils.RandomByWeight([0, 0]));
    }

    [Fact]
    public void Kept_texts_are_unreadable_for_others_and_damage_gives_the_fallback()
    {
        var preferences = Manager<PreferenceStore>.Instance;
        Utils.SaveToLocal("key", "{\"payment\":1}");
        Assert.DoesNotContain("payment", preferences.GetString("key"));
        Assert.Equal("{\"payment\":1}", Utils.ReadFromLocal("key"));
        Assert.Equal("none", Utils.ReadFromLocal("other", "none"));

        ExpectsProblems = true;
        // A text that cannot be decrypted is treated like a missing one.
        preferences.SetString("key", "damaged");
        Assert.Equal("none", Utils.ReadFromLocal("key", "none"));
    }

    [Fact]
    public void Masked_words_are_covered_from_the_longest_on()
    {
        var words = Manager<MaskWord>.Instance;
        // True means that the text is clean, which holds for everything while no words are set.
        Assert.True(words.Check("bad"));
        words.SetWords(["bad", "badger", ""]);
        Assert.False(words.Check("so BAD"));
        Assert.True(words.Check("ba d"));
        // Longer words go first, or "Badgers" would become "***gers". Each covered letter gives
        // one star, and the empty word in the list is ignored.
        Assert.Equal("***ly, ******s", words.Format("badly, Badgers"));
        // SetWord adds to the list: "bad" is still covered, and with "ly" makes five stars.
        words.SetWord("ly");
        Assert.Equal("*****", words.Format("badly"));
    }
}
