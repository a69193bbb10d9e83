using Quillo.Game.Data;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World;

/// <summary>The player's place in the world. There is one world so far.</summary>
public sealed class ClientMgr : IPlayerProgress
{
    public int CurrWorldId { get; private set; } = 1;

    /// <summary>The level that the player works on.</summary>
    public int CurrLevelId => CommonUtils.GetCurrentLevelId();

    /// <summary>The highest level won in the main restaurants.</summary>
    public int MainMaxLevel => Save.MaxLevel;

    public int CurrentMaxLevel => MainMaxLevel;

    /// <summary>The level that was played last; 0 before the first.</summary>
    public int CurrentLastFightLevelId
    {
        get => Save.LastLevel;
        set => Save.LastLevel = value;
    }

    /// <summary>The last level that was entered is won.</summary>
    public bool IsLastLevelSuccess { get; set; }

    /// <summary>The coins of the last level were doubled by a video.</summary>
    public bool IsDoubleCoin { get; set; }

    public bool IsInFoodStreet => FSModel.isInFSHome;

    public int Coins => Manager<CoinModel>.Instance.CoinNumber;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public void EnterWorld(int worldId) => CurrWorldId = worldId;
}
