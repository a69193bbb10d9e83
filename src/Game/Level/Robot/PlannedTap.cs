using Quillo.Game.Level.Devices;

namespace Quillo.Game.Level.Robot;

/// <summary>What a good player would do next.</summary>
/// <param name="Device">What to tap.</param>
/// <param name="IsTwice">Twice, to throw its food away.</param>
public readonly record struct PlannedTap(BaseComponent Device, bool IsTwice = false);
