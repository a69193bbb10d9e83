namespace Quillo.Game.Sdk.Assets.Settings;

/// <summary>A bundle as the settings know it.</summary>
/// <param name="Path">The folder that it was made from.</param>
/// <param name="InInitialPacket">It ships with the program; the others are downloaded when they are needed.</param>
public sealed record BundleState(string Path, bool InInitialPacket)
{
    /// <summary>It comes from a library that several programs share.</summary>
    public bool FromOutside { get; set; }

    /// <summary>The library.</summary>
    public string? NameOutside { get; set; }

    public string? GroupOutside { get; set; }

    /// <summary>The folder in the library.</summary>
    public string? PathOutside { get; set; }
}
