using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.World;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Windows;

/// <summary>Something in the kitchen that would help in a lost level.</summary>
/// <param name="Item">The food or device.</param>
/// <param name="IsReady">The player has the experience for it.</param>
internal sealed record UpgradeAdvice(UpgradeShopItemModel Item, bool IsReady)
{
    private static readonly Vector2 Room = new(82, 66);

    /// <summary>What can get better at once, or else what the game advises; null when there is neither.</summary>
    public static UpgradeAdvice? Find(LevelCollection level)
    {
        var shop = Manager<ClientMgr>.Instance.EneterUpgradeShop(level.MapId);
        if (shop.ShopItemList.FirstOrDefault(static item => item is { ItemState: not UpgradeShopItemState.Locked, HasEnoughExp: true }) is { } ready)
            return new UpgradeAdvice(ready, IsReady: true);
        var advised = shop.FindRecommendUpgradeConfigId(UpgradeConfigType.Food, level.LevelId);
        if (advised < 0)
            advised = shop.FindRecommendUpgradeConfigId(UpgradeConfigType.Cooker, level.LevelId);
        return shop.ShopItemList.FirstOrDefault(item => item.ID == advised) is { } item ? new UpgradeAdvice(item, IsReady: false) : null;
    }

    public void ShowPicture(Image picture, Vector2 room) => KitchenPictures.Show(picture, Item.Mapid, Item.GetNextConfig(), room);

    /// <summary>Fills a row that has room for the picture, the name and a few words.</summary>
    public void ShowOn(SceneObject row)
    {
        ShowPicture(row.Find("Icon/Thing")!.Get<Image>()!, Room);
        row.Find("Name")!.Get<Label>()!.Text = Texts.Get(Item.StaticData.Name);
        row.Find("Text")!.Get<Label>()!.Text = IsReady ? "&key.UI_failed_ready" : "&key.UI_failed_helps";
    }
}
