using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Packs;

/// <summary>A reward in the window of an offer: its picture, and how much of it there is.</summary>
internal static class PackCell
{
    /// <param name="cell">Has an "Image" and a "Text". Without a reward it does not show.</param>
    /// <param name="goods">All that is in the pack.</param>
    /// <param name="index">Which of them the cell shows.</param>
    public static void Show(SceneObject cell, IReadOnlyList<(int RewardId, int Count)> goods, int index)
    {
        var reward = index < goods.Count ? Manager<GameConfigManager>.Instance.GetRewardConfigById(goods[index].RewardId) : null;
        cell.SetActive(reward is not null);
        if (reward is null)
            return;
        if (cell.Find("Image")?.Get<Image>() is { } image)
            image.Sprite = ProductPicture.Of(reward);
        cell.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, goods[index].Count);
    }

    /// <summary>The player has tapped a reward: it hops, and what is no money says what it does.</summary>
    public static void Explain(SceneObject cell, int rewardId)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        StoreMotion.Hop(cell.Find("Image")!);
        if (UseOf(Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId)!) is { } use)
            (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(use, cell);
    }

    /// <summary>However long it lasts, it is one thing.</summary>
    public static bool IsTime(RewardsConfig reward) => (RewardType)reward.Type is RewardType.InfinityEnergy or RewardType.FsInfinityEnergy;

    private static string? UseOf(RewardsConfig reward)
    {
        return (RewardType)reward.Type switch
        {
            RewardType.Boost when Manager<StoreUIModel>.Instance.GetBoostConfig(reward.BoostId) is var boost =>
                $"{Texts.Get(boost.Name)}: {Texts.Get(boost.Use)}",
            RewardType.InfinityEnergy => Texts.Get("&key.UI_energy_endless_text"),
            RewardType.FsInfinityEnergy => Texts.Get("&key.UI_energy_endless_street"),
            _ => null,
        };
    }
}
