/*
 * Polls the registered monitors in the order they were added and counts those that report an offer
 * newly in view. The public Check hands each one to the stage's Guard together with the delegate
 * that the constructor made once from the private Check.
 */
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Ads.Monitors;

/// <summary>All offers of ads that may be on the screen.</summary>
internal sealed class AdMonitors
{
    private const int Plausible = 15;

    private readonly Stage _stage = Stage.Current;
    private readonly List<IAdPlacementMonitor> _monitors = [];
    private readonly Action<IAdPlacementMonitor> _check;

    public AdMonitors() => _check = Check;

    /// <summary>How often an offer has come into view.</summary>
    public int ReportCount { get; private set; }

    public void Add(IAdPlacementMonitor monitor)
    {
        _monitors.Add(monitor);
        if (_monitors.Count > Plausible)
            DebugUtil.LogError("More than {0} offers of videos are watched at once. Are some never removed?", Plausible);
    }

    public void Remove(IAdPlacementMonitor monitor) => _monitors.Remove(monitor);

    public void Check()
    {
        // An index is used because a monitor may add or remove others while it is checked, which
        // would make a foreach throw.
        for (var i = 0; i < _monitors.Count; i++)
            _stage.Guard(_monitors[i], _check);
    }

    private void Check(IAdPlacementMonitor monitor)
    {
        if (monitor.Check())
            ReportCount++;
    }
}
