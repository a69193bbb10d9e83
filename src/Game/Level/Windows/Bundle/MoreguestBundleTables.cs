/*
 * Receives the rows of the JSON table, matching property names in any case.
 */
namespace Quillo.Game.Level.Windows.Bundle;

/// <summary>The table of "moreguestbundle.json".</summary>
public sealed class MoreguestBundleTables
{
    public IReadOnlyList<MoreguestBundleConfig> Config { get; set; } = [];
}
