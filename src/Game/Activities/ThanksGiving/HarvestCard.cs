using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>Shows a card of the album in the windows of the festival.</summary>
internal static class HarvestCard
{
    public const string Blank = "ThanksGivingAtlas/album-card";
    public const string Served = "ThanksGivingAtlas/album-card-owned";
    public const string BigServed = "ThanksGivingAtlas/big-card-owned";

    /// <param name="place">Has a picture, a name, and maybe a price.</param>
    /// <param name="card">As the festival sells it.</param>
    public static void Show(SceneObject place, ThanksGivingActivityCardConfig card)
    {
        if (Manager<GalleryConfigManager>.Instance.GetActivityCardConfig(card.CardID) is not { } row)
            return;
        place.Find("Icon")!.Get<Image>()!.Sprite = Manager<ThanksGivingActivityModel>.Instance.GalleryActivityConfig?.CardSprite(row.ImageName);
        place.Find("Name")!.Get<Label>()!.Text = row.CardName;
        if (place.FindDeep("__QuantityText") is { } price)
            price.Get<Label>()!.Text = $"{card.RedeemPrice}";
    }
}
