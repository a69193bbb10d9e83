using System.Text.Json.Serialization;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>Which group's configuration a module has, and in which version for each platform.</summary>
public sealed record MetaData(int VersionIOS, int VersionAndroid, int GroupId)
{
    /// <summary>The version that counts here.</summary>
    [JsonIgnore]
    public int Version => VersionAndroid;

    public override string ToString() => $"(ios<{VersionIOS}> android<{VersionAndroid}> group<{GroupId}>)";
}
