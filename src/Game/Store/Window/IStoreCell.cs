namespace Quillo.Game.Store.Window;

/// <summary>Something that the store sells, on its shelf.</summary>
internal interface IStoreCell
{
    /// <summary>Shows it as it is now.</summary>
    void Refresh();
}
