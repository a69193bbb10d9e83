/*
 * Checks the static helpers of ColorUtils by what they leave behind or return. Goods unlocked
 * ahead of time are looked up in the save, pictures are written to a temporary folder and decoded
 * again, texts are read as bytes, and colors go from text to color and back.
 */
using System.Numerics;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.UI.Common;
using SkiaSharp;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.Tests.UI.Common;

public sealed class ColorUtilsTests : GameTest
{
    [Fact]
    public void Goods_are_unlocked_ahead_of_time_once_each()
    {
        ColorUtils.AddPreUnlockWordGood("3,4");
        // The 4 comes twice and the empty text adds nothing, so the save ends with "3,4,5".
        ColorUtils.AddPreUnlockWordGood("4,5");
        ColorUtils.AddPreUnlockWordGood("");
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 60).Where(ColorUtils.IsGoodPreUnlock));
        Assert.Equal("3,4,5", Save<StorageColor>().Extension["PreUnlockGoodsType"]);
    }

    [Fact]
    public void Pictures_are_kept_in_files_and_texts_read_as_they_are()
    {
        var data = Directory.CreateTempSubdirectory("pictures");
        // Must come before the path is read in the next line, so that the pictures land in the
        // temporary folder.
        Stage.Services.Set(new AssetPlaces { DataFolder = data.FullName });
        var folder = Path.Combine(Manager<FilePathTools>.Instance.PersistentDataPath_Platform, "shots");
        using var picture = new SKBitmap(3, 2);
        picture.Erase(SKColors.Red);
        // SrcIn takes the color from the filter and the coverage from the picture, so the opaque
        // red picture is saved as blue.
        using var blue = SKColorFilter.CreateBlendMode(SKColors.Blue, SKBlendMode.SrcIn);
        ColorUtils.SaveTexture2DToPNG(picture, "shots/red.png");
        ColorUtils.SaveTextureToPNG(picture, blue, folder, "blue");
        // A path that climbs out of the data folder is refused with an exception.
        Assert.Throws<UnsafePathException>(() => ColorUtils.SaveTexture2DToPNG(picture, "../../red.png"));
        // Both ways of saving end up in "shots", though one takes a relative path with its
        // extension and the other a folder and a bare name. Pixel (2, 1) is the last of the 3 by 2
        // picture.
        Assert.Equal([SKColors.Red, SKColors.Blue], new[] { "red", "blue" }.Select(name => SKBitmap.Decode(Path.Combine(folder, name + ".png")).GetPixel(2, 1)));
        var image = new SceneObject("Image").Add<Image>();
        ColorUtils.SetRawImageTexture2D(Path.Combine(folder, "red.png"), image);
        Assert.Equal(new Vector2(3, 2), image.Sprite!.Size);
        data.Delete(recursive: true);

        Assets["Texts/Tale.txt"] = "Čaj";
        // The name is given without ".txt", and the bytes are UTF-8, where "Č" takes two. A text
        // that does not exist gives null.
        Assert.Equal("Čaj"u8, ColorUtils.ReadBytesFromExportFolder("Texts/Tale")!);
        Assert.Equal("Čaj"u8, ColorUtils.ReadBytesFromResourcesFolder("Texts/Tale")!);
        Assert.Null(ColorUtils.ReadBytesFromResourcesFolder("Texts/Song"));
    }

    [Theory]
    [InlineData("#FF0080", "#FF0080", 255)]
    [InlineData("#ff008040", "#FF0080", 64)]
    [InlineData("FF0080", "#000000", 0)]
    [InlineData(null, "#000000", 0)]
    public void Colors_are_read_and_written(string? text, string written, int alpha)
    {
        // The last two digits are the alpha, hex 40 being 64; without them it is 255. Writing
        // drops the alpha and uses capitals. Without the "#", or on null, the color is black with
        // alpha 0.
        Color color = ColorUtils.HexToColor(text);
        Assert.Equal((written, (byte)alpha), (ColorUtils.ColorToHex(color), color.A));
    }
}
