namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>Watches how fast the game runs on the machines of players.</summary>
public interface IPerformanceTuner
{
    event Action<string>? TelemetryUploaded;

    /// <returns>How the start went, in the service's own words.</returns>
    string Start();
}
