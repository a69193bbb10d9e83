namespace Quillo.Game.Level.Guests;

/// <summary>The figures that come as guests.</summary>
public static class AvatarConfig
{
    public static IReadOnlyList<string> Names { get; } =
        ["officelady", "geek", "aunt", "grampa", "blackwoman", "gramma", "littlegirl", "frenchwoman", "germanman"];
}
