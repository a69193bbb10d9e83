/*
 * Needs only the common ad settings, under its own plug-in name.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class AudienceConfigInfo() : AdsPluginInfoBase(PluginNames.Audience);
