/*
 * Keeps three video ad numbers in the save, each marked so that a change is saved on the next
 * frame, without waiting for the interval.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>Video ads.</summary>
[SaveRecord]
public sealed partial class StorageVadsCount
{
    [ForcesSave] public partial int VAdsRating { get; set; } // unused
    [ForcesSave] public partial int VAdsPurchase { get; set; } // unused
    [ForcesSave] public partial int VAdsDaily { get; set; } // unused
}
