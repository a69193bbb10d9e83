using Quillo.Game.Data.Remote;

namespace Quillo.Game.World;

/// <summary>
/// Whether the player has come far enough for a feature. The buttons ask every second, but the answer changes only with a
/// new level.
/// </summary>
/// <param name="isOpen">Looks it up.</param>
public sealed class LevelGate(Func<bool> isOpen)
{
    private (int Level, bool IsAllOpen)? _known;
    private bool _isOpen;

    public bool IsOpen()
    {
        var now = (Manager<ClientMgr>.Instance.MainMaxLevel, Manager<DebugModel>.Instance.OpenAllModule);
        if (now == _known)
            return _isOpen;
        _known = now;
        return _isOpen = isOpen();
    }
}
