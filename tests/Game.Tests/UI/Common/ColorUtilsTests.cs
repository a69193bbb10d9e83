using Microsoft.Xna.Framework;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Common;

public sealed class ColorUtilsTests : GameTest
{
    [Fact]
    public void Goods_are_unlocked_ahead_of_time_once_each()
    {
        ColorUtils.AddPreUnlockWordGood("3,4");
        ColorUtils.AddPreUnlockWordGood("4,5");
        ColorUtils.AddPreUnlockWordGood("");
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 60).Where(ColorUtils.IsGoodPreUnlock));
        Assert.Equal("3,4,5", Save<StorageColor>().Extension["PreUnlockGoodsType"]);
    }

    [Theory]
    [InlineData("#FF0080", "#FF0080", 255)]
    [InlineData("#ff008040", "#FF0080", 64)]
    [InlineData("FF0080", "#000000", 0)]
    [InlineData(null, "#000000", 0)]
    public void Colors_are_read_and_written(string? text, string written, int alpha)
    {
        Color color = ColorUtils.HexToColor(text);
        Assert.Equal((written, (byte)alpha), (ColorUtils.ColorToHex(color), color.A));
    }
}
