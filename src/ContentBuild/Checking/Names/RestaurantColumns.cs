using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>What the sheet of a restaurant names outside of itself. Its own foods, devices and levels the build has to find anyway.</summary>
internal sealed class RestaurantColumns
{
    public Facts? Restaurant { get; set; }

    public List<Sounding>? Foods { get; set; }

    public List<Sounding>? Cookers { get; set; }

    public List<Upgrade>? Upgrades { get; set; }

    internal sealed class Facts
    {
        [Restaurant] public int Map { get; set; }

        [Sound, JsonPropertyName("cooking begins")]
        public string? Begin { get; set; }

        [Sound, JsonPropertyName("food is ready")]
        public string? Ready { get; set; }

        [Sound, JsonPropertyName("food burns")]
        public string? Burnt { get; set; }
    }

    internal sealed class Sounding
    {
        [Sound] public string? Sound { get; set; }
    }

    internal sealed class Upgrade
    {
        [Text("&key.Upgrade_*")] public string? Item { get; set; }

        [Sprite("Map{map}Atlas/*-0"), Sprite("Map{map}Atlas/*-1"), Sprite("Map{map}Atlas/*-2")]
        public string? Picture { get; set; }
    }
}
