using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;

namespace Quillo.Game.UI.Tips;

/// <summary>A bubble with rewards.</summary>
public sealed class TipRewardController : TipWindow
{
    private bool _isFirstFilled;

    protected override string Back => "TipPrompt/Input";

    private SceneObject FirstCell => GetItem(TextBack + "/EndlessReward")!;

    /// <param name="rewards">Amounts by the rewards' places in the table.</param>
    /// <param name="node">What they are for.</param>
    public void ShowTipMsg(IReadOnlyDictionary<int, int> rewards, SceneObject node)
    {
        if (rewards.Count == 0)
        {
            CloseWindowWithinUIMgr(destroy: true);
            return;
        }

        foreach (var (position, amount) in rewards)
        {
            var reward = Manager<GameConfigManager>.Instance.RewardsConfigs[position];
            Fill(_isFirstFilled ? AddCell() : FirstCell, CommonUtils.GetRewardImage(reward.BigImage), RewardsConfig.ParseRewardNumText(reward, amount));
            _isFirstFilled = true;
        }

        Place(node, Vector2.Zero);
    }

    /// <summary>The same with a text like "101,5#102,30"; an empty one closes the bubble.</summary>
    public void ShowTipMsg(string rewardConfig, SceneObject node) =>
        ShowTipMsg(rewardConfig.Length == 0 ? [] : CommonUtils.RewardStringToData(rewardConfig, '#', ','), node);

    /// <summary>Adds one more cell behind the others.</summary>
    public void AddReward(string atlasPath, string imageName, string countStr) =>
        Fill(AddCell(), Stage.Assets.Sprite($"{atlasPath}/{imageName}", Name), countStr);

    private SceneObject AddCell()
    {
        var cell = FirstCell.Clone();
        cell.SetActive(true);
        return cell;
    }

    private static void Fill(SceneObject cell, Sprite? picture, string amount)
    {
        cell.Find("Text")!.Get<Label>()!.Text = amount;
        cell.Find("Image")!.Get<Image>()!.Sprite = picture;
    }
}
