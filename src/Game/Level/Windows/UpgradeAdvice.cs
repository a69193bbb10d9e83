using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.World;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Windows;

/// <summary>Something in the kitchen that would help in a lost level.</summary>
/// <param name="Item">The food or device.</param>
/// <param name="IsReady">The player has the experience for it.</param>
internal sealed record UpgradeAdvice(UpgradeShopItemModel Item, bool IsReady)
{
    private static readonly Vector2 Room = new(82, 66);

    /// <summary>The same that the restaurant's window opens with; null when nothing would help.</summary>
    public static UpgradeAdvice? Find(LevelCollection level) =>
        Manager<ClientMgr>.Instance.EneterUpgradeShop(level.MapId).FindAdvice(level.LevelId) is { } advice
            ? new UpgradeAdvice(advice.Item, advice.IsReady)
            : null;

    public void ShowPicture(Image picture, Vector2 room) => KitchenPictures.Show(picture, Item.Mapid, Item.GetNextConfig(), room);

    /// <summary>Fills a row that has room for the picture, the name and a few words.</summary>
    public void ShowOn(SceneObject row)
    {
        ShowPicture(row.Find("Icon/Thing")!.Get<Image>()!, Room);
        row.Find("Name")!.Get<Label>()!.Text = Texts.Get(Item.StaticData.Name);
        row.Find("Text")!.Get<Label>()!.Text = IsReady ? "&key.UI_failed_ready" : "&key.UI_failed_helps";
    }
}
