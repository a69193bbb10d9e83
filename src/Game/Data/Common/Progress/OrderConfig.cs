namespace Quillo.Game.Data.Common.Progress;

/// <summary>What a window leaves open below it.</summary>
public sealed class OrderConfig
{
    public string DialogName { get; set; } = "";

    public IReadOnlyList<string> Friends { get; set; } = [];
}
