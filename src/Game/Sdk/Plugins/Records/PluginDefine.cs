namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Which plug-in a provider stands for.</summary>
/// <param name="PluginParam">Its key or id, as the service gave it out.</param>
/// <param name="PluginName">Its name in the configuration.</param>
/// <param name="PluginVersion">The version of its adapter.</param>
public sealed record PluginDefine(string PluginParam = "", string PluginName = "", string PluginVersion = "")
{
    public override string ToString() =>
        $"[PluginDefine pluginId({PluginParam}), pluginType({PluginName}), pluginVersion({PluginVersion}))]";
}
