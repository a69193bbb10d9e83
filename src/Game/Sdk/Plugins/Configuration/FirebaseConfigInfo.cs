/*
 * Has no settings of its own; its entry marks the plug-in as used.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class FirebaseConfigInfo() : PluginsInfoBase(PluginNames.FireBase);
