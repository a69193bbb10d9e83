using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Store;

/// <summary>The pictures of products stand on their feet, and are of very different sizes.</summary>
public static class ProductPicture
{
    /// <summary>What is smaller counts as this tall, or a few gems would look like many.</summary>
    private const float Smallest = 121;

    /// <summary>Boosts are biscuits wherever they are sold or given away.</summary>
    public static Sprite Of(RewardsConfig reward) => (RewardType)reward.Type == RewardType.Boost
        ? Stage.Current.Assets.Sprite("UIStore/" + reward.BigImage, nameof(ProductPicture))
        : CommonUtils.GetRewardImage(reward.BigImage);

    /// <param name="image">Where the picture stands.</param>
    /// <param name="name">In the table of products.</param>
    /// <param name="height">How tall it may be.</param>
    /// <param name="width">How wide it may be.</param>
    public static void Show(Image image, string name, float height, float width = float.PositiveInfinity)
    {
        var sprite = Stage.Current.Assets.Sprite("UIStore/" + name, nameof(ProductPicture));
        image.Sprite = sprite;

        // Some are drawn around their middle, such as the ticket.
        if (sprite.RelativePivot.Y >= 0.5f)
            image.Transform.Pivot = new Vector2(0.5f, 0);
        image.Transform.Scale = new Vector2(Math.Min(height / Math.Max(Smallest, sprite.BodySize.Y), width / sprite.BodySize.X));
    }
}
