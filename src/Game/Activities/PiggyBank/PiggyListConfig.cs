using Quillo.Game.Data;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>A link of a chain of banks.</summary>
public sealed class PiggyListConfig
{
    public int Id { get; set; }
    [Row("activityconfig")] public int PiggyConfigId { get; set; }

    /// <summary>The link behind it; none when no row has this id.</summary>
    [Row("piggylist")] public int NextPiggyId { get; set; }
}
