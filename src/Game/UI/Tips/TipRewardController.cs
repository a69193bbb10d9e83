/*
 * Fills a bubble with one cell for each reward found in the table, then places it at the node. The
 * first reward takes the cell that the window already has, and later ones get clones of it. The
 * text form of ShowTipMsg only parses and hands over to the other, while AddReward appends a cell
 * without placing the bubble again.
 */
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
    /// <summary>
    /// Isn't reset, so a second ShowTipMsg adds behind the earlier cells instead of replacing them.
    /// </summary>
    private bool _isFirstFilled;

    protected override string Back => "TipPrompt/Input";

    private SceneObject FirstCell => GetItem(TextBack + "/EndlessReward")!;

    /// <summary>Without rewards the bubble closes.</summary>
    /// <param name="rewards">By their ids.</param>
    /// <param name="node">What they are for.</param>
    public void ShowTipMsg(IEnumerable<(int Id, int Count)> rewards, SceneObject node)
    {
        foreach (var (id, amount) in rewards)
        {
            // An unknown id takes up no cell: if 101 is missing in "101,5#102,30", then 102 goes
            // into the first cell.
            if (Manager<GameConfigManager>.Instance.GetRewardConfigById(id) is not { } reward)
                continue;
            Fill(_isFirstFilled ? AddCell() : FirstCell, CommonUtils.GetRewardImage(reward.BigImage), RewardsConfig.ParseRewardNumText(reward, amount));
            _isFirstFilled = true;
        }

        // Placing comes after filling, because Place measures the bubble to keep it on the screen.
        if (_isFirstFilled)
            Place(node, Vector2.Zero);
        else
            CloseWindowWithinUIMgr(destroy: true);
    }

    /// <summary>The same with a text like "101,5#102,30".</summary>
    public void ShowTipMsg(string rewardConfig, SceneObject node) => ShowTipMsg(CommonUtils.RewardStringToData(rewardConfig), node);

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
