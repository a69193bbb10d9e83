namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>A manager of plug-ins that is told which ones it has.</summary>
public interface IConfigurablePluginManager : IPluginManager
{
    /// <param name="configure">The text of an <see cref="Configuration.SDKJsonConfig"/>.</param>
    void Configure(string configure);
}
