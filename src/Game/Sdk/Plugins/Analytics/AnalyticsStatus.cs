namespace Quillo.Game.Sdk.Plugins;

public enum AnalyticsStatus
{
    Available,
    Unavailable,
}
