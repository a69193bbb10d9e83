/*
 * Sells packs from five fixed wagons. PrivateAwake binds each Buy button to a place in the train,
 * not to a pack. ShowPacks then chooses the packs, keeps them in _loaded and draws them in that
 * order, and a tap looks up its place there. Picture and purchase agree because both use the same
 * list.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Packs;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.FiveOffers;

/// <summary>The kettle express has a pack in each wagon. An empty wagon rolls on with a tick.</summary>
public sealed class FiveOffersMainUIController() : PackEventWindow(OpsEventAction.FiveOffersClick)
{
    private const int Wagons = 5;

    private IReadOnlyList<PackEventConfig> _loaded = [];

    protected override PackEventModel Offer => Manager<FiveOffersActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        for (var i = 0; i < Wagons; i++)
        {
            // Each handler needs its own copy, since a lambda shares the loop variable, which is 5
            // after the loop.
            var place = i;
            BindEvent($"{Root}Train/Pack{i + 1}/Buy", _ => Buy(_loaded[place]));
        }
    }

    protected override void ShowPacks()
    {
        // Of seven packs with one sold out, the six others sort first, by UiPushOrder, and five of
        // them ride. Five or fewer keep their given order.
        _loaded = ChoosePacks();
        for (var i = 0; i < Wagons; i++)
        {
            var wagon = GetItem($"{Root}Train/Pack{i + 1}")!;
            // With three packs, wagons 4 and 5 are hidden, as _loaded has nothing at their places.
            wagon.SetActive(i < _loaded.Count);
            if (i < _loaded.Count)
                Show(wagon, _loaded[i], i + 1);
        }
    }

    /// <summary>Of more packs than wagons, those wait that are sold out or have a higher order.</summary>
    private IReadOnlyList<PackEventConfig> ChoosePacks() => Offer.Packs.Count <= Wagons
        ? Offer.Packs
        : [.. Offer.Packs.OrderBy(pack => !Offer.CanBuy(pack)).ThenBy(static pack => pack.UiPushOrder).Take(Wagons)];

    private void Show(SceneObject wagon, PackEventConfig pack, int place)
    {
        var left = pack.BuyLimited - Offer.GetBoughtCnt(pack.Id);
        ShowThings(wagon.Find("Goods/Rewards")!, pack.Rewards);
        ShowPrice(wagon, pack);
        wagon.Find("Goods")!.Alpha = left > 0 ? 1 : 0.55f;
        wagon.Find("Car/Gems")!.Get<Image>()!.Sprite = Stage.Assets.Sprite($"UIStore/shop_gems_{place}", Name);
        wagon.Find("Car/Gems")!.SetActive(left > 0);
        wagon.Find("Car/Done")!.SetActive(left <= 0);
        wagon.Find("Car/Left")!.Get<Label>()!.Text = left > 0 ? Texts.Get("&key.UI_five_left", left) : "";
        wagon.Find("Buy")!.SetActive(left > 0);
        wagon.Find("SoldOut")!.SetActive(left <= 0);
    }
}
