using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Activities.Packs;

/// <summary>Shows the packs of an offer. Its template has a frame called "Root", with a "Timer", and a "NoButton".</summary>
/// <param name="click">As reports call a tap on a price.</param>
public abstract class PackEventWindow(OpsEventAction click) : EventWindow
{
    protected override ActivityEntityBaseModel Event => Offer;

    protected abstract PackEventModel Offer { get; }

    protected override string EndText => "&key.UI_errmsg_expire_error";

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "NoButton", _ => Close());
    }

    protected override void OnOpenWindow()
    {
        ShowPacks();
        ShowTime(Root + "Timer");
    }

    protected override void OnReloadWindow() => ShowPacks();

    protected abstract void ShowPacks();

    /// <summary>Fills what all packs have: their price, and how much less that is.</summary>
    protected void ShowPrice(SceneObject cell, PackEventConfig pack)
    {
        cell.Find("Buy/Text")!.Get<Label>()!.Text = Manager<StoreUIModel>.Instance.GetPriceText(Manager<GameConfigManager>.Instance.GetShopConfig(pack.ShopId));
        cell.Find("Buy/Discount/Text")!.Get<Label>()!.Text = pack.Discount;
    }

    /// <summary>Shows what is in a pack, one thing on each cell of a row. Cells that are left over hide.</summary>
    protected static void ShowThings(SceneObject row, IReadOnlyList<(int RewardId, int Count)> goods)
    {
        for (var i = 0; i < row.Children.Count; i++)
            PackCell.Show(row.Children[i], goods, i);
    }

    protected void Buy(PackEventConfig pack)
    {
        if (!Offer.IsActivityOpened)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_errmsg_expire_error", HasCloseButton = false });
            return;
        }

        if (!Offer.CanBuy(pack))
            return;
        Offer.Report(click, Offer.NameOf($"{pack.Id}", pack.ShopId));
        Offer.Purchase(pack);
    }
}
