/*
 * Goes through the decorations configured for the map and sets each one's node under the desk to
 * match the level being played. A node is active only when its opening rule, both of its unlock
 * conditions and its boost rule all hold. Active nodes then get their lock state, and the upgrade
 * look follows a food or an area. Nothing is remembered between calls, so a change in level,
 * unlocks or boost shows only after another Refresh.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Desk;

/// <summary>Shows what stands on the desk without being a device: covers of what is locked, ornaments, golden looks.</summary>
internal static class DeskDecorations
{
    /// <summary>Nothing is locked in the kitchens of events: what is covered there opens for nobody, and the player may well have it.</summary>
    public static void Refresh(SceneObject desk, LevelCollection context)
    {
        var furthest = context.FurthestLevelId;
        foreach (var decoration in context.MapConfigSet.DecorationConfigs)
        {
            // Only the part before the first comma is looked up: "A,B" finds "A".
            var name = decoration.HungNode.Split(',')[0];
            if (desk.Find(name) is not { } node)
            {
                desk.Stage.Log.Missing("decoration", name, desk.PathInTree());
                continue;
            }

            node.SetActive(IsOpen(decoration, context) && IsBound(decoration, context, context.LevelId) && SuitsBoost(decoration, context));
            // Visibility goes by the level being played, the lock by the furthest one, so a cover
            // seen on replaying an early level gets no lock once its conditions fail at the
            // furthest level.
            if (node.ActiveSelf)
                DeskCovers.ShowLock(node, context.IsMainKind && IsBound(decoration, context, furthest));
            if (decoration.UpgradeBindType == 1)
                GameHelper.RefreshByUpgradeLevel(node, FoodHelper.GetFoodLevel(context, decoration.UpgradeBindValue), true);
            else if (decoration.UpgradeBindType == 2)
                GameHelper.RefreshByUpgradeLevel(node, GameHelper.GetAreaLevel(context, decoration.UpgradeBindValue), true);
        }
    }

    /// <summary>
    /// With OpenValue 5, type 2 shows from level 5 on and type 3 up to level 4. Unknown types stay
    /// hidden.
    /// </summary>
    private static bool IsOpen(DecorationConfig decoration, LevelCollection context) => decoration.OpenType switch
    {
        0 => true,
        1 => context.CurrentUnlockLevelId >= decoration.OpenValue,
        2 => context.LevelId >= decoration.OpenValue,
        3 => context.LevelId < decoration.OpenValue,
        _ => false,
    };

    private static bool IsBound(DecorationConfig decoration, LevelCollection context, int levelId) =>
        IsBound(decoration.UnlockBindType1, decoration.UnlockBindValue1, context, levelId)
        && IsBound(decoration.UnlockBindType2, decoration.UnlockBindValue2, context, levelId);

    /// <summary>
    /// Types outside 1 to 4 set no condition, so an unused slot never hides a node.
    /// </summary>
    private static bool IsBound(int type, int value, LevelCollection context, int levelId) => type switch
    {
        1 => FoodHelper.CheckFoodUnlock(context, value, levelId),
        2 => !FoodHelper.CheckFoodUnlock(context, value, levelId),
        3 => GameHelper.CheckAreaUnlockForDecoration(context, value, levelId),
        4 => !GameHelper.CheckAreaUnlockForDecoration(context, value, levelId),
        _ => true,
    };

    private static bool SuitsBoost(DecorationConfig decoration, LevelCollection context) => decoration.UltraBindType switch
    {
        1 => context.LevelResult.UseSuperCookBoost,
        2 => !context.LevelResult.UseSuperCookBoost,
        _ => true,
    };
}
