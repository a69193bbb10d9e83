namespace Quillo.Game.Sdk.Assets;

/// <summary>The bundles of the restaurants, which may have another path on the server than here.</summary>
public sealed class CookingGameConfigController : BundleLayout
{
    public BundleLayoutEntry Add(string localPath, string remotePath, bool isShipped) =>
        Add(localPath, remotePath, isShipped, dependencies: []);
}
