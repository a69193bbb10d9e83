namespace Quillo.Game.Sdk.Assets;

/// <summary>What a manifest says of one bundle.</summary>
public sealed record AssetBundleInfo
{
    /// <summary>Its path below the bundle folder, in lower case, with the ending ".ab".</summary>
    public string AssetBundleName { get; init; } = "";

    public IReadOnlyList<string> DependenciesBundleNames { get; init; } = [];

    /// <summary>Changes with the content; a bundle is current while this is the same here and on the server.</summary>
    public string? HashString { get; init; }

    /// <summary>Of the file, as 32 lower-case hexadecimal digits; each download is checked against it.</summary>
    public string? Md5 { get; init; }

    public uint Crc { get; init; }

    public AssetState State { get; init; }

    /// <summary>It comes from the server of a library that several programs share.</summary>
    public bool FromOutside { get; init; }

    /// <summary>The library's name among <see cref="VersionInfo.ResPublicLibraryCommits"/>.</summary>
    public string? AssetBundleNameOutside { get; init; }

    public string? AssetBundleGroupOutside { get; init; }

    /// <summary>The path on the library's server.</summary>
    public string? AssetBundlePathOutside { get; init; }
}
