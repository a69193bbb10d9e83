/*
 * Names the kinds of tremble that HapticsManager.Haptics takes as its argument.
 */
namespace Quillo.Game.Sounds.Haptics;

public enum HapticTypes
{
    Selection = 0,
    Success = 1,
    Warning = 2,
    Failure = 3,
    Light = 4,
    Medium = 5,
    Heavy = 6,
    None = 7,
}
