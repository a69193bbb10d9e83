/*
 * Fills the cell of a card table and announces when the player wants a turn. Create looks the
 * table up by the offer's id and builds the cell only if it exists. Both buttons and the
 * information window lead to Begin, which raises SpinBeginEvent for the shop window to act on.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;

namespace Quillo.Game.Gallery.Spin;

/// <summary>The card table in the card shop.</summary>
public sealed class GallerySpinCellController : Behaviour
{
    private RotaryTableConfig _table = new();

    /// <returns>Null when there is no such table.</returns>
    public static GallerySpinCellController? Create(BagShopConfig offer, SceneObject parent)
    {
        // Looked up before the template is used, so an unknown id leaves no empty cell in the
        // shop. The caller skips a null.
        if (Manager<GalleryConfigManager>.Instance.GetRotaryTableConfig(offer.IdNum) is not { } table)
            return null;
        var cell = parent.Stage.Templates.Make(GallerySpinCellView.AssetPath4Behaviour, parent)!.Add<GallerySpinCellController>();
        cell.Init(table);
        return cell;
    }

    private void Init(RotaryTableConfig table)
    {
        _table = table;
        Object.Find("__DescriptionText")!.Get<Label>()!.Text = table.DesString;
        Object.Find("__CostButton/Price/__NumberText")!.Get<Label>()!.Text = Utils.FormatNumber(table.ItemPrice);
        // Whole prices show exactly one button: 0 the free one, 1 or more the cost one.
        Object.Find("__FreeButton")!.SetActive(table.ItemPrice < 1);
        Object.Find("__CostButton")!.SetActive(table.ItemPrice > 0);
    }

    protected override void OnCreated()
    {
        // The table is read at the tap, so Init may store it after these listeners are set up.
        Object.Listen("__InfoButton", () => GalleryFunctionInformationController.Open(_table, "&key.UI_album_table", Begin));
        Object.Listen("__FreeButton", Begin);
        Object.Listen("__CostButton", Begin);
    }

    /// <summary>
    /// The table must be the only data of the event, since the shop's handler matches a list of
    /// exactly one RotaryTableConfig.
    /// </summary>
    private void Begin() =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(GalleryFunctionsListPanelController.SpinBeginEvent, _table));
}
