using Quillo.Game.Data;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>For whom the card is, and what it costs.</summary>
public sealed class WeeklyBundleConfig : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
    [Product] public int ShopId { get; set; }
    public string Discount { get; set; } = "";
}
