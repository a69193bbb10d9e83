using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>Card fragments of one colour.</summary>
public sealed class StorageCookDebris : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookDebris();
}
