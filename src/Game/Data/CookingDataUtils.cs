using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Color;

namespace Quillo.Game.Data;

/// <summary>
/// The ways between the home, the choice of a level and the level itself, which are added by those who know them, and small
/// values of all features.
/// </summary>
public static class CookingDataUtils
{
    private static StorageDictionary<string, string> Extension => Manager<StorageManager>.Instance.GetStorage<StorageColor>().Extension;

    /// <summary>Keeps a small value of any feature in the save.</summary>
    public static void SetStorageExtensionData(string k, string v) => Extension[k] = v;

    /// <summary>The value of a key, or the empty text.</summary>
    public static string GetStorageExtensionData(string k) => Extension.GetValueOrDefault(k, "");
}
