using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.Windows;

/// <summary>Shows rewards on cells, which have an icon and a "Text" for the count.</summary>
internal static class RewardCells
{
    /// <summary>A count of 0 is left out.</summary>
    public static void Show(SceneObject cell, (int Id, int Count) reward, string icon = "Icon")
    {
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(reward.Id) is not { } row)
            return;
        cell.Find(icon)!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(row.BigImage);
        cell.Find("Text")!.Get<Label>()!.Text = reward.Count == 0 ? "" : RewardsConfig.ParseRewardNumText(row, reward.Count);
    }

    /// <summary>One reward on each cell of a row. Cells that are left over hide.</summary>
    public static void ShowAll(SceneObject row, IEnumerable<(int Id, int Count)> rewards)
    {
        var cells = row.Children;
        var shown = rewards.Take(cells.Count).ToList();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].SetActive(i < shown.Count);
            if (i < shown.Count)
                Show(cells[i], shown[i]);
        }
    }
}
