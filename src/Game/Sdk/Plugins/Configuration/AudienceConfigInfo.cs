namespace Quillo.Game.Sdk.Plugins;

public sealed class AudienceConfigInfo() : AdsPluginInfoBase(PluginNames.Audience);
