using Quillo.Engine.Content.Bundles;

namespace Quillo.Game.Sdk.Assets.Bundles;

/// <summary>An open bundle, and how many want it open.</summary>
public sealed class OnMemoryAssetBundle(Bundle bundle)
{
    public Bundle AssetBundle { get; } = bundle;

    public int RefCount { get; set; }
}
