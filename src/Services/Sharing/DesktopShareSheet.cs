using Quillo.Game.Sharing;

namespace Quillo.Services.Sharing;

/// <summary>
/// A desktop has no sheet of programs to share with. Here the picture goes to the player's pictures and the words to the
/// clipboard, and from there wherever the player likes.
/// </summary>
internal sealed class DesktopShareSheet : IShareSheet
{
    public void Share(SharedThing thing) => ShareController.Open(thing);
}
