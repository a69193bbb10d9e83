using System.Net.Sockets;
using System.Security.Cryptography;
using Quillo.Engine;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Start;
using Quillo.Game.Start.Loading;

namespace Quillo.Desktop;

/// <summary>While the main thread is busy, other cores do once what is slow only the first time.</summary>
internal static class HeadStart
{
    /// <summary>A window takes half the start to open. Whatever the first picture does not need would hold it up.</summary>
    public static void Begin(GameFiles files) => Task.Run(() => RehearseLoading(files));

    /// <summary>Gets ahead of the start behind the first picture.</summary>
    public static void GoOn()
    {
        Task.Run(StaticData.WarmUp);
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
