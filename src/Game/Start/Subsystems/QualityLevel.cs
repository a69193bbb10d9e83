/*
 * Names the graphics levels; QualitySubSystem sends the name to analytics, so renaming one changes
 * what is reported.
 */
namespace Quillo.Game.Start.Subsystems;

public enum QualityLevel
{
    VeryLow = 0,
    Low = 1,
    Medium = 2,
    High = 3,
    MobileHigh = 4,
    Ultra = 5,
}
