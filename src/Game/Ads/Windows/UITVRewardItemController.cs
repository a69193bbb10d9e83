/*
 * Shows one prize of the street TV and holds its bonus for the window. UITVRewardController calls
 * Init once with the prize's index, which looks up the bonus and fills icon and amount, and then
 * calls Show at each redraw to switch the look. The window also reads BonusConfig to decide
 * whether a video can be offered.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Ads.Windows;

/// <summary>One of the five prizes of a day.</summary>
public sealed class UITVRewardItemController : Behaviour
{
    private const float SeenAlpha = 0.35f;

    /// <summary>
    /// The names are also those of the nodes under Bottom, and the window computes the numbers, so
    /// neither can change alone.
    /// </summary>
    public enum TVRewardItemStatus
    {
        Off = 0,
        Current = 1,
        On = 2,
    }

    /// <summary>What the prize is; null when the tables lack it.</summary>
    public Bonus? BonusConfig { get; private set; }

    public void Init(int index)
    {
        var row = Manager<AdLogicModel>.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.E_TVReward);
        // The row lists bonus ids by position. A missing row, a list too short (3 ids and index 3)
        // or an unknown id all give null.
        BonusConfig = row?.Bonus.Count > index
            ? Manager<RewardAdConfigManager>.Instance.BonusList.FirstOrDefault(bonus => bonus.Id == row.Bonus[index])
            : null;
        Object.Find("Top")!.SetActive(BonusConfig is not null);
        if (BonusConfig is null)
            return;
        Object.Find("Top/Icon")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(BonusConfig.Image);
        // The label is made from Min, while the amount paid is drawn by VideoReward.Pay.
        Object.Find("Top/AmountText")!.Get<Label>()!.Text =
            RewardsConfig.ParseRewardNumText(Manager<GameConfigManager>.Instance.GetRewardConfigById(BonusConfig.Rewardid), BonusConfig.Min);
    }

    public void Show(TVRewardItemStatus status)
    {
        foreach (var look in Enum.GetValues<TVRewardItemStatus>())
            Object.Find($"Bottom/{look}")!.SetActive(look == status);
        var isSeen = status == TVRewardItemStatus.On;
        Object.Find("Top/AmountText")!.SetActive(!isSeen);
        Object.Find("Top/CheckMark")!.SetActive(isSeen);
        Object.Find("Top/Icon")!.Alpha = isSeen ? SeenAlpha : 1;
    }
}
