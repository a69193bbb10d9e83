using System.Diagnostics;
using Quillo.Engine.Hosting;
using Quillo.Game.Social;

namespace Quillo.Services.Sharing;

/// <summary>
/// A desktop has no sheet of programs to share with: the text goes to the clipboard, and the picture opens in the player's
/// own program, from where both go wherever the player likes.
/// </summary>
/// <param name="folder">Where shared pictures are written.</param>
/// <param name="hasScreen">Without one there is nobody to show the picture to.</param>
public sealed class DesktopShareSheet(string folder, bool hasScreen) : IShareSheet
{
    public void Share(string text) => SystemClipboard.Text = text;

    public void Share(string text, byte[] jpeg)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, "quillo.jpg");
        File.WriteAllBytes(file, jpeg);
        if (!hasScreen)
            return;
        Share(text);
        Process.Start(new ProcessStartInfo(file) { UseShellExecute = true })?.Dispose();
    }
}
