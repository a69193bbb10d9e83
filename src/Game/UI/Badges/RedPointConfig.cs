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

    public int Value { get; set; }
}
