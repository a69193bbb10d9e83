/*
 * Leaves all the work to SplitAmount, which stores negative amounts as 0 and ignores Clear.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>Coins.</summary>
public sealed class StorageCookCoin : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookCoin();
}
