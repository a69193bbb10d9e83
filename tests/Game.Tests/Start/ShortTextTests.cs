/*
 * Pins down how numbers, colors and camera places are read from short texts, and what comes back
 * when a text doesn't fit.
 */
using System.Numerics;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Utilities;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.Tests.Start;

public sealed class ShortTextTests : GameTest
{
    [Theory]
    [InlineData(" 1,000 ", 1000, 1000)]
    [InlineData("5-", -5, -5)]
    [InlineData("2.0", 2, 2)]
    [InlineData("2.5", 0, 2.5)]
    [InlineData("99999999999", 0, 99999999999)]
    [InlineData("none", 0, 0)]
    [InlineData(null, 0, 0)]
    public void Numbers_are_read_as_tables_write_them(string? text, int whole, double real) =>
        Assert.Equal((whole, real), (text.ToInt(), text.ToDouble()));

    [Fact]
    public void Colors_and_places_are_read_from_short_texts()
    {
        Assert.Equal(new Color(255, 128, 0), StringUtils.StringToColor("FF8000"));
        // Unreadable text gives white here, while HexToColor throws.
        Assert.Equal(Color.White, StringUtils.StringToColor("zz"));
        Assert.Equal(new Color(0, 255, 0, 128), "00FF0080".HexToColor());
        Assert.Throws<FormatException>(static () => "FF8".HexToColor());

        // Places and turns are written in tenths: 15 is 1.5 and 900 is 90, but the view stays 60.
        // A text without all three parts gives defaults.
        Assert.True(StringUtils.ParsePosAndRot("15,0,-20;0,900,0;60", out var place, out var turn, out var view));
        Assert.Equal((new Vector3(1.5f, 0, -2), new Vector3(0, 90, 0), 60f), (place, turn, view));
        Assert.False(StringUtils.ParsePosAndRot("15,0,-20", out place, out _, out view));
        Assert.Equal((Vector3.One, 55f), (place, view));
    }
}
