namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>What the analytics service takes from the remote settings.</summary>
public interface IAnalyticsSettings
{
    /// <summary>Sums in US dollars. A player whose ads of one day have earned one of them is worth an event.</summary>
    IReadOnlyList<float> DayRevenueSteps { get; }

    /// <summary>Asks for fresh settings, unless those at hand are fresh enough.</summary>
    Task FetchDataAsync(bool isUrgent = false);
}
