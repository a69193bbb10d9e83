/*
 * Fills a message box with the dish, the currency icon and the time left of the street's shown
 * chapter, each time it opens; the confirm button only closes it.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Explains that the levels of an open chapter pay twice.</summary>
public sealed class FS_UIMsgBoxWithTextureController : UIWindowController
{
    private const string Panel = "BaseBoard";

    protected override void PrivateAwake() => BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Leave(GetItem(Panel)));

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        var street = Manager<FSModel>.Instance;
        // Without a shown chapter the icon is looked up for id 0, while ShowDish leaves its image
        // as it is.
        var money = GlobalSystem<UserData>.Instance.GetResourceIcon(street.ShownFSInfo?.Currency_Id ?? 0, isBig: true);
        StreetPictures.ShowDish(GetItem<Image>(Panel + "/View/Stage/Taco")!, street.ShownFSInfo);
        // Both icons share the one big sprite.
        GetItem<Image>(Panel + "/Icons")!.Sprite = GetItem<Image>(Panel + "/Icons2")!.Sprite = money;
        GetItem<Label>(Panel + "/Text")!.Text =
            Texts.Get("&key.UI_street_while", street.GetCurrentLastTimeString());
    }
}
