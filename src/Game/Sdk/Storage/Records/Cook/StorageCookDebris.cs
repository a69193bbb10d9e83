namespace Quillo.Game.Sdk.Storage;

/// <summary>Card fragments of one colour.</summary>
public sealed class StorageCookDebris : SplitAmount
{
    internal override StorageBase CreateEmpty() => new StorageCookDebris();
}
