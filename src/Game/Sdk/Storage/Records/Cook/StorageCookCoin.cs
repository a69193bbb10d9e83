namespace Quillo.Game.Sdk.Storage;

/// <summary>Coins.</summary>
public sealed class StorageCookCoin : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookCoin();
}
