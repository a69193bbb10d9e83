namespace Quillo.Game.Sounds.Haptics;

/// <summary>Lets a phone tremble in the player's hand. A desktop has nothing that could.</summary>
public static class HapticsManager
{
    public static bool IsHapticsSupported => false;

    public static void Haptics(HapticTypes type)
    {
    }
}
