namespace Quillo.Game.Start.Subsystems;

/// <summary>Chooses smaller pictures for weak phones. No desktop is as weak as that.</summary>
public static class QualityMgr
{
    public static bool IsSDTexture => false;
}
