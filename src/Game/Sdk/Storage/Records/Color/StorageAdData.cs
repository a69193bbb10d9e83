/*
 * Keeps ad times and counts by number in two dictionaries; JSON member names are text, so Read
 * converts "12" back to 12.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Color;

/// <summary>Ads of the colouring mode.</summary>
[SaveRecord]
public sealed partial class StorageAdData
{
    [ForcesSave] public partial string? LastResetTime { get; set; } // unused
    [ForcesSave] public partial StorageDictionary<int, string> AdPlayTimeDic { get; } // unused
    [ForcesSave] public partial StorageDictionary<int, int> AdPlayCountDic { get; } // unused
}
