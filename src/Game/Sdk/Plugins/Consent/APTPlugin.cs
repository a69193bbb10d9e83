/*
 * Starts the performance tuner once and writes its start result and later uploads to the log.
 * Further calls of Initialize return at once, so there is one start and one log handler.
 */
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Records;
using IServiceProvider = Quillo.Game.Sdk.Plugins.Roles.IServiceProvider;

namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>Starts the service that watches how fast the game runs.</summary>
public sealed class APTPlugin(IPerformanceTuner tuner) : IServiceProvider
{
    private bool _init;

    public IPerformanceTuner Tuner => tuner;

    public PluginDefine Define { get; } = new("", PluginNames.APT, "1.0");

    public void Initialize()
    {
        if (_init)
            return;
        _init = true;
        // The tuner starts inside this log call, as the argument is worked out; removing the line
        // would also remove the start.
        DebugUtil.Log("[APTPlugin] Android Performance Tuner started with code: {0}", tuner.Start());
        tuner.TelemetryUploaded += static request => DebugUtil.Log("[APTPlugin] Telemetry uploaded with request name: {0}", request);
    }

    public void DisposePlugin(string pluginName) => throw new NotSupportedException();
}
