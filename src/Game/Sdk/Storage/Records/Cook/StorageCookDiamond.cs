namespace Quillo.Game.Sdk.Storage;

/// <summary>Gems.</summary>
public sealed class StorageCookDiamond : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookDiamond();
}
