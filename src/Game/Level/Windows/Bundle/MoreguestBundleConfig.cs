using Quillo.Game.Data;

namespace Quillo.Game.Level.Windows.Bundle;

/// <summary>A pack for real money that is offered with a second chance.</summary>
public sealed class MoreguestBundleConfig
{
    public int Id { get; set; }

    /// <summary>The text key of its name, without "&amp;key.".</summary>
    [Text("&key.*")] public string Name { get; set; } = "";

    /// <summary>What the store sells.</summary>
    [Product] public int ShopItemId { get; set; }

    /// <summary>The boost with whose second chance it is offered.</summary>
    [Boost] public int OriginalItem { get; set; }

    /// <summary>Conditions, with a number for each in the next list.</summary>
    public IReadOnlyList<int> OpenType { get; set; } = [];

    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    public int IsOpen { get; set; }

    /// <summary>Rewards; 0 stands for the one that is drawn each day.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];

    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];

    /// <summary>What can be drawn.</summary>
    [Reward] public IReadOnlyList<int> RandomItemList { get; set; } = [];

    /// <summary>By what each of them multiplies the count.</summary>
    public IReadOnlyList<int> RandomItemCountList { get; set; } = [];

    public IReadOnlyList<int> RandomItemWeightList { get; set; } = [];
}
