namespace Quillo.Game.Sdk.Assets.Manifest;

/// <summary>What a manifest says of one bundle.</summary>
public sealed record AssetBundleInfo
{
    /// <summary>Its path below the bundle folder, in lower case, with the ending ".ab".</summary>
    public string AssetBundleName { get; set; } = "";

    public IReadOnlyList<string> DependenciesBundleNames { get; set; } = [];

    /// <summary>Changes with the content; a bundle is current while this is the same here and on the server.</summary>
    public string? HashString { get; set; }

    /// <summary>Of the file, as 32 lower-case hexadecimal digits; each download is checked against it.</summary>
    public string? Md5 { get; set; }

    public uint Crc { get; set; }

    /// <summary>In bytes; 0 in manifests that did not tell yet.</summary>
    public long Size { get; set; }

    public AssetState State { get; set; }

    /// <summary>It comes from the server of a library that several programs share.</summary>
    public bool FromOutside { get; set; }

    /// <summary>The library's name among <see cref="VersionInfo.ResPublicLibraryCommits"/>.</summary>
    public string? AssetBundleNameOutside { get; set; }

    public string? AssetBundleGroupOutside { get; set; }

    /// <summary>The path on the library's server.</summary>
    public string? AssetBundlePathOutside { get; set; }
}
