namespace Quillo.Game.Sdk.Assets.Manifest;

public enum AssetState
{
    NotExist = 0,

    /// <summary>An earlier installation had downloaded it, and it still holds.</summary>
    ExistInDownLoad = 1,
}
