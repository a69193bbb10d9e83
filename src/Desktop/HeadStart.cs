using System.Net.Sockets;
using System.Security.Cryptography;
using Quillo.Engine.Templates;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Desktop;

/// <summary>
/// A window takes half the start to open. Meanwhile another core does once what the first picture needs and what is slow
/// only the first time: ciphers, sockets, lists and templates.
/// </summary>
internal static class HeadStart
{
    public static void Begin(GameFiles files) => Task.Run(() =>
    {
        new TemplateReader(files.Source).Read("UI/Basic/UIRoot");
        VersionInfo.Parse("{}");
        RandomNumberGenerator.GetBytes(1);
        new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp).Dispose();
    });
}
