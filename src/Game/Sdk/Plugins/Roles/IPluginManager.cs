using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>Has plug-ins of its own, such as those of a platform.</summary>
public interface IPluginManager
{
    /// <returns>How the start went, in its own words.</returns>
    string Initialize();

    IReadOnlyList<IServiceProvider> GetServiceProviders(ServiceKind service);

    void Dispose(string pluginId);

    void DisposeAll();
}
