/*
 * Hands ready-made popups straight to the message box controller, and builds the box for a
 * shortage from two choices: the item's id picks picture and texts, and whether a level pays it
 * decides if OK gets a text and an action.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Popups;

/// <summary>Message boxes that many windows need.</summary>
public static class UIInterface
{
    public static void ShowMsgBox(PopupInfo info) => UIMsgBoxController.Popup(info);

    /// <summary>Tells how much of something the player lacks, and where to earn it: in the next level, as long as that pays it.</summary>
    public static void ShowLackResMsgBox(ItemData cost)
    {
        var wallets = GlobalSystem<UserData>.Instance;
        var (picture, heading, line) = cost.Id == (int)ResourceId.Star
            ? (NoticePicture.Star, "&key.UI_lack_stars", "&key.UI_lack_stars_line")
            : (NoticePicture.Coin, "&key.UI_lack_coins", "&key.UI_lack_coins_line");
        // Must follow the choice above, as it replaces only picture and heading; the line stays
        // the one for stars or coins.
        if (UserData.IsFsCurrency(cost.Id))
            (picture, heading) = (NoticePicture.Money, "&key.UI_street_lack_text");
        // Only stars can be unpaid; then description, OK text and callback are all left out
        // together.
        var isPaid = cost.Id != (int)ResourceId.Star || LevelRoad.PaysStars;
        // The heading shows the shortfall, not the price: a cost of 50 with 30 in the wallet gives
        // 20.
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            Picture = picture,
            Money = wallets.GetResourceIcon(cost.Id, isBig: true),
            Heading = Texts.Get(heading, Utils.FormatNumber(cost.Count - wallets.GetRes(cost.Id))),
            DescString = isPaid ? Texts.Get(line, "") : "",
            OKButtonText = isPaid ? LevelRoad.PlayText : null,
            OKCallback = isPaid ? static () => CookingDataUtils.OpenCookingStart(-1) : null,
        });
    }
}
