using Quillo.Engine;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Level.Windows.Bundle;

/// <summary>The packs that are offered with second chances. They are read when somebody first asks.</summary>
public sealed class MoreguestBundleConfigManager
{
    public const string Path = "Configs/Cooking/CommonConfig/moreguestbundle";

    private const string RemoteKey = "config";

    private IReadOnlyList<MoreguestBundleConfig>? _configs;

    private IReadOnlyList<MoreguestBundleConfig> Configs => _configs ??= Load();

    public MoreguestBundleConfig? GetConfig(BoostTypeEnum boost) => Configs.FirstOrDefault(row => row.OriginalItem == (int)boost);

    public MoreguestBundleConfig? GetConfigByShopitemID(int shopItemId) => Configs.FirstOrDefault(row => row.ShopItemId == shopItemId);

    /// <summary>They may have changed, and are read anew when somebody asks again.</summary>
    public void Forget() => _configs = null;

    private static IReadOnlyList<MoreguestBundleConfig> Load()
    {
        var tables = Manager<ChangeableConfig>.Instance.AddChangeableConfig(RemoteKey, Path, MoreguestBundleJson.Default.MoreguestBundleTables);
        if (tables is null)
            Stage.Current.Log.Error($"Load {Path} error!");
        return tables?.Config ?? [];
    }
}
