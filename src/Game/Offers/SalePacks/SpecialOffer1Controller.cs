using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>One pack stands before the player; what follows comes below lids.</summary>
public sealed class SpecialOffer1Controller() : SaleSpecialOfferBaseController("MiddelGroup/__BuyButton")
{
    private const string Show = "HolidaySale/MiddelGroup/ShowGroup/";
    private const string Cells = Show + "ExhibitionGroup/";
    private const int CellsInRow = 4;
    private const int Lids = 2;

    /// <summary>The lower row fills first; with five or six things the rows are alike.</summary>
    private static readonly int[] Order = [8, 7, 6, 5, 4, 3, 2, 1];

    private static readonly int[] EvenOrder = [8, 7, 6, 4, 3, 2, 1, 5];

    protected override void Fill()
    {
        if (Sales is not [var sale, ..])
            return;
        GetItem<Label>("HolidaySale/TopGroup/Title/__TitleText")!.Text = sale.Layout.Name;
        ShowPrice("HolidaySale/MiddelGroup/__BuyButton", sale);
        var others = sale.Goods.Count - 1;
        GetItem(Cells + "__ExhibitionGroup1")!.SetActive(others > CellsInRow);
        GetItem(Cells + "__ExhibitionGroup2")!.SetActive(others > 0);
        GetItem(Cells.TrimEnd('/'))!.Transform.Scale = new Vector2(others > CellsInRow ? 0.56f : 1);
        ShowPack(
            sale,
            GetItem<Image>(Show + "__TargetObjectImage")!,
            GetItem<Label>(Show + "NumberOfTargetObjectGroup/__GemsNumber")!,
            (sale.Goods.Count is 6 or 7 ? EvenOrder : Order).Select(cell => GetItem($"{Cells}__ExhibitionGroup{(cell > CellsInRow ? 2 : 1)}/__ExhibitionCell{cell}")!));
        ShowChain(sale);
    }

    /// <summary>An empty plate has gone by already, and lids tell how many packs are still to come.</summary>
    private void ShowChain(SaleConfig sale)
    {
        var chain = Manager<SaleModel>.Instance.Live;
        var place = chain.TakeWhile(pack => pack != sale).Count();
        GetItem(Show + "Eaten")!.SetActive(place > 0 && place < chain.Count);
        for (var lid = 1; lid <= Lids; lid++)
        {
            GetItem($"{Show}Lid{lid}")!.SetActive(place + lid < chain.Count);
            GetItem<Label>($"{Show}Lid{lid}/Text")!.Text = $"{place + lid + 1}";
        }
    }
}
