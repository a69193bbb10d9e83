namespace Quillo.Game.Ads.Monitors;

/// <summary>Watches whether players can see an offer.</summary>
public interface IAdPlacementMonitor
{
    /// <summary>Called ten times a second.</summary>
    /// <returns>Whether the offer has just come into view.</returns>
    bool Check();
}
