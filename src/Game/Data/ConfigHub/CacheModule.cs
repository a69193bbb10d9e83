using System.Text.Json.Serialization;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>Everything that was ever received for a module.</summary>
public sealed class CacheModule
{
    public string Guid { get; set; } = "";

    /// <summary>The group that the server put the player into last.</summary>
    public int GroupIdSpecified { get; set; }

    public Dictionary<int, CacheGroup> Groups { get; set; } = [];

    public override string ToString() => ToString(hasJson: false);

    public string ToString(bool hasJson) => $"[{Guid}]\n{string.Concat(Groups.Values.Select(group => group.ToString(hasJson) + "\n"))}";
}

[JsonSerializable(typeof(CacheModule))]
internal sealed partial class CacheModuleJson : JsonSerializerContext;
