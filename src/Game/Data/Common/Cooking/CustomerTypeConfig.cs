namespace Quillo.Game.Data.Common.Cooking;

/// <summary>How a kind of guest waits and walks. All guests of a level use the row of id 1.</summary>
public sealed class CustomerTypeConfig
{
    /// <summary>A <see cref="CustomerTypeEnum"/>.</summary>
    public int CutomerId { get; set; }

    /// <summary>How fast patience is lost in each stage of <see cref="PatientSteps"/>.</summary>
    public IReadOnlyList<float> DecPatienceSpeed { get; set; } = [];

    public IReadOnlyList<float> PatientSteps { get; set; } = [];
    public float CustomerWalkSpeed { get; set; }

    /// <summary>Patience given back with each dish.</summary>
    public int ServingPatience { get; set; }
}
