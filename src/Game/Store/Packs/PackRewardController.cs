using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Store.Purchased;

namespace Quillo.Game.Store.Packs;

/// <summary>Celebrates a pack that was bought. With the tap on it, its things fly to where they are kept.</summary>
public abstract class PackRewardController : shopPurchaseController
{
    /// <summary>A pack is handed over; the offer from which it comes makes room.</summary>
    public const string Served = "PACK_SERVED";

    /// <summary>The player has it.</summary>
    public const string Taken = "PACK_TAKEN";

    private const string Item = "UI/Cooking/Common/SaleRewardItem";

    private IReadOnlyList<(int RewardId, int Count)> _goods = [];

    public void Prepare(ShopConfig product, PaidPack pack)
    {
        Prepare(product);
        _goods = pack.Rewards;
    }

    /// <summary>Takes the product and what was in it.</summary>
    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(Served));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        base.OnCloseWindow(destroy);
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(Taken));
    }

    protected override void LoadUi(ShopConfig product)
    {
        Rewards.Clear();
        var content = GetItem(Main + "Content")!;
        content.DestroyChildren();
        foreach (var (rewardId, count) in _goods)
        {
            if (Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is not { } reward)
                continue;
            var item = Stage.Templates.Make(Item, content)!;
            item.Find("Image")!.Get<Image>()!.Sprite = ProductPicture.Of(reward);
            item.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, count);
            Rewards.Add((rewardId, item.Find("Image")!, PackCell.IsTime(reward) ? 1 : count));
        }
    }
}
