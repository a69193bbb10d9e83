/*
 * Lays out a window for two packs, each in a numbered group with its own price, rewards and
 * buttons. The base binds the first buy button and PrivateAwake the second, while Fill hands each
 * pack to Refresh and hides a group that has none.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Two packs side by side.</summary>
public sealed class SpecialOffer2Controller() : SaleSpecialOfferBaseController(Group + "1/BuyButton")
{
    private const string Group = "MiddelGroup/ShowGroupLayout/ShowGroup";
    private const int Cells = 6;
    private const int CellsInRow = 2;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        BindEvent($"{Root}/{Group}2/BuyButton", _ => Buy(1));
    }

    protected override void Fill()
    {
        if (Sales.Count == 0)
            return;
        GetItem<Label>("HolidaySale/TopGroup/Title/__TitleText")!.Text = Sales[0].Layout.Name;
        for (var place = 1; place <= 2; place++)
        {
            GetItem($"{Root}/{Group}{place}")!.SetActive(place <= Sales.Count);
            if (place <= Sales.Count)
                Refresh($"{Root}/{Group}{place}/", Sales[place - 1]);
        }
    }

    private void Refresh(string group, SaleConfig sale)
    {
        // A pair stays on offer while either pack can be had, so a sold-out pack may still be
        // shown, with the other button.
        var isAvailable = SaleModel.IsSaleAvailable(sale);
        GetItem(group + "BuyButton")!.SetActive(isAvailable);
        GetItem(group + "BoughtButton")!.SetActive(!isAvailable);
        ShowPrice(group + "BuyButton", sale);
        // One reward is taken off for the gems. Four rewards leave three for the cells, so rows 1
        // and 2 show (3 > 0, 3 > 2) and row 3 does not (3 > 4).
        for (var row = 1; row <= Cells / CellsInRow; row++)
            GetItem($"{group}ExhibitionVerticalGroup/ExhibitionHorizontalGroup{row}")!.SetActive(sale.Goods.Count - 1 > (row - 1) * CellsInRow);
        ShowPack(
            sale,
            GetItem<Image>(group + "TargetObjectImage")!,
            GetItem<Label>(group + "NumberOfTargetObjectGroup/GemsNumber")!,
            Enumerable.Range(1, Cells).Select(cell => GetItem($"{group}ExhibitionVerticalGroup/ExhibitionHorizontalGroup{((cell - 1) / CellsInRow) + 1}/ExhibitionCell{cell}")!));
    }
}
