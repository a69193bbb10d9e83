/*
 * Starts the game in its two steps, ShowLoading and then Begin, on a host without a window. The
 * loading picture has to be drawn while the Game service does not exist yet.
 */
using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Game.Start;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Start;

public sealed class GameStartTests
{
    [Fact]
    public void The_loading_screen_is_there_before_the_game()
    {
        using var host = new HeadlessHost(new StageOptions { Assets = WholeGameTest.Content });
        GameStart.ShowLoading(host.Stage);
        host.Step();
        Assert.Contains(host.Stage.Drawing.Items, static graphic => graphic.Object.PathInTree().EndsWith("Loading/bgNode/Mark", StringComparison.Ordinal));
        Assert.Null(host.Stage.Services.Find<States.Game>());

        // Begin has to go on with the root that ShowLoading made, not build another.
        var root = Manager<UIRoot>.Instance;
        GameStart.Begin(host.Stage);
        Assert.Same(root, Manager<UIRoot>.Instance);
        Assert.True(host.RunUntil(static () => SceneFsm.Instance.GetCurrSceneType() == SceneType.Loading, frames: 2));
    }
}
