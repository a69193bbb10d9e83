using System.ComponentModel;
using System.Diagnostics;
using Quillo.Engine;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Desktop;

/// <summary>The player's own browser. Where none opens, the player gets the address.</summary>
internal sealed class DesktopBrowser(Stage stage) : IBrowser
{
    /// <summary>Whatever ends later than this has shown the page before.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    public void Open(Uri address)
    {
        try
        {
            var opener = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            if (opener is not null && !OperatingSystem.IsWindows())
                Task.Run(() => Watch(opener, address));
        }
        catch (Win32Exception)
        {
            ShowAddress(address);
        }
    }

    /// <summary>The helper that looks for a browser may be there, and find none.</summary>
    private void Watch(Process opener, Uri address)
    {
        using (opener)
        {
            if (opener.WaitForExit(Patience) && opener.ExitCode != 0)
                stage.Posts.Post(() => ShowAddress(address));
        }
    }

    private static void ShowAddress(Uri address) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = Texts.Get("&key.UI_no_browser", address.AbsoluteUri),
        OKButtonText = "&key.UI_copy_address",
        OKCallback = () => OrvaneNativeBridge.Copy(address.AbsoluteUri),
    });
}
