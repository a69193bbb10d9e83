/*
 * Writes small atlases with AtlasFile and reads them back, either directly or by sprite name
 * through the stage's assets. The sprite tests look at what is shown and logged when an atlas is
 * missing, damaged or late; the file tests look at page order and at the smaller levels made on
 * writing.
 */
using System.Numerics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Tests.Content;

public sealed class AtlasTests : StageTest
{
    [Theory]
    [InlineData("missing", "Missing sprite 'Food/bun'.")]
    [InlineData("empty", "The atlas 'Food' can't be read")]
    [InlineData("cut in its list", "The atlas 'Food' can't be read")]
    [InlineData("cut in its pixels", "The pictures of the atlas 'Food' can't be read")]
    public void A_bad_atlas_is_said_once_and_shows_the_placeholder(string fault, string message)
    {
        ExpectsProblems = true;
        var whole = MakeAtlas();
        // For "missing" nothing is added. The other faults keep the first 0 or 40 bytes, or all
        // but the last 10.
        if (fault != "missing")
            Assets.Add("SpriteAtlas/Food/Food.atlas", whole[..(fault switch { "empty" => 0, "cut in its list" => 40, _ => whole.Length - 10 })]);

        for (var i = 0; i < 3; i++)
        {
            var sprite = Stage.Assets.Sprite("Food/bun");
            Assert.Equal(Stage.Assets.Placeholder.Page.ReadPixels().Levels[0], sprite.Page.ReadPixels().Levels[0]);
        }

        // A second sprite of an atlas without a readable list adds no report. With only the pixels
        // cut the list is readable but has no patty, which is a second problem.
        Stage.Assets.Sprite("Food/patty");
        Assert.StartsWith(message, Log[0].Text);
        Assert.Equal(fault == "cut in its pixels" ? 2 : 1, Log.Count);
    }

    [Fact]
    public void An_atlas_that_comes_later_is_found()
    {
        // This failed search must not settle the matter: the atlas added next is found, even one
        // folder deeper.
        Assert.Null(Stage.Assets.FindSprite("Food/bun"));
        Assets.Add("SpriteAtlas/Home/Food/Food.atlas", MakeAtlas());
        Assert.Equal(4, Stage.Assets.Sprite("Food/bun").Page.ReadPixels().Width);
    }

    [Fact]
    public void A_page_is_read_without_those_before_it()
    {
        using var file = new MemoryStream();
        // Makes 64 bytes, 4 by 4 pixels of 4 bytes, that differ from page to page: page 1 begins
        // with 7, 14 and page 2 with 14, 21.
        AtlasPage PageOf(byte value) => new(4, 4, [[.. Enumerable.Range(value, 64).Select(static pixel => (byte)(pixel * 7))]]);
        AtlasFile.Write(file, [], [PageOf(1), PageOf(2), PageOf(3)]);
        foreach (var page in (int[])[2, 0, 1])
        {
            file.Position = 0;
            var read = AtlasFile.ReadPage(file, page);
            Assert.Equal(PageOf((byte)(page + 1)).Levels[0], read.Levels[0]);
            Assert.Equal(AtlasPage.LevelCount, read.Levels.Count);
        }
    }

    [Fact]
    public void A_smaller_level_is_the_mean_of_the_larger_one()
    {
        using var file = new MemoryStream();
        byte[] pixels = [0, 10, 255, 255, 2, 10, 255, 0, 1, 10, 255, 0, 3, 11, 255, 0];
        AtlasFile.Write(file, [], [new AtlasPage(2, 2, [pixels])]);
        file.Position = 0;
        // Each channel is averaged over the four pixels and rounded: 6/4 gives 2, 41/4 gives 10,
        // 255 stays, 255/4 gives 64.
        Assert.Equal([2, 10, 255, 64], AtlasFile.ReadPage(file, 0).Levels[1][..4]);
    }

    private static byte[] MakeAtlas()
    {
        using var file = new MemoryStream();
        var size = new Vector2(4);
        var bun = new SpriteRecord("bun", Page: 0, X: 0, Y: 0, Width: 4, Height: 4, size, Vector2.Zero, size, size / 2, Vector4.Zero);
        AtlasFile.Write(file, [bun], [new AtlasPage(4, 4, [new byte[64]])]);
        return file.ToArray();
    }
}
