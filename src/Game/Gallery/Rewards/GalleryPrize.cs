using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Store;

namespace Quillo.Game.Gallery.Rewards;

/// <summary>One thing of a page's prize: its picture and how much of it.</summary>
internal static class GalleryPrize
{
    /// <summary>Hides the cell when the prize has no more things.</summary>
    public static void Show(SceneObject cell, RewardConfig reward, int index)
    {
        var thing = index < reward.Reward1.Count ? Manager<GameConfigManager>.Instance.GetRewardConfigById(reward.Reward1[index]) : null;
        cell.SetActive(thing is not null);
        if (thing is null)
            return;
        cell.Find("Image")!.Get<Image>()!.Sprite = ProductPicture.Of(thing);
        cell.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(thing, reward.Reward1num[index]);
    }
}
