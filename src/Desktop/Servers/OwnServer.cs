using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Desktop.Servers;

/// <summary>The server of a single game. It runs with the game, on the same clock, and keeps its state beside the save.</summary>
internal static class OwnServer
{
    public static ServerAccess AddTo(Stage stage, LaunchOptions options, GameFiles files)
    {
        var secrets = Manager<InstallationSecrets>.Instance;
        var state = new ApiSetup(Path.Combine(options.DataFolder, "server", "game.db"), secrets.TextForServer, () => stage.Time.UtcNow)
        {
            IsForOneGame = true,
            GameFolder = options.DataFolder,
            Warn = text => stage.Posts.Post(() => stage.Log.Warn(text)),
        };
        var server = new LocalServer(files.Server, state);
        server.Faults.Set(options.ServerFault);
        stage.Services.Set(server);
        stage.Routines.Start(Start(server));
        return new ServerAccess(server.Address.TrimEnd('/'), Secret: "");
    }

    /// <summary>The first picture comes first.</summary>
    private static IEnumerator<Wait?> Start(LocalServer server)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.For(Task.Run(server.StartAsync));
    }
}
