/*
 * Compares the figures with the names that the game knows, and the clips of each figure with the
 * constants of AvatarActionConst.
 */
using Quillo.Game.Data.Guests;
using Quillo.Game.Data.Rules;
using Quillo.Game.Level.Guests;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>A guest without one of these clips would never leave.</summary>
internal static class GuestRules
{
    /// <summary>
    /// Taken by reflection, so a constant added there is at once demanded of each figure. Its
    /// public fields must all be constant strings.
    /// </summary>
    private static readonly string[] Actions = [.. typeof(AvatarActionConst).GetFields().Select(static name => (string)name.GetRawConstantValue()!)];

    /// <summary>
    /// A missing figure gets one fault, not one for each clip.
    /// </summary>
    public static IEnumerable<TableFault> Check(Dictionary<string, IReadOnlyList<ActionConfig>> figures) =>
    [
        .. NPCConfigManager.AllNames.Except(figures.Keys).Select(figure => new TableFault(figure, "", "the figure is missing")),
        .. figures.SelectMany(figure => Actions
            .Except(figure.Value.Select(action => action.AnimationId))
            .Select(action => new TableFault(figure.Key, "", $"the action '{action}' is missing"))),
    ];
}
