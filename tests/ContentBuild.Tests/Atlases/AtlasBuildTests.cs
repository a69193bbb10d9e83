/*
 * Runs the atlas step over small art folders and checks sprites, log and rebuilt files. The
 * constructor writes one folder, Toys, with two drawings and an emoji; the tests add or damage
 * files, build through SmallProject and read the result back. xUnit makes a new instance for each
 * test, so no test sees another's project.
 */
using System.Numerics;

namespace Quillo.ContentBuild.Tests.Atlases;

public sealed class AtlasBuildTests : IDisposable
{
    private const string Toys = "SpriteAtlas/Home/Toys/Toys.atlas";

    private readonly SmallProject _project = new();

    public AtlasBuildTests()
    {
        _project.Write("content/art/Home/Toys/atlas.json", """{ "scale": 2, "emoji": { "block": { "code": "1f7e5", "size": 32, "foot": true } } }""");
        _project.Write("content/art/Home/Toys/Wood/ball.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="100" height="60" data-pivot="30 20">
            <rect x="20" y="10" width="40" height="30" fill="#0000FF"/>
            </svg>
            """);
        _project.Write("content/art/Home/Toys/box.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="50" height="40" data-slice="12 13 14 15" data-inset="2 4 6 8">
            <rect x="10" y="10" width="20" height="20" fill="#00FF00"/>
            </svg>
            """);
    }

    public void Dispose() => _project.Dispose();

    [Fact]
    public void Sprites_keep_their_measures_and_pixels()
    {
        var (isSound, log) = _project.Build();
        Assert.True(isSound, log);
        var sprites = _project.ReadSprites(Toys);

        var ball = sprites["ball"];
        Assert.Equal(new Vector2(100, 60), ball.Size);
        Assert.Equal(new Vector2(30, 20), ball.Pivot);
        // The rectangle is 40 by 30 units, which at scale 2 is 80 by 60 pixels, and one clear
        // pixel on each side gives 82 by 62. In units that border is 0.5, hence the offset 20 -
        // 0.5 = 19.5 and the width 41.
        Assert.Equal((82, 62), (ball.Width, ball.Height));
        Assert.Equal(new Vector2(19.5f, 9.5f), ball.TrimOffset);
        Assert.Equal(new Vector2(41, 31), ball.TrimSize);
        Assert.Equal(0, _project.ReadPixel(Toys, ball, 0, 0).Alpha);
        Assert.Equal(0xFF0000FF, (uint)_project.ReadPixel(Toys, ball, 1, 1));

        var box = sprites["box"];
        Assert.Equal((new Vector4(12, 13, 14, 15), new Vector4(2, 4, 6, 8)), (box.Slice, box.Inset));
        // A sliced drawing is not trimmed, though only the square from 10 to 30 is painted.
        Assert.Equal((Vector2.Zero, box.Size), (box.TrimOffset, box.TrimSize));
        // The body is the size less the insets: 50 - 2 - 6 = 42 and 40 - 4 - 8 = 28. Without
        // data-pivot the pivot is its middle: 2 + 42 / 2 = 23 and 4 + 28 / 2 = 18.
        Assert.Equal(new Vector2(42, 28), box.BodySize);
        Assert.Equal(new Vector2(23, 18), box.Pivot);

        var block = sprites["block"];
        // The red square ends at 192 of 256, which is 24 of 32; "foot" puts the pivot there, in
        // the middle of the width.
        Assert.Equal(new Vector2(16, 24), block.Pivot);
        Assert.Equal(0xFFFF0000, (uint)_project.ReadPixel(Toys, block, block.Width / 2, block.Height / 2));
    }

    [Fact]
    public void Packages_that_cannot_be_fetched_are_told_once()
    {
        _project.Write("content/package.json", "{}");
        // The new text changes the lock file's fingerprint, so the packages put in place by
        // SmallProject are no longer found and must be fetched, which fails.
        _project.Write("content/package-lock.json", "torn");
        _project.Write("content/art/Home/Tools/atlas.json", """{ "emoji": { "saw": { "code": "1f7e5", "size": 32 }, "axe": { "code": "1f7e5", "size": 16 } } }""");
        var (isSound, log) = _project.Build();
        Assert.False(isSound);
        // Two atlases with three emoji need the same packages, yet only one line may speak of npm.
        Assert.Single(log.Split(Environment.NewLine), static line => line.Contains("npm", StringComparison.Ordinal));
    }

    [Fact]
    public void Broken_drawings_are_named_and_left_out_in_every_build()
    {
        _project.Write("content/art/Home/Toys/torn.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"9\" height=\"9\">\n<g>\n</svg>");
        _project.Write("content/art/Home/Toys/ghost.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="9" height="9">
            <image href="emoji/1f47b.webp" width="9" height="9"/>
            </svg>
            """);
        _project.Write("content/art/Home/Toys/letter.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="9" height="9">
            <text y="9" font-family="Times">A</text>
            </svg>
            """);
        _project.Write("content/art/Home/Empty/atlas.json", "{ \"emoji\":\n{ \"a\": 5 } }");
        _project.Write("content/art/Home/Shelf/full.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="99" height="99">
            <image href="../Toys/Wood/ball.svg"/>
            </svg>
            """);

        // Nothing changes before the second build, but it must report the same faults: a failed
        // atlas may not pass for finished.
        foreach (var _ in (int[])[1, 2])
        {
            var (isSound, log) = _project.Build();
            Assert.False(isSound);
            Assert.Contains("content/art/Home/Toys/torn.svg:3: ", log);
            Assert.Contains("content/art/Home/Toys/ghost.svg:2: There is no emoji picture", log);
            Assert.Contains("content/art/Home/Toys/letter.svg:2: There is no font \"Times\"", log);
            Assert.Contains("content/art/Home/Empty/atlas.json:2: ", log);
            Assert.Contains("content/art/Home/Shelf/full.svg: The atlas does not follow changes of \"../Toys/Wood/ball.svg\"", log);
            Assert.Equal(["ball", "block", "box"], _project.ReadSprites(Toys).Keys.Order());
        }
    }

    [Fact]
    public void Only_what_changed_is_built_again()
    {
        // Pans takes its drawings from the Toys folder, so a change of ball.svg must reach both
        // atlases and leave Other alone.
        _project.Write("content/art/Cooking/Pans/atlas.json", """{ "drawings": ["../../Home/Toys/Wood/*"] }""");
        _project.Write("content/art/Home/Other/atlas.json", """{ "emoji": { "block": { "code": "1f7e5", "size": 8 } } }""");
        _project.Build();
        Assert.Equal((true, ""), _project.Build());

        _project.Write("content/art/Home/Toys/Wood/ball.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="7" height="7"><rect width="7" height="7"/></svg>""");
        var log = _project.Build().Log;
        Assert.Contains("Toys.atlas", log);
        Assert.Contains("Pans.atlas", log);
        Assert.DoesNotContain("Other.atlas", log);
        Assert.Equal(new Vector2(7, 7), _project.ReadSprites("SpriteAtlas/Cooking/Pans/Pans.atlas")["ball"].Size);

        // Once its folder is gone, an atlas must vanish from the output too.
        _project.Delete("content/art/Home/Other");
        _project.Build();
        Assert.False(File.Exists(Path.Combine(_project.Output, "SpriteAtlas/Home/Other/Other.atlas")));
        Assert.True(File.Exists(Path.Combine(_project.Output, Toys)));
    }
}
