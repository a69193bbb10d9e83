using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Restaurants;

/// <summary>The player's keys, which open rounds. Each restaurant of the Food Street has keys of its own.</summary>
public sealed class KeyModel
{
    /// <summary>The cell from which won keys fly to their box.</summary>
    public int KeyFlyLevelIdx { get; set; }

    public static int KeyCount
    {
        get => Save.FragmentCount;
        set => Save.FragmentCount = value;
    }

    /// <summary>All that were ever won.</summary>
    public static int TotalKeyCount
    {
        get => Save.TotalFragmentCount;
        set => Save.TotalFragmentCount = value;
    }

    public static int FSKeyCount
    {
        get => Save.FsFragmentCountData.GetValueOrDefault(FoodStreetMap);
        set => Save.FsFragmentCountData[FoodStreetMap] = value;
    }

    public static int FSTotalKeyCount
    {
        get => Save.FsTotalFragmentCountData.GetValueOrDefault(FoodStreetMap);
        set => Save.FsTotalFragmentCountData[FoodStreetMap] = value;
    }

    /// <summary>The keys that count where the player is.</summary>
    public static int PlayerKeys => IsInFoodStreet ? FSKeyCount : KeyCount;

    public static int PlayerKeysRecord => IsInFoodStreet ? FSTotalKeyCount : TotalKeyCount;

    /// <summary>All that were found of a town's keys, wherever the player is.</summary>
    public static int FoundInTown(int worldId) => TotalKeyCount - CommonUtils.KeysProducedBeforeWorld(worldId);

    /// <summary>All that were found in a restaurant of the Food Street.</summary>
    public static int FoundInStreet(int mapId) => Save.FsTotalFragmentCountData.GetValueOrDefault($"{mapId}");

    private static bool IsInFoodStreet => Manager<FSModel>.Instance.IsInFSHome;

    private static string FoodStreetMap => $"{LevelManager.GetUniqueOpenFsCookingMapId()}";

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Adds at least 1; false, and no change, for less.</summary>
    public bool AddKey(int num, ItemChangeReasonArgs args)
    {
        if (num < 1)
            return false;
        if (IsInFoodStreet)
        {
            FSKeyCount += num;
            FSTotalKeyCount += num;
            return true;
        }

        KeyCount += num;
        TotalKeyCount += num;
        Ledger.Book(Item.Key, num, KeyCount, args);
        return true;
    }

    /// <summary>Pays at least 1; false, and no change, for less or when there are too few.</summary>
    public bool CostKey(int costNum, ItemChangeReasonArgs args)
    {
        if (costNum < 1 || PlayerKeys < costNum)
            return false;
        if (IsInFoodStreet)
        {
            FSKeyCount -= costNum;
            return true;
        }

        KeyCount -= costNum;
        Ledger.Book(Item.Key, -costNum, KeyCount, args);
        return true;
    }
}
