/*
 * Fills the panel for a locked item with its name, a closed box or lid, and the level that opens
 * it. KitchenPanels shows the panel before it calls Refresh, and the cells borrow NameOfLevel for
 * their own label.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Upgrades;

/// <summary>A thing of the kitchen that is still in its box.</summary>
public sealed class FoodCookerLockedStateView(SceneObject panel)
{
    /// <summary>
    /// The player sees the display number, not the level id itself.
    /// </summary>
    public static string NameOfLevel(int levelId) =>
        $"{Texts.Get("&key.UI_common_text_LevelLabel")} {CommonUtils.GetDisplayIDByLevelId(levelId)}";

    public void SetActive(bool isShown) => panel.SetActive(isShown);

    public void Refresh(UpgradeDetailModel detailModel)
    {
        var item = detailModel.TheItemModel;
        panel.Find("NameText")!.Get<Label>()!.Text = Texts.Get(item.StaticData.Name);
        var box = panel.Find("View/Stand/Foot/Thing")!;
        UIUtils.SetImage(box, item.StaticData.IsFood ? "UpgradeCommon/food-closed" : "UpgradeCommon/device-closed");
        // The size comes from the sprite, so the image has to be set first.
        box.Get<Image>()!.UseNativeSize();
        box.Transform.Pivot = new Vector2(0.5f, 0.1f);
        panel.Find("DescriptionText")!.Get<Label>()!.Text = Texts.Get(
            "&key.UI_tip_unlock_lv_text", CommonUtils.GetDisplayIDByLevelId(item.UnlockLevelId));
    }
}
