using Quillo.Game.Data;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>A stage: levels that must be won in a row.</summary>
public sealed class CookingMasterCupStageConfig
{
    private const int StepOfIds = 10;

    public int Id { get; set; }

    /// <summary>The ids of the first and of the last level.</summary>
    [Level] public IReadOnlyList<int> ContainsLevel { get; set; } = [];

    public IEnumerable<int> Levels
    {
        get
        {
            if (ContainsLevel is not [var first, var last, ..])
                yield break;
            for (var id = first; id <= last; id += StepOfIds)
                yield return id;
        }
    }
}
