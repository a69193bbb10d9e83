using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>A guest without one of these clips would never leave.</summary>
internal static class GuestRules
{
    private static readonly string[] Actions = ["stand", "angry", "upset", "happy", "walk", "walk_angry", "walk_happy"];

    /// <summary>The figures that come at random.</summary>
    private static readonly string[] Figures =
        ["officelady", "geek", "aunt", "grampa", "blackwoman", "gramma", "littlegirl", "frenchwoman", "germanman"];

    public static IEnumerable<TableFault> Check(Dictionary<string, IReadOnlyList<ActionConfig>> figures) =>
    [
        .. Figures.Except(figures.Keys).Select(figure => new TableFault(figure, "", "the figure is missing")),
        .. figures.SelectMany(figure => Actions
            .Except(figure.Value.Select(action => action.AnimationId))
            .Select(action => new TableFault(figure.Key, "", $"the action '{action}' is missing"))),
    ];
}
