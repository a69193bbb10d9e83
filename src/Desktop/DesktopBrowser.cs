using System.Diagnostics;
using Quillo.Game.Sdk.Core;

namespace Quillo.Desktop;

/// <summary>The player's own browser.</summary>
internal sealed class DesktopBrowser : IBrowser
{
    public void Open(Uri address) => Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
}
