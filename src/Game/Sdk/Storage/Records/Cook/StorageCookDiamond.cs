/*
 * Inherits its splitting, saving and loading from SplitAmount; StorageCook holds one as
 * CookingDiamond.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>Gems.</summary>
public sealed class StorageCookDiamond : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookDiamond();
}
