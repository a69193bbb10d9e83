/*
 * Rebuilds the bonus mark on a gem pack's shelf cell from what the model reports at that moment.
 * Show first drops the old mark, so it can run repeatedly on one cell; the model's UI type then
 * picks the template and either doubled amounts or a button that leads to Explain. No state is
 * kept here: the mark lives in the cell and is found again by its name.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers.NewChef;

/// <summary>Shows on the store's shelf what the first purchase of a pack brings in addition.</summary>
internal static class NewChefStoreMark
{
    private const string Name = "NewChef";

    private static NewChefModel Model => Manager<NewChefModel>.Instance;

    /// <summary>Brings the mark of a pack up to date.</summary>
    /// <param name="cell">The pack's place on the shelf.</param>
    /// <param name="product">A pack of gems.</param>
    public static void Show(SceneObject cell, ShopConfig product)
    {
        cell.Find(Name)?.Destroy();
        var isShown = Model.HasBonus(product.Id);
        var isDouble = Model.GetUiType() == NewChefModel.UiType.Double;
        // Only the double mark brings its own amounts, so only then does the cell's own group give
        // way; otherwise it is switched back on.
        cell.Find("__PriceGroup")!.SetActive(!isShown || !isDouble);
        if (!isShown || cell.Stage.Templates.Make($"UI/Cooking/NewChef/NewChef{Model.GetUiType()}StorePurchaseItemRoot", cell) is not { } mark)
            return;
        mark.Name = Name;
        if (isDouble)
        {
            mark.Find("PriceGroup/__nowGemNumber")!.Get<Label>()!.Text = Utils.FormatNumber(product.Amount * 2);
            mark.Find("PriceGroup/__originalGemNumber/Text")!.Get<Label>()!.Text = Utils.FormatNumber(product.Amount);
        }
        else
        {
            var button = mark.Find("Root/Button")!;
            button.Get<Button>()!.Listen(() => Explain(button, Model.GetConfig(product.Id)!));
        }
    }

    /// <summary>
    /// The upper limit is exclusive: limits 5 and 11 read as 5 and 10.
    /// </summary>
    private static void Explain(SceneObject button, NewChefConfig pack) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(
            Texts.Get("&key.UI_newchef_shop_adddiamond_text", pack.LowLimit, $"{pack.UpLimit - 1}"), button, 0, -40);
}
