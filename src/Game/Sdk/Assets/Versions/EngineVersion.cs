using System.Globalization;

namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>The version of the program that bundles were made for, such as "2026.1.0".</summary>
public readonly record struct EngineVersion(int Major, int Middle, int Minor) : IComparable<EngineVersion>
{
    /// <summary>From this one on, programs can't read the bundles of those before it.</summary>
    private static readonly EngineVersion NewBundles = new(2020, 3, 34);

    /// <summary>Reads up to three numbers; what is missing or is no number counts as 0.</summary>
    public static EngineVersion Parse(string? text)
    {
        var parts = (text ?? "").Split('.', 'f');
        return new EngineVersion(Number(0), Number(1), Number(2));

        int Number(int index) =>
            index < parts.Length && int.TryParse(parts[index], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>Whether this program can read the bundles that were made for another one.</summary>
    public bool CanRead(EngineVersion other) =>
        Major == other.Major && (other.CompareTo(NewBundles) >= 0 || CompareTo(NewBundles) < 0);

    public int CompareTo(EngineVersion other) => (Major, Middle, Minor).CompareTo((other.Major, other.Middle, other.Minor));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Major}.{Middle}.{Minor}");
}
