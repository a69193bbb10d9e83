using System.Globalization;

namespace Quillo.Game.Activities;

/// <summary>
/// How good the kitchen is in the levels of an event, whatever the player's own is like. A row names its level, and has
/// the upgrade level of each food and device by the upgrade's id.
/// </summary>
public static class KitchenRows
{
    /// <summary>Names the level in a row.</summary>
    public const string LevelMember = "activityLevelId";

    /// <summary>The upgrade levels of a level by the upgrade's id; what is missing is at level 0.</summary>
    public static IReadOnlyDictionary<int, int> Find(IEnumerable<Dictionary<string, int>> rows, int levelId, string levelMember = LevelMember)
    {
        var upgrades = new Dictionary<int, int>();
        foreach (var (name, level) in rows.FirstOrDefault(row => row.GetValueOrDefault(levelMember) == levelId) ?? [])
        {
            if (int.TryParse(name, CultureInfo.InvariantCulture, out var upgrade))
                upgrades[upgrade] = level;
        }

        return upgrades;
    }
}
