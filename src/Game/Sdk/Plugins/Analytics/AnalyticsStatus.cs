/*
 * Names the two answers of the service check; only Available lets CrashlyticsInit go on.
 */
namespace Quillo.Game.Sdk.Plugins.Analytics;

public enum AnalyticsStatus
{
    Available,
    Unavailable,
}
