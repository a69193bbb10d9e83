/*
 * Wraps a single dictionary that has no setter, so only its entries can change.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>Mail.</summary>
[SaveRecord]
public sealed partial class StorageMailData
{
    [ForcesSave] public partial StorageDictionary<string, int> MailState { get; } // unused
}
