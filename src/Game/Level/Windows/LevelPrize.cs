using Quillo.Game.Analytics;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Windows;

/// <summary>
/// What a won level brings. The player has it, and it is saved, before any of it is shown; a video doubles it afterwards.
/// </summary>
public sealed class LevelPrize
{
    private readonly LevelCollection _level;
    private readonly LevelResult _result;
    private bool _isOver;

    public LevelPrize(LevelCollection level)
    {
        _level = level;
        _result = level.LevelResult;
        IsOpenOnceMore = CommonUtils.IsReunlockLevel(level.LevelId);
        var street = Manager<FSModel>.Instance;
        IsInFoodStreet = street.IsInFSHome;
        if (IsInFoodStreet)
            (StreetMoney, IsDoubledByLanterns) = (street.PayOf(level.CopyConfig), street.IsCurrentFSOpenNow);
        else if (!IsOpenOnceMore)
            Stars = (int)GlobalSystem<DataVisiter>.Instance.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.LevelStar);
    }

    /// <summary>All of its stars were won before. Then it pays only coins and a little experience.</summary>
    public bool IsOpenOnceMore { get; }

    public bool IsInFoodStreet { get; }

    /// <summary>The lanterns burn: the Food Street pays twice what it usually does.</summary>
    public bool IsDoubledByLanterns { get; }

    public int Stars { get; }

    /// <summary>What the Food Street pays in place of coins.</summary>
    public int StreetMoney { get; private set; }

    /// <summary>What a video doubles.</summary>
    public int Main => IsInFoodStreet ? StreetMoney : _result.RewardCoins;

    /// <summary>Whether it counts for the restaurant's golden spoon.</summary>
    public bool BringsSpoons => !IsOpenOnceMore && !IsInFoodStreet;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>Gives the player and the events everything, records the win, and saves all of it in one piece.</summary>
    public void Pay()
    {
        _result.SendEvent(isFromQuit: false);
        var reason = new ItemChangeReasonArgs(ItemChangeReason.PassLevel, $"{_level.LevelId}");
        PayMain(Main, reason);
        if (!IsOpenOnceMore)
            PayRest(reason);
        ActivityUtils.SaveResult(_level);

        // Whoever first meets the fund now has points for all levels won before this one.
        if (BringsSpoons)
            Manager<CookingFundModel>.Instance.AddBasedScore(_level.MapId);
        Client.FinishLevel(_level.LevelId);
        LevelExit.Remember(isWon: true);
        Manager<StorageManager>.Instance.SaveToLocal();

        // Many a laptop is shut over a won level's window.
        Manager<StorageManager>.Instance.SyncForceRemote = true;
        Manager<EventDispatcher>.Instance.DispatchEvent(new LevelStarsEvent(_level.WorldMapConfig));
    }

    /// <summary>Pays the same once more, for a video.</summary>
    public void Double()
    {
        PayMain(Main, IsInFoodStreet ? new ItemChangeReasonArgs(ItemChangeReason.PassLevel, $"{_level.LevelId}") : WinVideo.ReasonOf(_level));
        if (IsInFoodStreet)
            StreetMoney *= 2;
        else
            _result.OnWatchVideo();
    }

    /// <summary>The player goes on, or leaves the game.</summary>
    public void End()
    {
        if (_isOver)
            return;
        _isOver = true;
        LevelExit.CountVisit();
    }

    /// <summary>What the home shows of it.</summary>
    public EnterWorldParm ForHome(bool recommendLevel) => new()
    {
        RecommendLevel = recommendLevel,
        RewardCoins = IsInFoodStreet ? 0 : _result.RewardCoins,
        RewardDiamond = _result.RewardDiamond,
        RewardFragment = _result.RewardFragment,
        RewardStar = Stars,
        RewardFSCurrency = StreetMoney,
        RewardCompletedLevelId = _level.LevelId,
        MapId = _level.MapId,
        IsCompletedReunlockLevel = IsOpenOnceMore,
    };

    private void PayMain(int amount, ItemChangeReasonArgs reason)
    {
        if (IsInFoodStreet)
            FSCurrencyUtils.AddCurrency(amount, reason, disEvent: true);
        else
            Manager<CoinModel>.Instance.AddCoin(amount, reason);
    }

    private void PayRest(ItemChangeReasonArgs reason)
    {
        Manager<DiamondModel>.Instance.AddDiamond(_result.RewardDiamond, reason);
        if (_result.RewardFragment > 0)
        {
            Manager<KeyModel>.Instance.KeyFlyLevelIdx = _level.CopyConfig.Idx;
            Manager<KeyModel>.Instance.AddKey(_result.RewardFragment, reason);
        }

        Manager<StarModel>.Instance.AddStar(Stars, reason);
    }
}
