using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>Plug-ins that a manager makes from their descriptions.</summary>
public sealed class SDKJsonConfig
{
    /// <summary>Those that are part of the game.</summary>
    public PluginJsonConfig[] Managed { get; set; } = [];

    /// <summary>Those that are part of the platform.</summary>
    public PluginJsonConfig[] Native { get; set; } = [];

    public sealed class PluginJsonConfig
    {
        public string Id { get; set; } = "";

        public string ClassName { get; set; } = "";

        public ServiceKind[] Services { get; set; } = [];

        public string AppId { get; set; } = "";
    }
}
