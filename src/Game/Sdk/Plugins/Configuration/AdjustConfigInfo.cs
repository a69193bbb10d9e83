/*
 * Holds the tokens and the address start that AdjustPlugin works with.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class AdjustConfigInfo() : PluginsInfoBase(PluginNames.Adjust)
{
    public string AppToken { get; set; } = "";

    /// <summary>
    /// Event names with their tokens; an empty token makes AdjustPlugin ask the tracking
    /// configuration of BIManager.
    /// </summary>
    public KVPair[] Events { get; set; } = [];

    public KVPair[] Trackers { get; set; } = [];

    /// <summary>How the addresses begin that lead new players here.</summary>
    public string TrackerUrl { get; set; } = "";

    public string AppTokenAmazon { get; set; } = "";

    public KVPair[] EventsAmazon { get; set; } = [];

    public KVPair[] TrackersAmazon { get; set; } = [];
}
