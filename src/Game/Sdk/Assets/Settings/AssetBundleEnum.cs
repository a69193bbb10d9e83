/*
 * Translates GroupEnum values into manifest group names, which differ from the member names:
 * HomeRoom gives "Scene". A new enum member needs an entry here, or indexing with it throws
 * KeyNotFoundException.
 */
namespace Quillo.Game.Sdk.Assets.Settings;

public static class AssetBundleEnum
{
    /// <summary>What the groups are called in manifests.</summary>
    public static IReadOnlyDictionary<GroupEnum, string> GroupNames { get; } = new Dictionary<GroupEnum, string>
    {
        [GroupEnum.HomeUI] = "UI",
        [GroupEnum.HomeData] = "Data",
        [GroupEnum.HomeRoom] = "Scene",
        [GroupEnum.Common] = "CommonRes",
        [GroupEnum.Config] = "ConfigRes",
        [GroupEnum.Map] = "MapRes",
        [GroupEnum.GalleryPuzzle] = "GalleryPuzzleRes",
        [GroupEnum.GalleryActivity] = "GalleryActivityRes",
    };
}
