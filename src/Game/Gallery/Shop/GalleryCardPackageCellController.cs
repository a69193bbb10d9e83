/*
 * Fills the cell of the pack on sale and turns taps into a purchase event. Create builds the cell
 * from its template and gives it the model's current pack through Init. The free button, the cost
 * button, the information window and the guide all go through Buy, which only raises
 * LotteryBeginEvent; the shop window hears it, closes and starts the draw.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;

namespace Quillo.Game.Gallery.Shop;

/// <summary>The pack on sale, in the card shop.</summary>
public sealed class GalleryCardPackageCellController : Behaviour
{
    private CardBagConfig _pack = new();

    public static GalleryCardPackageCellController Create(SceneObject parent)
    {
        var cell = parent.Stage.Templates.Make(GalleryCardPackageCellView.AssetPath4Behaviour, parent)!.Add<GalleryCardPackageCellController>();
        cell.Init(Manager<GalleryModelManager>.Instance.GetCardBagConfig());
        return cell;
    }

    public void Init(CardBagConfig pack)
    {
        _pack = pack;
        Object.Find("__CardPackage/__TargetImage")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("UICommon/" + pack.PictureName, Name);
        Object.Find("__DescriptionText")!.Get<Label>()!.Text = pack.DesString;
        Object.Find("__CostButton/Price/__NumberText")!.Get<Label>()!.Text = Utils.FormatNumber(pack.ItemPrice);
        // Exactly one of the two buttons shows for a whole price: 0 gives the free one, 1 or more
        // the cost one. StartGuider picks its button by the same test, so both must change
        // together.
        Object.Find("__FreeButton")!.SetActive(pack.ItemPrice < 1);
        Object.Find("__CostButton")!.SetActive(pack.ItemPrice > 0);
    }

    /// <param name="table">The card table beside it.</param>
    public void StartGuider(SceneObject? table) => Manager<GalleryGuider>.Instance.StartGuiderOnLotteryWindow(
        Object, table, Object.Find(_pack.ItemPrice < 1 ? "__FreeButton" : "__CostButton")!, () => Buy(isGuided: true));

    protected override void OnCreated()
    {
        // The pack is read when the button is tapped, not here, so these listeners may be set up
        // before Init has stored it.
        Object.Listen("__InfoButton", () => GalleryFunctionInformationController.Open(_pack, "&key.UI_album_pack", () => Buy(isGuided: false)));
        Object.Listen("__FreeButton", () => Buy(isGuided: false));
        Object.Listen("__CostButton", () => Buy(isGuided: false));
    }

    /// <summary>
    /// The shop matches the event data by type and order, a pack and then a bool. With any other
    /// shape it would close without starting a draw.
    /// </summary>
    private void Buy(bool isGuided) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(GalleryFunctionsListPanelController.LotteryBeginEvent, _pack, isGuided));
}
