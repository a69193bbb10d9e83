/*
 * Makes one small picture with its amount under a given parent, from a shared template. The gift
 * bag window calls it for what follows the bag's first item, and places and scales the result
 * itself.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;

namespace Quillo.Game.Store.Purchased;

/// <summary>A small picture of something in a gift bag, with how much of it there is.</summary>
internal static class GiftbagReward
{
    private const string Template = "UI/Cooking/Common/StoreGiftbagReward";

    public static SceneObject Create(SceneObject parent, int rewardId, int count)
    {
        var item = Stage.Current.Templates.Make(Template, parent)!;
        // An id without a reward row still yields the object, with the template's own text and
        // picture.
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is not { } reward)
            return item;
        item.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, count);
        item.Find("Image")!.Get<Image>()!.Sprite = ProductPicture.Of(reward);
        return item;
    }
}
