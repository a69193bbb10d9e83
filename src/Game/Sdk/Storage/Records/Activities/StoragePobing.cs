/*
 * Keeps the state of two offers, the limited buy and the exclusive one: when they end, whether
 * they were purchased and when or whether they were shown. Each property asks for a save on the
 * next frame when its value really changes.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The limited packs for a first purchase.</summary>
[SaveRecord]
public sealed partial class StoragePobing
{
    /// <summary>
    /// Without SavedAs the saved name would be "pobingIsActived"; the underscore must stay, or
    /// values in existing saves are no longer found.
    /// </summary>
    [ForcesSave, SavedAs("_pobingIsActived")] public partial bool PobingIsActived { get; set; }
    [ForcesSave, SavedAs("_pobingStartTime")] public partial long PobingStartTime { get; set; } // ms
    [ForcesSave, SavedAs("_limitBuyEndTime")] public partial long LimitBuyEndTime { get; set; } // ms
    [ForcesSave, SavedAs("_exclusiveEndTime")] public partial long ExclusiveEndTime { get; set; } // ms
    [ForcesSave, SavedAs("_limitBuyIsPurchased")] public partial bool LimitBuyIsPurchased { get; set; }
    [ForcesSave, SavedAs("_exclusiveIsPurchased")] public partial bool ExclusiveIsPurchased { get; set; }
    [ForcesSave, SavedAs("_limitBuyLastPopedTime")] public partial long LimitBuyLastPopedTime { get; set; } // ms
    [ForcesSave, SavedAs("_exclusiveBackRoomCount")] public partial int ExclusiveBackRoomCount { get; set; } // levels left
    [ForcesSave, SavedAs("_isOpenedExclusive")] public partial bool IsOpenedExclusive { get; set; }
    [ForcesSave, SavedAs("_enterGameForTheFirstTimeEveryDay")] public partial long EnterGameForTheFirstTimeEveryDay { get; set; }
}
