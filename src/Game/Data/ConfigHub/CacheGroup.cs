namespace Quillo.Game.Data.ConfigHub;

/// <summary>The configuration that a module got for a group.</summary>
public sealed record CacheGroup(MetaData MetaData, string JsonData)
{
    public override string ToString() => ToString(hasJson: false);

    public string ToString(bool hasJson) => $"{MetaData} {(hasJson ? "json:\n" + JsonData : "")}";
}
