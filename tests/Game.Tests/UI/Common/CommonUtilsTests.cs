/*
 * Checks the general helpers of CommonUtils: durations as text, time stamps, addresses, numbers in
 * texts, and random draws. The duration tests write a locale file and load it first, because the
 * units come from its texts. The random tests set no seed; they compare sorted contents or count
 * many draws against wide bounds, so that chance does not make them fail.
 */
using System.Globalization;
using Quillo.Engine.Tests;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Common;

public sealed class CommonUtilsTests : StageTest
{
    /// <summary>
    /// Both in milliseconds, the unit that FormatLongToTimeStr takes.
    /// </summary>
    private const long Day = 86_400_000;
    private const long Minute = 60_000;

    /// <summary>
    /// Below a day the time shows as a clock, cut to whole seconds, and a negative one as zero.
    /// From a day on it shows days and hours: 29 minutes more are dropped, 40 become an hour, and
    /// 125 become two. The full form keeps hours and minutes even when they are 0.
    /// </summary>
    [Theory]
    [InlineData(59_999, false, "00:00:59")]
    [InlineData(3_600_000, true, "01:00:00")]
    [InlineData(Day - 1_000, false, "23:59:59")]
    [InlineData(-5, false, "00:00:00")]
    [InlineData(Day, false, "1d")]
    [InlineData(Day + 29 * Minute, false, "1d")]
    [InlineData(Day + 40 * Minute, false, "1d 1h")]
    [InlineData(3 * Day + 125 * Minute, false, "3d 2h")]
    [InlineData(Day, true, "1d0h0m")]
    public void A_duration_is_shown_as_short_as_it_may_be(long milliseconds, bool isFull, string expected)
    {
        Assets["Configs/Cooking/LocaleConfig/locale_en.json"] =
            """[{"Key":"UI_common_time_d","Value":"d"},{"Key":"UI_common_time_h","Value":"h"},{"Key":"UI_common_time_m","Value":"m"},{"Key":"UI_days_hours","Value":"%sd %sh"}]""";
        Manager<LocaleConfigManager>.Instance.InitConfigs();

        Assert.Equal(expected, CommonUtils.FormatLongToTimeStr(milliseconds, isFull));
    }

    /// <summary>
    /// Takes seconds, not milliseconds. 25,117 is 6 h 58 min 37 s, and the seconds are dropped;
    /// 175,500 is two days and 45 minutes, which count as an hour.
    /// </summary>
    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(25_117, "6h 58m")]
    [InlineData(97_200, "1d 3h")]
    [InlineData(175_500, "2d 1h")]
    public void A_small_clock_shows_the_two_largest_units(long seconds, string expected)
    {
        Assets["Configs/Cooking/LocaleConfig/locale_en.json"] =
            """[{"Key":"UI_days_hours","Value":"%sd %sh"},{"Key":"UI_hours_minutes","Value":"%sh %sm"}]""";
        Manager<LocaleConfigManager>.Instance.InitConfigs();

        Assert.Equal(expected, CommonUtils.ShortTimeText(seconds));
    }

    [Fact]
    public void Time_stamps_are_utc_and_follow_the_games_clock()
    {
        // Midnight two hours east of Greenwich is 22:00 UTC on the day before, so a mix-up with
        // local time would show in the date.
        Stage.Time.StartWallClockAt(DateTimeOffset.Parse("2026-07-01T00:00:00+02:00", CultureInfo.InvariantCulture));
        var now = Clock.DeviceNow;

        Assert.Equal(new DateTime(2026, 6, 30, 22, 0, 0), CommonUtils.ConvertFromUnixTimestamp((ulong)now));
        Assert.Equal(now, CommonUtils.ConvertDateTimeToTimeStamp(new DateTime(2026, 6, 30, 22, 0, 0)));
        // The stamp is in seconds while the clock runs in milliseconds, hence the division. A
        // stamp exactly 60 seconds old has already run out, and texts that are no number are not
        // valid.
        Assert.Equal(
            [true, false, false, false],
            new[] { $"{now / 1000}", $"{now / 1000 - 60}", "", "soon" }.Select(stamp => CommonUtils.IsLocalConfigValid(stamp, 60)));
    }

    /// <summary>
    /// Spaces around the address do no harm. A domain name of one letter, an ending of ten letters,
    /// and a dot at the end of the name or the domain are refused.
    /// </summary>
    [Theory]
    [InlineData("ann@mail.de", true)]
    [InlineData("  a.b-c_d@my-mail.example.com ", true)]
    [InlineData("ann@m.de", false)]
    [InlineData("ann@mail.abcdefghij", false)]
    [InlineData("ann@mail.de.", false)]
    [InlineData("ann.@mail.de", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void An_email_address_needs_a_name_and_a_domain(string? text, bool expected) =>
        Assert.Equal(expected, CommonUtils.IsEmail(text));

    /// <summary>Texts like these used to freeze the game.</summary>
    [Fact]
    public void A_long_text_that_is_no_address_is_refused_at_once()
    {
        // The first text has no @ at all and the second no dot behind it, so the long run is tried
        // on both sides of the @.
        Assert.False(CommonUtils.IsEmail(new string('a', 100_000)));
        Assert.False(CommonUtils.IsEmail("a@" + new string('a', 100_000)));
    }

    [Fact]
    public void Numbers_are_read_from_texts()
    {
        // A text counts only as a whole: "12a" gives 0, not 12. In a list, the 0 for a bad entry
        // keeps the later numbers in their places.
        Assert.Equal((0, 12), (CommonUtils.StringToInt("12a"), CommonUtils.StringToInt("12")));
        Assert.Equal([1, 0, 3], CommonUtils.StringToIntList("1,x,3"));
        Assert.Equal(("09", "10"), (CommonUtils.ConvertDateNumber(9), CommonUtils.ConvertDateNumber(10)));
    }

    [Fact]
    public void Drawn_numbers_are_distinct_and_all_come_up()
    {
        // The upper bound is exclusive: 1 to 5 holds four numbers, so drawing four gives all of
        // them. Asking for five, or for three from the empty range 5 to 5, throws.
        Assert.Equal([1, 2, 3, 4], CommonUtils.GenerateRandom(4, 1, 5).Order());
        Assert.Empty(CommonUtils.GenerateRandom(0, 1, 5));
        Assert.Throws<ArgumentOutOfRangeException>(() => CommonUtils.GenerateRandom(3, 5, 5));
        Assert.Throws<ArgumentOutOfRangeException>(() => CommonUtils.GenerateRandom(5, 1, 5));

        var counts = new int[10];
        for (var i = 0; i < 10_000; i++)
        {
            var drawn = CommonUtils.GenerateRandom(3, 0, 10);
            Assert.Equal(3, drawn.Distinct().Count());
            foreach (var number in drawn)
                counts[number]++;
        }
        // Three of ten numbers in 10,000 rounds make about 3,000 for each. The bounds lie more
        // than six standard deviations away.
        Assert.All(counts, count => Assert.InRange(count, 2_700, 3_300));
    }

    [Fact]
    public void A_position_comes_up_as_often_as_its_weight_says()
    {
        // A weight of 0 is never drawn, and with no positive weight, or no weights, the answer is
        // -1.
        Assert.Equal((1, -1, -1), (CommonUtils.RandomSelectIndex([0, 5, 0]), CommonUtils.RandomSelectIndex([0, 0]), CommonUtils.RandomSelectIndex([])));

        var counts = new int[3];
        for (var i = 0; i < 10_000; i++)
            counts[CommonUtils.RandomSelectIndex([1, 0, 3])]++;
        // A weight of 1 out of 4 makes about 2,500 of 10,000 draws.
        Assert.InRange(counts[0], 2_200, 2_800);
        Assert.Equal(0, counts[1]);
    }

    [Fact]
    public void A_shuffled_list_holds_the_same_items()
    {
        var items = Enumerable.Range(0, 50).ToList();

        var shuffled = CommonUtils.RandomSortList(items);

        // Sorted, the result equals the untouched input, so nothing is lost or doubled. The next
        // check would also fail if the method shuffled the given list itself; that 50 items fall
        // back into order by chance is practically impossible.
        Assert.Equal(items, shuffled.Order());
        Assert.NotEqual(items, shuffled);
    }
}
