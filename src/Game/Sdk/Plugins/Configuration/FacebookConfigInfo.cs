namespace Quillo.Game.Sdk.Plugins;

public sealed class FacebookConfigInfo() : PluginsInfoBase(PluginNames.FaceBook)
{
    public string AppID { get; set; } = "";
}
