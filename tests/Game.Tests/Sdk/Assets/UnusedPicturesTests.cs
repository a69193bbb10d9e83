using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class UnusedPicturesTests
{
    /// <summary>The level, its pool and the next scene each say that the old scene is over, all in one frame.</summary>
    [Fact]
    public async Task A_change_of_scene_keeps_what_the_next_one_is_about_to_show()
    {
        using var host = new HeadlessHost(new StageOptions { Assets = WholeGameTest.Content });
        var assets = host.Stage.Assets;
        assets.ReadsAhead = true;
        await assets.FindAtlas("MarkAtlas")!.Preload();
        for (var i = 0; i < 3; i++)
            Manager<ResourcesManager>.Instance.UnLoadAllCache();
        Assert.True(assets.IsReadingAhead);

        host.Run(7 * 60);
        Assert.False(assets.IsReadingAhead);
    }
}
