/*
 * Holds the spoons and claimed chests of one event; StorageCookActivity keeps these records by
 * event key.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The combo master.</summary>
[SaveRecord]
public sealed partial class StorageCookComboMasterActivity
{
    public partial uint SpoonCount { get; set; }
    public partial StorageList<int> ChestIdList { get; } // chests claimed
}
