namespace Quillo.Game.UI.Badges;

/// <summary>A badge in the tree of all badges.</summary>
public sealed class RedPointConfig(string key, int index, RedPointConfig? parent)
{
    public string Key { get; } = key;

    public int Index { get; } = index;

    public RedPointConfig? Parent { get; } = parent;

    public List<RedPointConfig> Children { get; } = [];

    /// <summary>Features set the values of these only; others follow what lies below them.</summary>
    public bool Leaf => Children.Count == 0;

    /// <summary>Shows how much waits below it all together; otherwise only whether anything does, as a 1.</summary>
    public bool IsSumValue { get; init; } = true;

    public int Value { get; set; }

    /// <summary>What it must show for those below it.</summary>
    public int ValueOfChildren => Children.Sum(static child => child.Value) is var sum && IsSumValue ? sum : Math.Min(sum, 1);
}
