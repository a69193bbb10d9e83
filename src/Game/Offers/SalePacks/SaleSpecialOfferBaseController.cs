/*
 * Shows one or two packs of a sale in a window, sells them, and makes way for the next offer after
 * a delivery. Prepare hands over the packs first, because the countdown, the reports and the
 * purchases read Sales, which is empty until then. A subclass lays out its own window and calls
 * ShowPack and ShowPrice for a pack. Buying goes through SaleModel, whose delivery event leads to
 * OnCloseEvent, which leaves this window and asks the model for another.
 */
using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Packs on a running belt.</summary>
/// <param name="buyButton">Of the first pack, below the root.</param>
public abstract class SaleSpecialOfferBaseController(string buyButton) : OfferWindow("HolidaySale", "TopGroup/__Close", buyButton)
{
    protected IReadOnlyList<SaleConfig> Sales { get; private set; } = [];

    /// <summary>
    /// The first pack's time serves for both; without packs there is none.
    /// </summary>
    protected override long? SecondsLeft => Sales is [var first, ..] ? SecondsOf(first) : null;

    /// <param name="packs">One, or two side by side.</param>
    /// <param name="onCloseOver">Runs when the player is done with them.</param>
    public void Prepare(IReadOnlyList<SaleConfig> packs, Action? onCloseOver) => (Sales, OnCloseOver) = (packs, onCloseOver);

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        SaleModel.Report(Sales.FirstOrDefault(), OpsEventAction.PopMain);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Paired with the removal in OnDisabled, so that a disabled window does not react to
        // deliveries.
        Manager<EventDispatcher>.Instance.AddEventListener(SaleModel.WindowDestroyEvent, OnCloseEvent);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Manager<EventDispatcher>.Instance.RemoveEventListener(SaleModel.WindowDestroyEvent, OnCloseEvent);
    }

    protected override string TimeText(long seconds) => CommonUtils.FormatLongToTimeStr(seconds * 1000);

    protected override void Buy() => Buy(0);

    protected void Buy(int index)
    {
        // A button may be bound for a second pack that was not handed over; pressing it then does
        // nothing.
        if (index >= Sales.Count)
            return;
        var product = Manager<GameConfigManager>.Instance.ShopConfigsDic.GetValueOrDefault(Sales[index].Pack.ShopItemId)?.Product_Id;
        SaleModel.Report(Sales[0], OpsEventAction.Purchase, product ?? "");
        SaleModel.Purchase(Sales[index]);
    }

    /// <summary>The gems lie on the plate; everything else gets a cell of its own.</summary>
    /// <param name="sale">The pack.</param>
    /// <param name="image">The plate's goods.</param>
    /// <param name="number">How many gems there are.</param>
    /// <param name="cells">In the order in which they are filled.</param>
    protected void ShowPack(SaleConfig sale, Image image, Label number, IEnumerable<SceneObject> cells)
    {
        // The place is -1 without gems; then the number is 0 and no reward is left out of the
        // cells. With four rewards and the gems at place 0, the cells show places 1, 2 and 3, and
        // further cells are hidden.
        var gem = sale.GetGemIndex();
        image.Sprite = Picture(sale, gem);
        number.Text = Utils.FormatNumber(sale.GemCount);
        var others = Enumerable.Range(0, sale.Goods.Count).Where(place => place != gem).ToList();
        foreach (var (cell, index) in cells.Select(static (cell, index) => (cell, index)))
        {
            cell.SetActive(index < others.Count);
            if (index >= others.Count || Manager<GameConfigManager>.Instance.GetRewardConfigById(sale.Goods[others[index]].RewardId) is not { } reward)
                continue;
            cell.Get<Button>()!.SetListener(() => PackCell.Explain(cell, reward.Id));
            cell.Find("Image")!.Get<Image>()!.Sprite = Picture(sale, others[index]);
            cell.Find("ExhibitionNumberText")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, sale.Goods[others[index]].Count);
        }
    }

    /// <summary>
    /// The invariant culture keeps the decimal point on every device, so 4.99 becomes "$4.99".
    /// </summary>
    protected void ShowPrice(string button, SaleConfig sale) => ShowPrice(
        button,
        SaleModel.GetCurrentPrice(sale),
        OfferPrices.Usual(string.Create(CultureInfo.InvariantCulture, $"${sale.Pack.Price}")),
        $"−{sale.Pack.Discount}%");

    /// <summary>
    /// Whole seconds, rounded down: 61,500 ms give 61, and the last 999 ms give 0. Only a sale that
    /// is over gives -1.
    /// </summary>
    private static long SecondsOf(SaleConfig sale) => SaleModel.GetActivityLeftTime(sale) is > 0 and var left ? left / 1000 : -1;

    private Sprite Picture(SaleConfig sale, int place) =>
        Stage.Assets.Sprite($"{sale.Layout.Atlas}/{sale.RewardItemPic.ElementAtOrDefault(place)}", nameof(SaleSpecialOfferBaseController));

    /// <summary>The belt rolls on, and brings what can be had next.</summary>
    private void OnCloseEvent(BaseEvent raised)
    {
        // SaleModel counts the purchase before it raises the event, so the search for the next
        // pack already skips one that is sold out. The continuation goes on to the window that
        // opens next, and runs here only if none opens.
        var next = TakeContinuation();
        Leave(GetItem(Root), closed: () =>
        {
            if (!Manager<SaleModel>.Instance.OpenSaleSpecialOfferUI(next))
                next?.Invoke();
        });
    }
}
