namespace Quillo.Game.Data.Common.Progress;

/// <summary>What a window leaves open below it.</summary>
public sealed class OrderConfig
{
    [Window] public string DialogName { get; set; } = "";

    [Window] public IReadOnlyList<string> Friends { get; set; } = [];
}
