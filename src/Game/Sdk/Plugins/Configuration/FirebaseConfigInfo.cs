namespace Quillo.Game.Sdk.Plugins;

public sealed class FirebaseConfigInfo() : PluginsInfoBase(PluginNames.FireBase);
