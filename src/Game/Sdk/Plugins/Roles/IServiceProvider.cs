using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>Stands between the game and an outside service.</summary>
public interface IServiceProvider
{
    PluginDefine Define { get; }

    /// <summary>Lets go of the service; the provider is not used afterwards.</summary>
    void DisposePlugin(string pluginName);
}
