using Quillo.Game.Data;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Systems;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Popups;

/// <summary>Message boxes that many windows need.</summary>
public static class UIInterface
{
    public static void ShowMsgBox(PopupInfo info) => UIMsgBoxController.Popup(info);

    /// <summary>Tells how much of something the player lacks, and where to earn it: in the next level.</summary>
    public static void ShowLackResMsgBox(ItemData cost)
    {
        var isStar = cost.Id == (int)ResourceId.Star;
        var lacking = Utils.FormatNumber(cost.Count - GlobalSystem<UserData>.Instance.GetRes(cost.Id));
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            Picture = isStar ? NoticePicture.Star : NoticePicture.Coin,
            Heading = Texts.Get(isStar ? "&key.UI_lack_stars" : "&key.UI_lack_coins", lacking),
            DescString = Texts.Get(isStar ? "&key.UI_lack_stars_line" : "&key.UI_lack_coins_line", ""),
            OKButtonText = LevelRoad.PlayText,
            OKCallback = static () => CookingDataUtils.OpenCookingStart(-1),
        });
    }
}
