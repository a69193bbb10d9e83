using Quillo.Engine;
using Quillo.Game.Level.Devices;

namespace Quillo.Game.Level.Robot;

/// <summary>
/// The automatic player. It presses the same places as a person, no faster than a quick hand, and shows whether a level
/// can be won.
/// </summary>
public sealed class RobotController
{
    private readonly LevelCollection _level;
    private readonly KitchenPlanner _planner;
    private float _rest;

    public RobotController(LevelCollection levelCollection)
    {
        _level = levelCollection;
        _planner = new KitchenPlanner(levelCollection);
    }

    /// <summary>It waits because nothing useful can be tapped.</summary>
    public bool IsIdle { get; private set; }

    private static RobotSettings Settings => Manager<RobotSettings>.Instance;

    public void Tick(float dt)
    {
        if (!Settings.IsOn)
            return;
        _rest -= dt;
        if (_rest > 0)
            return;
        var next = _planner.Next();
        IsIdle = next is null && !_planner.IsSaving;
        if (next is not { } tap)
            return;
        _rest = Settings.Hand.Rest(Stage.Current.Random);
        Press(tap.Device);
        if (tap.IsTwice)
            Press(tap.Device);
    }

    private void Press(BaseComponent device)
    {
        if (TapZones.Find(_level, device) is not { } middle)
            return;
        var place = Stage.Current.UiCamera.ToScreen(middle);
        Stage.Current.Pointer.Report(place, down: true);
        Stage.Current.Pointer.Report(place, down: false);
    }
}
