using System.Net.Sockets;
using System.Security.Cryptography;
using Quillo.Engine;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Start;

namespace Quillo.Desktop;

/// <summary>
/// A window takes half the start to open. Meanwhile other cores do once what is slow only the first time.
/// </summary>
internal static class HeadStart
{
    public static void Begin(GameFiles files)
    {
        Task.Run(() => RehearseLoading(files));
        Task.Run(static () =>
        {
            VersionInfo.Parse("{}");
            RandomNumberGenerator.GetBytes(1);
            new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp).Dispose();
        });
    }

    /// <summary>Makes the first picture on a stage that nobody sees.</summary>
    private static void RehearseLoading(GameFiles files)
    {
        using var stage = new Stage(new StageOptions { Assets = files.Source });
        stage.Services.Set(new AssetPlaces { PackageFolder = files.Package });
        GameStart.ShowLoading(stage);
        stage.Update();
        stage.Drawing.Prepare();
    }
}
