using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Rules;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level.Host;

/// <summary>The score and outcome of one run of a level. Each try has its own.</summary>
public sealed class LevelResult
{
    private static readonly BoostTypeEnum[] ChosenAtStart =
        [BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_DoubleProfit, BoostTypeEnum.E_InstantCook, BoostTypeEnum.E_AddComboTime];

    private int _newOrderFoodPrices;
    private int _newTips;

    public LevelResult(LevelCollection levelCollection)
    {
        LevelCollection = levelCollection;
        PassType = (GamePassTypeEnum)levelCollection.CopyConfig.LevelPassType;
        NeedScore = levelCollection.CopyConfig.LevelPassValue;
        UseSuperCookBoost = IsChosen(BoostTypeEnum.E_SupperCook);
        UseDoubleCoinBoost = IsChosen(BoostTypeEnum.E_DoubleProfit);
        UseInstantBoost = IsChosen(BoostTypeEnum.E_InstantCook);
        UseAddComboTimeBoost = IsChosen(BoostTypeEnum.E_AddComboTime);
        foreach (var boost in StartBoosts)
        {
            if (!TryPay(boost))
                Manager<EventDispatcher>.Instance.DispatchEvent(new UseItemEvent((int)boost));
        }

        Manager<GameBIManager>.Instance.LevelInfo.LevelStartTime = Clock.DeviceNow;
    }

    public LevelCollection LevelCollection { get; }

    public int LevelId => LevelCollection.LevelId;

    /// <summary>Set when the level ends.</summary>
    public bool IsSuccess { get; private set; }

    /// <summary>A mistake that ends the level.</summary>
    public GameFailedTypeEnum TriggeredFailedType { get; set; }

    /// <summary>The level was lost, and help brought it back.</summary>
    public bool HasGoneOn { get; private set; }

    /// <summary>What the goal counts.</summary>
    public GamePassTypeEnum PassType { get; }

    public int NeedScore { get; }

    public int CurrentScore { get; private set; }

    /// <summary>Gems for winning.</summary>
    public int RewardDiamond { get; private set; }

    /// <summary>Keys for winning.</summary>
    public int RewardFragment { get; private set; }

    public int RewardCoins { get; private set; }

    /// <summary>The coins of this run so far. Only a won level pays them.</summary>
    public int EarnedCoins => ComboCoin + ((_newOrderFoodPrices + _newTips) * Profit);

    /// <summary>The part of them that guests gave for being quick, without any doubling.</summary>
    public int Tips => _newTips;

    /// <summary>The part of them that a boost has added.</summary>
    public int BoostCoins => (_newOrderFoodPrices + _newTips) * (Profit - 1);

    /// <summary>Nothing burns.</summary>
    public bool UseSuperCookBoost { get; set; }

    public bool UseDoubleCoinBoost { get; set; }

    /// <summary>Everything is cooked at once.</summary>
    public bool UseInstantBoost { get; set; }

    public bool UseAddComboTimeBoost { get; set; }

    /// <summary>The boosts with which the level began, in the order in which they show.</summary>
    public IEnumerable<BoostTypeEnum> StartBoosts => ChosenAtStart.Where(IsUsed);

    /// <summary>Guests who got all they wanted.</summary>
    public int ServeCustomerCount { get; private set; }

    /// <summary>What the last guest paid.</summary>
    public int LastPayment { get; private set; }

    public int ComboCoin { get; private set; }

    /// <summary>Guests who paid with a smile.</summary>
    public int HappyCustomerCount { get; private set; }

    /// <summary>Served dishes by name.</summary>
    public Dictionary<string, int> ServeFoodCountMap { get; } = [];

    /// <summary>How often each combo was reached.</summary>
    public Dictionary<int, int> ComboCountMap { get; } = [];

    /// <summary>The parts of their patience that served guests had left, all together.</summary>
    public float TotalPatience { get; set; }

    /// <summary>What was collected for the collectors' race.</summary>
    public int CurrentSmileCount { get; set; }

    /// <summary>What was gathered for events, by the name of their kind.</summary>
    public Dictionary<string, int> CurrentActivityCount { get; } = [];

    internal bool IsEndless => LevelCollection.ActivityType == EActivityType.OPS_EVENT_TYPE_ENDLESS;

    private int Profit => UseDoubleCoinBoost ? 2 : 1;

    /// <summary>A dish has reached a guest.</summary>
    public void OnProvideFood(int foodId)
    {
        if (LevelCollection.MapConfigSet.GetFoodConfigByFoodId(foodId) is { } food)
            ServeFoodCountMap[food.Name] = ServeFoodCountMap.GetValueOrDefault(food.Name) + 1;
        if (PassType == GamePassTypeEnum.E_Dish)
            CurrentScore++;
    }

    /// <summary>A guest pays for what has come, all of the order or a part.</summary>
    public void OnOrderFinish(Customer customer)
    {
        var price = customer.OrderController.GetDoneFoods().Sum(food => FoodHelper.GetFoodPrice(LevelCollection, food));
        var tip = GameHelper.GetTip(price, customer.CurrentProcess);
        _newOrderFoodPrices += price;
        _newTips += tip;
        LastPayment = Profit * (price + tip);
        var isHappy = customer.GetCurrentPatienceStage() == PatienceStageEnum.E_Happy;
        if (isHappy)
            HappyCustomerCount++;
        CurrentScore += PassType switch
        {
            GamePassTypeEnum.E_Coin => LastPayment,
            GamePassTypeEnum.E_Happy when isHappy => 1,
            _ => 0,
        };
        if (customer.OrderController.IsProvideAll(relateUI: false))
            ServeCustomerCount++;
        ActivityUtils.OnOrderFinished(this, customer);
    }

    public void OnCombo(int comboCount)
    {
        ComboCountMap[comboCount] = ComboCountMap.GetValueOrDefault(comboCount) + 1;
        var reward = GameHelper.GetComboReward(LevelCollection, comboCount);
        ComboCoin += reward;
        if (PassType is GamePassTypeEnum.E_Coin or GamePassTypeEnum.E_ComboCoin)
            CurrentScore += reward;
        var info = Manager<GameBIManager>.Instance.LevelInfo;
        info.ComboMax = Math.Max(info.ComboMax, comboCount);
    }

    public void OnUseBoost(BoostTypeEnum boostType)
    {
        if (boostType == BoostTypeEnum.E_Resurgence)
            TriggeredFailedType = GameFailedTypeEnum.E_None;
        HasGoneOn |= boostType is BoostTypeEnum.E_AddCustomer or BoostTypeEnum.E_AddTime or BoostTypeEnum.E_Resurgence;
        UseSuperCookBoost |= boostType == BoostTypeEnum.E_SupperCook;
        UseDoubleCoinBoost |= boostType == BoostTypeEnum.E_DoubleProfit;
        UseInstantBoost |= boostType == BoostTypeEnum.E_InstantCook;
        UseAddComboTimeBoost |= boostType == BoostTypeEnum.E_AddComboTime;
    }

    /// <summary>Decides whether the level is won, and what it pays. After a second chance it is asked again.</summary>
    public bool OnGameEnd()
    {
        var hasMistake = TriggeredFailedType != GameFailedTypeEnum.E_None;
        IsSuccess = IsEndless
            ? !hasMistake || Manager<GameStaticMemberManager>.Instance.SecondChanceBoostTime >= GameCommonConst.C_MaxSecondChanceBoostTime
            : !hasMistake && CurrentScore >= NeedScore;
        RewardCoins = EarnedCoins;
        SetRewards();
        return IsSuccess;
    }

    /// <summary>A video doubles the coins of a won level.</summary>
    public void OnWatchVideo()
    {
        if (!IsSuccess)
            return;
        RewardCoins *= 2;
        ComboCoin *= 2;
        Manager<ClientMgr>.Instance.IsDoubleCoin = true;
    }

    /// <summary>The outcome is final: tells everybody who counts something.</summary>
    public void SendEvent(bool isFromQuit)
    {
        var events = Manager<EventDispatcher>.Instance;
        if (IsSuccess)
        {
            events.DispatchEvent(new PassCheckPointEvent(CommonUtils.GetSubLevelFromLevelId(LevelId)));
            CookerExperience.Add(LevelCollection);
        }
        else if (LevelCollection.IsMainKind)
        {
            ActivityUtils.OnLevelLost(LevelCollection);
        }

        events.DispatchEvent(new LevelResultEvent(IsSuccess));
        events.DispatchEvent(new AddComboCoinEvent(ComboCoin, IsSuccess));
        events.DispatchEvent(new ServeCustomerEvent(ServeCustomerCount, IsSuccess));
        events.DispatchEvent(new GetComboEvent(ComboCountMap, IsSuccess));
        events.DispatchEvent(new DishSentEvent(ServeFoodCountMap, IsSuccess));
        events.DispatchEvent(new LikeReceivedEvent(HappyCustomerCount, IsSuccess));
        events.DispatchEvent(new AddTipCoinEvent(Tips, IsSuccess));
        Manager<GameBIManager>.Instance.SendLevel(this, isFromQuit);
    }

    /// <summary>Developers win at once.</summary>
    public void DebugForceSuccess()
    {
        TriggeredFailedType = GameFailedTypeEnum.E_None;
        IsSuccess = true;
        CurrentScore = NeedScore;
        var map = LevelCollection.WorldMapConfig;
        switch (PassType)
        {
            case GamePassTypeEnum.E_Coin:
                if (UseDoubleCoinBoost)
                    CurrentScore = (2 * NeedScore) + ComboCoin;
                RewardCoins = CurrentScore + ComboCoin;
                break;
            case GamePassTypeEnum.E_Dish:
                RewardCoins = NeedScore * map.DishPriceMultiplier * Profit;
                break;
            case GamePassTypeEnum.E_Happy:
                RewardCoins = NeedScore * map.LikePriceMultiplier * Profit;
                break;
            default:
                ComboCoin = RewardCoins = NeedScore;
                break;
        }

        _newOrderFoodPrices = RewardCoins;
        SetRewards();
    }

    /// <summary>Developers miss the goal by a little.</summary>
    public void DebugMissGoal() => CurrentScore = NeedScore - 1;

    /// <summary>Free boosts cost nothing but count as used all the same. Events that bring guests of their own know none.</summary>
    private bool TryPay(BoostTypeEnum boost) =>
        (!LevelCollection.IsHaveFreeBoost(boost) || LevelCollection.IsUseActivityTimeline)
        && Manager<StoreUIModel>.Instance.UseBoost((int)boost, 1, LevelCollection.ReasonOf(ItemChangeReason.PlayLevel));

    private bool IsChosen(BoostTypeEnum boost) =>
        LevelCollection.BoostIds.Contains(boost) || LevelCollection.FreeBoostIds.Contains(boost);

    private bool IsUsed(BoostTypeEnum boost) => boost switch
    {
        BoostTypeEnum.E_SupperCook => UseSuperCookBoost,
        BoostTypeEnum.E_DoubleProfit => UseDoubleCoinBoost,
        BoostTypeEnum.E_InstantCook => UseInstantBoost,
        BoostTypeEnum.E_AddComboTime => UseAddComboTimeBoost,
        _ => false,
    };

    /// <summary>A level that was opened once more pays no gems and keys again.</summary>
    private void SetRewards()
    {
        if (CommonUtils.IsReunlockLevel(LevelId))
            return;
        RewardDiamond = LevelCollection.CopyConfig.BonusDiamond;
        RewardFragment = LevelCollection.CopyConfig.UnlockFragment;
    }
}
