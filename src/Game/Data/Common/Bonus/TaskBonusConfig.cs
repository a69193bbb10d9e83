namespace Quillo.Game.Data.Common.Bonus;

/// <summary>The chest for finished daily tasks; ids are the rows' positions from 1.</summary>
public sealed class TaskBonusConfig
{
    public int Id { get; set; }

    /// <summary>0 for gems.</summary>
    [Boost] public int BoostId { get; set; }

    public string Type { get; set; } = "";
    public int Average { get; set; }
    public int Difference { get; set; }
    public int Min { get; set; }
    public int Max { get; set; }
    public int Probability { get; set; }
    [Sprite("UIIconAll/*")] public string Image { get; set; } = "";
}
