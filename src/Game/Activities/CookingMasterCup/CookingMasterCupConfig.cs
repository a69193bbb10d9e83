using Quillo.Game.Data;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>For whom the cup is held, and where.</summary>
public sealed class CookingMasterCupConfig : IEventRule
{
    public int Id { get; set; }

    /// <inheritdoc cref="Calendar.ActivityModel.CheckOpenType(IReadOnlyList{int}, IReadOnlyList{int})"/>
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>The first one is the restaurant in which all levels are played.</summary>
    [Restaurant] public IReadOnlyList<int> MapId { get; set; } = [];
}
