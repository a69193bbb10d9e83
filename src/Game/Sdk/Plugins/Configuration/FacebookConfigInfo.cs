/*
 * Holds the app id for the plug-in named by PluginNames.FaceBook.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class FacebookConfigInfo() : PluginsInfoBase(PluginNames.FaceBook)
{
    public string AppID { get; set; } = "";
}
