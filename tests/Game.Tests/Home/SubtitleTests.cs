/*
 * Checks that CGSubtitleParser, asked at rising times in steps of 0.25 s, gives a text from its
 * start until just before its end, an empty one in gaps and null after the last.
 */
using Quillo.Game.Home.Opening;

namespace Quillo.Game.Tests.Home;

public sealed class SubtitleTests
{
    /// <summary>
    /// Stray lines, mixed line ends, a padded number, and fractions after a comma, after a dot or
    /// left out must not disturb the parser.
    /// </summary>
    private const string File = "junk\n1\nno time\n00:00:01,500 --> 00:00:03\r\nfirst\nsecond line\n\n 2 \n00:00:04.25 --> 00:00:05\nlast";

    [Theory]
    [InlineData(0, "")]
    [InlineData(1.5, "first\r\nsecond line")]
    [InlineData(3, "")]
    [InlineData(4.25, "last")]
    [InlineData(5, null)]
    public void A_line_shows_from_its_time_to_its_end(double seconds, string? expected)
    {
        var subtitles = new CGSubtitleParser(File);
        for (double passed = 0; passed < seconds; passed += 0.25)
            subtitles.GetForTime(passed);
        Assert.Equal(expected, subtitles.GetForTime(seconds)?.Text);
    }
}
