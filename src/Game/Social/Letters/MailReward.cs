using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>What lies in a letter, as the reward table has it.</summary>
internal static class MailReward
{
    /// <summary>Null for a name that this version of the game does not know.</summary>
    public static RewardsConfig? Find(Mail.Types.Reward reward) =>
        Manager<GameConfigManager>.Instance.RewardsConfigs.FirstOrDefault(row => row.Name == reward.RewardType);

    public static void Show(Mail.Types.Reward reward, SceneObject icon, SceneObject number)
    {
        if (Find(reward) is not { } row)
            return;
        icon.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(row.BigImage);
        number.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(row, (int)reward.RewardValue);
    }
}
