namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>How far a food in a cooker is.</summary>
/// <param name="Phase">From 0 on; <see cref="Idle"/> while the cooker is empty.</param>
/// <param name="Time">Seconds of the phase.</param>
/// <param name="IsTurned">A food that is turned lies on its second side.</param>
internal readonly record struct CookState(int Phase, float Time, bool IsTurned)
{
    public const int Idle = -1;
}
