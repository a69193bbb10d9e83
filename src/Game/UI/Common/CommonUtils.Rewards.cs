using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.Common;

/// <summary>Rewards: what a text grants, and what the player holds.</summary>
public static partial class CommonUtils
{
    private const string IconAtlas = "UIIconAll";

    /// <summary>
    /// The rewards of a text like "101,5#102,30", ready to be shown or paid. Of two amounts the smaller one counts, of a
    /// reward that comes twice the last; what the table does not have is left out.
    /// </summary>
    /// <exception cref="FormatException">A number is none.</exception>
    public static IReadOnlyList<(int Id, int Count)> RewardStringToData(string text)
    {
        if (text.Length == 0)
            return [];
        var rewards = new Dictionary<int, int>();
        foreach (var item in text.Split('#'))
        {
            var fields = item.Split(',');
            var id = ParseNumber(fields[0]);
            if (Manager<GameConfigManager>.Instance.GetRewardConfigById(id) is not null && fields.Length is 2 or 3)
                rewards[id] = fields.Skip(1).Min(ParseNumber);
        }

        return [.. rewards.Select(static reward => (reward.Key, reward.Value))];
    }

    /// <summary>The amounts by reward; those of a reward that comes twice are added.</summary>
    public static Dictionary<int, int> RewardDoubleListToDictionary(IEnumerable<(int RewardId, int Count)> rewards) => rewards
        .GroupBy(static reward => reward.RewardId)
        .ToDictionary(static same => same.Key, static same => same.Sum(static reward => reward.Count));

    public static void AddRewardById(int rewardId, int amount, ItemChangeReasonArgs reason, BIIAPExtra? iapPara = null)
    {
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is { } reward)
            AddReward(reward, amount, reason, iapPara);
    }

    /// <summary>Pays rewards, by their ids. All that the player gets without cooking for it comes this way.</summary>
    public static void AddRewards(IEnumerable<(int Id, int Count)> rewards, ItemChangeReasonArgs reason, BIIAPExtra? iapPara = null)
    {
        foreach (var (id, count) in rewards)
            AddRewardById(id, count, reason, iapPara);
    }

    /// <summary>The same for amounts by reward.</summary>
    public static void AddRewards(IReadOnlyDictionary<int, int> rewards, ItemChangeReasonArgs reason, BIIAPExtra? iapPara = null) =>
        AddRewards(rewards.Select(static reward => (reward.Key, reward.Value)), reason, iapPara);

    /// <param name="reward">What is granted.</param>
    /// <param name="amount">How much; unlimited energy counts in seconds.</param>
    /// <param name="reason">Where it comes from.</param>
    /// <param name="iapPara">The purchase, when it was bought with money.</param>
    public static void AddReward(RewardsConfig reward, int amount, ItemChangeReasonArgs reason, BIIAPExtra? iapPara = null)
    {
        var (item, counted) = Grant(reward, amount, reason, iapPara);
        if (iapPara is null)
            return;
        if ((RewardType)reward.Type == RewardType.Boost)
            iapPara.Data3 = $"{reward.BoostId}";
        QuilloBI.SendEvent(iapPara.Delivered(item, counted, iapPara.Data3));
    }

    /// <summary>How much the player holds of what a reward grants; unlimited energy in milliseconds.</summary>
    public static int GetRewardById(int rewardId) =>
        Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is not { } reward ? 0
            : (RewardType)reward.Type == RewardType.Boost ? IBoostStock.Current.BoostCount(reward.BoostId)
            : GetHeld((RewardType)reward.Type);

    /// <summary>The same for rewards that are no boosts.</summary>
    public static int GetHeld(RewardType type) => type switch
    {
        RewardType.Gem => Manager<DiamondModel>.Instance.DiamondNumber,
        RewardType.Coin => Manager<CoinModel>.Instance.CoinNumber,
        RewardType.Energy => Manager<EnergyModel>.Instance.EnergyNumber,
        RewardType.InfinityEnergy => Manager<EnergyModel>.Instance.EnergyUnlimitedLeftTime,
        RewardType.FsEnergy => Manager<FSEnergyModel>.Instance.EnergyNumber,
        RewardType.FsInfinityEnergy => Manager<FSEnergyModel>.Instance.EnergyUnlimitedLeftTime,
        RewardType.Star => Manager<StarModel>.Instance.StarNumber,
        RewardType.FsStar => Manager<FSStarModel>.Instance.StarNumber,
        RewardType.FsCrepe => Manager<FSCrepeModel>.Instance.CrepeNumber,
        RewardType.FsBento => Manager<FSBentoModel>.Instance.BentoNumber,
        _ => 0,
    };

    public static Sprite GetRewardImage(string iconName) => Stage.Current.Assets.Sprite($"{IconAtlas}/{iconName}", nameof(GetRewardImage));

    /// <summary>Flies gems, which the player holds already, to the currency bar or to another end.</summary>
    public static void AotuFlyDiamonds(SceneObject start, int count, SceneObject? end, Action? callback, float time)
    {
        if ((end ?? CurrencyUtils.InsUi?.DiamondImage.Object) is not { } target)
            return;
        Manager<EffectManager>.Instance.FlyCurrency(start.Transform.Position, target.Transform.Position, time, count, Land, RewardType.Gem);

        void Land()
        {
            Manager<EventDispatcher>.Instance.DispatchEvent(new DiamondChangedEventd(Manager<DiamondModel>.Instance.DiamondNumber, 1));
            callback?.Invoke();
        }
    }

    /// <summary>Opens the common notice.</summary>
    /// <param name="data">What it says and offers.</param>
    /// <param name="onCloseOver">Runs when it has closed.</param>
    public static void OpenCommonConfirmWindow(NoticeUIData data, Action? onCloseOver = null)
    {
        var windows = Manager<UIManager>.Instance;
        var path = data.Picture == NoticePicture.None ? NoticeView.AssetPath4UIWindow : CatNoticeView.AssetPath4UIWindow;

        // One that was opened before what lies above it would close all of that to come to the front.
        if (windows.GetOpenedWindowByPath<NoticeController>(path) is { } standing && windows.Stack.LastOrDefault() != standing)
            windows.CloseWindow(standing, destroy: true);
        (windows.OpenCookingWindow(path, UIWindowType.PopupTip) as NoticeController)?.SetData(data, onCloseOver);
    }

    /// <summary>What a product costs, as the player reads it.</summary>
    public static string GetLocalizedPriceString(ShopConfig? product) =>
        product is null ? "" : string.Create(CultureInfo.InvariantCulture, $"${product.Price}");

    /// <summary>How much the player has paid so far, in four tiers: 0, 5, 10 and 20.</summary>
    public static int GetPaymentCap() => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueUSDCents switch
    {
        < 199 => 0,
        < 499 => 5,
        < 4999 => 10,
        _ => 20,
    };

    /// <summary>Counts a visit to the store in which nothing was bought.</summary>
    public static int IncreaseOpenStoreTimesWithoutPayment() => ++Save.OpenStoreTimesWithoutPayment;

    public static int ResetOpenStoreTimesWithoutPayment() => Save.OpenStoreTimesWithoutPayment = 0;

    /// <summary>Gives the reward to whoever keeps it, and says what analytics counts of a purchase.</summary>
    private static (Item Item, int Counted) Grant(RewardsConfig reward, int amount, ItemChangeReasonArgs reason, BIIAPExtra? iapPara)
    {
        switch ((RewardType)reward.Type)
        {
            case RewardType.Coin when IsCoinRow(reward):
                Manager<CoinModel>.Instance.AddCoin(amount, reason);
                return (Item.Coin, amount);
            case RewardType.Energy:
                Manager<EnergyModel>.Instance.AddEnergy(amount, reason);
                return (Item.Energy, amount);
            case RewardType.InfinityEnergy:
                Manager<EnergyModel>.Instance.SetEnergyUnlimitedTime(amount * 1000, reason);
                return (Item.EnergyInfinite, amount * 1000);
            case RewardType.Boost:
                IBoostStock.Current.AddBoost(reward.BoostId, amount, reason);
                return (Item.Boost, amount);
            case RewardType.FsEnergy:
                Manager<FSEnergyModel>.Instance.AddEnergy(amount, reason);
                return (Item.Fsenergy, amount);
            case RewardType.FsInfinityEnergy:
                Manager<FSEnergyModel>.Instance.SetEnergyUnlimitedTime(amount * 1000, reason);
                return (Item.Fsenergyinfinite, amount * 1000);
            case RewardType.Star:
                Manager<StarModel>.Instance.AddStar(amount, reason);
                return (Item.Star, amount);
            case RewardType.FsStar:
                Manager<FSStarModel>.Instance.AddStar(amount, reason);
                return (Item.Fsstar, amount);
            case RewardType.FsCrepe:
                Manager<FSCrepeModel>.Instance.AddCrepe(amount, reason);
                return (Item.Fscrepe, amount);
            case RewardType.FsBento:
                Manager<FSBentoModel>.Instance.AddBento(amount, reason);
                return (Item.Fsbento, amount);
            case RewardType.Gem:
                // The wallet itself reports how many gems were bought.
                Manager<DiamondModel>.Instance.AddDiamond(amount, reason, disEvent: true, iapPara);
                return (Item.Diamond, 0);
            default:
                return (Item.Diamond, 0);
        }
    }

    /// <summary>Coin rows are called like "coin_1"; others grant nothing.</summary>
    private static bool IsCoinRow(RewardsConfig reward) =>
        reward.Name.Split('_') is [_, var number, ..] && int.TryParse(number, CultureInfo.InvariantCulture, out _);

    private static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
