/*
 * Keeps the cat's stage, daily counts and last days as plain values, without containers;
 * StorageColor holds one such record.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Color;

/// <summary>The cat of the colouring mode.</summary>
[SaveRecord]
public sealed partial class StorageCatData
{
    /// <summary>
    /// Can be null as well as empty, since Clear sets texts to "", so a reader must expect both.
    /// </summary>
    [ForcesSave] public partial string? LastVideoShowDay { get; set; } // unused
    [ForcesSave] public partial string? LastVideoShowTick { get; set; } // unused
    [ForcesSave] public partial string? LastFreeDay { get; set; } // unused
    [ForcesSave] public partial int TodayVideoCount { get; set; } // unused
    [ForcesSave] public partial int TodayFreeCount { get; set; } // unused
    [ForcesSave] public partial int CurrentStage { get; set; } // unused
    [ForcesSave] public partial bool AutoAddChance { get; set; } // unused
}
