using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Offers.Pobing;

/// <summary>
/// An elephant with a bowl of gems. He is in town for a short while only, so the player is asked before they leave him: once, or the back
/// key would never lead out.
/// </summary>
public sealed class BigPrizePackController() : PobingWindow("Root", "CloseButton", "CheckButton")
{
    public const string Path = "Common/BigPrizePack";

    private bool _wasAsked;

    public override PobingBase Pack => Manager<PobingManager>.Instance.ExclusivePack;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _wasAsked = false;
    }

    protected override void Fill()
    {
        base.Fill();
        var goods = Pack.GetRewardGoods();
        GetItem<Label>(Root + "/Reward/NumText")!.Text = Utils.FormatNumber(goods.Where(static reward => RewardsConfig.IsType(reward.RewardId, RewardType.Gem)).Sum(static reward => reward.Count));
        ShowGoods([.. goods.Where(static reward => !RewardsConfig.IsType(reward.RewardId, RewardType.Gem))], "goods/reward1", "goods/reward2", "goods/reward3", "goods/reward4");
    }

    protected override void Decline()
    {
        if (_wasAsked)
        {
            Close();
            return;
        }

        _wasAsked = true;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "&key.UI_First_Charge_Big_Prize_Pack_Pop_Desc",
            OKButtonText = "&key.UI_First_Charge_Big_Prize_Pack_Pop_Yes",
            OKCallback = Close,
            HasCancelButton = true,
            CancelButtonText = "&key.UI_First_Charge_Big_Prize_Pack_Pop_No",
            HasCloseButton = false,
        });
    }
}
